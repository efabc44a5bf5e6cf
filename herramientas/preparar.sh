# Shared by ./iniciar, ./instalador and ./probar: installs what is missing, configures and builds. Sourced from
# the root. Packages: what builds and runs the program, what only the tests need, what only Windows needs.
PAQUETES="g++ cmake ninja-build ccache qt6-base-dev qt6-translations-l10n libqcustomplot-dev libqcustomplot2.1-qt6
  librapidxml-dev libpng-dev fonts-dejavu-extra"
PAQUETES_PRUEBAS="libgtest-dev libbenchmark-dev libsm-dev xvfb xdotool poppler-utils"
PAQUETES_WINDOWS="g++-mingw-w64-x86-64-posix libz-mingw-w64-dev dpkg-dev nsis wine wine64"

# apt-get, after whoever else installs: a new machine fetches its own updates first.
paquetes() {
  local como=() dicho espera=
  [ "$(id -u)" -eq 0 ] || como=(sudo)
  until dicho=$("${como[@]}" env LC_ALL=C DEBIAN_FRONTEND=noninteractive apt-get -y -qq "$@" 2>&1); do
    [[ $dicho =~ "not get lock"|"lock was locked" ]] || { echo "$dicho"; return 1; }
    [ "$espera" ] || echo "El sistema está instalando otra cosa: se sigue cuando acabe"
    espera=si
    sleep 3
  done
}

instalar() {
  local faltan=() p
  for p in "$@"; do
    dpkg-query -W -f '${Status}' "$p" 2>/dev/null | grep -q 'ok installed' || faltan+=("$p")
  done
  [ ${#faltan[@]} -eq 0 ] && return
  [ "$(id -u)" -eq 0 ] || command -v sudo >/dev/null ||
    { echo "Hay que instalar como root, o con sudo: ${faltan[*]}"; return 1; }
  echo "Instalando: ${faltan[*]}"
  paquetes update
  paquetes install --no-install-recommends "${faltan[@]}"
}

# construir PRESET [TARGET...]
construir() {
  local preset=$1
  shift
  [ -f "build/$preset/build.ninja" ] || echo "Configurando ($preset)"
  cmake --preset "$preset" >"/tmp/dasno-cmake.$$" 2>&1 || { cat "/tmp/dasno-cmake.$$"; rm -f "/tmp/dasno-cmake.$$"; return 1; }
  rm -f "/tmp/dasno-cmake.$$"
  echo "Compilando ($preset)"
  cmake --build "build/$preset" ${@:+--target "$@"}
}
