# Shared by ./iniciar, ./instalador and ./probar: installs what is missing, configures and builds. Sourced from
# the root. Packages: what builds and runs the program, what only the tests need, what only Windows needs.
PAQUETES="g++ cmake ninja-build ccache qt6-base-dev qt6-translations-l10n libqcustomplot-dev libqcustomplot2.1-qt6
  librapidxml-dev libpng-dev fonts-dejavu-core"
PAQUETES_PRUEBAS="libgtest-dev libbenchmark-dev libsm-dev xvfb xdotool poppler-utils"
PAQUETES_WINDOWS="g++-mingw-w64-x86-64-posix libz-mingw-w64-dev dpkg-dev nsis wine wine64"

instalar() {
  local faltan=() p
  for p in "$@"; do
    dpkg-query -W -f '${Status}' "$p" 2>/dev/null | grep -q 'ok installed' || faltan+=("$p")
  done
  [ ${#faltan[@]} -eq 0 ] && return
  echo "Instalando: ${faltan[*]}"
  local como=()
  [ "$(id -u)" -eq 0 ] || como=(sudo)
  "${como[@]}" apt-get update -qq
  DEBIAN_FRONTEND=noninteractive "${como[@]}" apt-get install -y -qq --no-install-recommends "${faltan[@]}" >/dev/null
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
