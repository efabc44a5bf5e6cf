#!/usr/bin/env bash
# comprobar.sh INSTALLER PROGRAM_FOLDER: a user of Windows, played by Wine, installs the program, rates the samples,
# opens one, and removes the program. Figures are those of this machine, and what the user made stays.
set -euo pipefail
[ -f "$1" ] || exit 77 # not built: see ./instalador
casa=$(mktemp -d)
export LC_ALL=C.UTF-8 HOME=$casa XDG_DATA_HOME=$casa WINEPREFIX=$casa/wine WINEDEBUG=-all WINEDLLOVERRIDES='mscoree,mshtml='
trap 'wineserver -k || true; rm -rf "$casa"' EXIT
fallo() {
  echo "$1"
  exit 1
}

DISPLAY= wine "$1" /S
datos=$(echo "$WINEPREFIX"/drive_c/users/*/AppData/Local)
dasno=$datos/Programs/Dasno/dasno.exe
mkdir "$casa/Año nuevo"
cd "$casa/Año nuevo"
cp "$2"/proyectos/* .
"$2/dasno" bateria
mv bateria.out debian.out
DISPLAY= wine "$dasno" bateria
diff debian.out bateria.out

wineserver -w # what still runs without a display would open no window
mv oficina.xml "Peña & Cía.xml"
xvfb-run -a bash -c 'wine "$0" "Peña & Cía.xml" & timeout 60 xdotool search --sync --onlyvisible --name "a.xml"' "$dasno" ||
  fallo "No se abre la ventana"
wineserver -k

obra=$datos/Programs/Dasno/proyectos/obra.xml # where nothing of the user's should be, but may
cp casa-nueva.xml "$obra"
DISPLAY= wine "$datos/Programs/Dasno/desinstalar.exe" /S
wineserver -w
[ ! -e "$dasno" ] || fallo "No se desinstala"
[ -f "$obra" ] && [ -d "$datos/Dasno" ] || fallo "Se ha perdido lo del usuario"
