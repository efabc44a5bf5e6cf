#!/usr/bin/env bash
# comprobar.sh INSTALLER PROGRAM_FOLDER: a user of Windows, played by Wine, installs the program, works with the
# samples, renews and removes it. Figures, files and papers are those of this machine, what the user made stays,
# and the program's folder could be read-only.
set -euo pipefail
[ -f "$1" ] || exit 77 # not built: see ./instalador
casa=$(mktemp -d)
export LC_ALL=C.UTF-8 HOME=$casa XDG_DATA_HOME=$casa/datos USER="Begoña Núñez"
export WINEPREFIX=$casa/wine WINEDEBUG=-all WINEDLLOVERRIDES='mscoree,mshtml='
unset QT_QPA_PLATFORM
trap 'wineserver -k || true; kill $(jobs -p) || true; rm -rf "$casa"' EXIT
fallo() {
  echo "$1"
  exit 1
}

Xvfb -displayfd 3 -screen 0 1366x768x24 -nolisten tcp 3>"$casa/pantalla" 2>/dev/null &
until [ -s "$casa/pantalla" ]; do sleep 0.1; done
export DISPLAY=:$(<"$casa/pantalla")

hay() { xdotool search --onlyvisible --name "$1" >/dev/null 2>&1; }
calculado() { [ -n "$(find "$casa" -name PruebaBis.xml -newer "$proyecto.xml")" ]; }
# hasta CONDITION WINDOW GESTURE...: a gesture that shows nothing in ten seconds was lost, and is repeated.
hasta() {
  local condicion=$1 titulo=$2 limite=$((SECONDS + 200)) luego=0 ventana
  shift 2
  until eval "$condicion"; do
    [ $SECONDS -lt $limite ] || fallo "No se cumple: $condicion ($proyecto)"
    if [ $SECONDS -ge $luego ] && ventana=$(xdotool search --onlyvisible --name "$titulo" 2>/dev/null | tail -1); then
      timeout 5 xdotool windowfocus --sync "$ventana" "$@" 2>/dev/null || true
      luego=$((SECONDS + 10))
    fi
    sleep 0.2
  done
}

# usar STROKE PROGRAM...: renames, saves, registers and prints each sample. Titles show its path with that stroke.
usar() {
  local raya=$1
  shift
  for proyecto in oficina casa-nueva bloque-existente piso-en-bloque; do
    "$@" $proyecto.xml >/dev/null 2>&1 &
    hasta 'grep -q Obra $proyecto.xml' "[$raya]$proyecto.xml" key ctrl+a type --args 1 Obra key ctrl+s
    hasta 'calculado' $proyecto.xml mousemove 330 80 click 1 # the tab of the results
    hasta 'hay Guardar' $proyecto.xml key Tab Tab space      # its first button
    hasta '[ -f ${proyecto}_certi.xml ]' Guardar key Return
    hasta 'hay AVISO' Guardar
    hasta '! hay AVISO' AVISO key Escape
    hasta 'hay Impresor' $proyecto.xml key ctrl+p
    hasta '[ -f $proyecto.pdf ]' Impresor key Return
    kill $!
    wait $! || true
  done
}

wine "$1" /S
datos=$WINEPREFIX/drive_c/users/$USER/AppData/Local
programa=$datos/Programs/Dasno
touch "$casa/instalado"
mkdir "$casa/Debian" "$casa/Año nuevo"
cp "$2"/proyectos/* "$casa/Debian"
cp "$2"/proyectos/* "$casa/Año nuevo"
cd "$casa/Debian"
"$2/dasno" bateria
usar / "$2/dasno"
cd "$casa/Año nuevo"
wine "$programa/dasno.exe" bateria
usar \\ wine "$programa/dasno.exe"
for papel in *.pdf; do
  pdftotext -raw "$papel"
  pdftotext -raw "../Debian/$papel"
done
diff -r -x '*.pdf' ../Debian .
[ -z "$(find "$programa" -newer "$casa/instalado")" ] || fallo "Escribe en la carpeta del programa"

# The end of the session asks as closing does, with a dialog open as well. Who is slow to answer Wine stops it.
proyecto=casa-nueva
wine "$programa/dasno.exe" $proyecto.xml >/dev/null 2>&1 &
dasno=$!
hasta 'hay Guardar' "[\\]$proyecto.xml" key ctrl+a type --args 1 Chalet key ctrl+shift+s
wineboot --end-session &
hasta 'hay Confirma' Guardar
hasta '! hay Confirma' Confirma key Escape
hasta '! hay Guardar' Guardar key Escape
kill -0 $dasno || fallo "«Cancelar» no detiene el fin de la sesión"
wineboot --end-session &
hasta 'grep -q Chalet $proyecto.xml' Confirma key Return
wineboot --end-session || true
hasta '! kill -0 $dasno 2>/dev/null' $proyecto.xml
wineserver -k

obra=$programa/proyectos/obra.xml # where nothing of the user's should be, but may
cp casa-nueva.xml "$obra"
cp casa-nueva.xml "$casa/Dasno/mia.xml" # beside the samples
cp "$programa/database/Materiales.xml" "$datos/Dasno/database"
rm "$programa/licencia.txt" "$casa/Dasno/oficina.xml"
for muestra in "$programa/proyectos" "$casa/Dasno"; do # a former version's, which nobody changed
  sed -i 's/Madrid/Segovia/' "$muestra/piso-en-bloque.xml"
done
wine "$1" /S
cmp "$programa/proyectos/piso-en-bloque.xml" "$casa/Dasno/piso-en-bloque.xml"
[ -f "$programa/licencia.txt" ] || fallo "No se renueva"
[ ! -e "$casa/Dasno/oficina.xml" ] || fallo "Vuelve la muestra que el usuario borró"
wine "$programa/desinstalar.exe" /S
wineserver -w
[ ! -e "$programa/dasno.exe" ] || fallo "No se desinstala"
[ -f "$obra" ] || fallo "Se ha perdido lo del usuario"
queda=$(cd "$casa" && find Dasno "$datos/Dasno" -type f -printf '%f ')
[ "$queda" = "mia.xml Materiales.xml " ] || fallo "Queda: $queda"
wine "$1" /S
[ -f "$casa/Dasno/oficina.xml" ] || fallo "Las muestras no vuelven al instalar de nuevo"
