# Builds what the program uses on Windows from Debian's sources and keeps it in the user's cache: DASNO_BIBLIOTECAS.
# Another recipe or another version has a folder of its own. Sourced from the root.
receta=$PWD/herramientas/windows
clave=$(dpkg-query -W g++-mingw-w64-x86-64-posix libz-mingw-w64-dev qt6-base-dev libqcustomplot-dev librapidxml-dev |
  cat - "$receta"/{bibliotecas.sh,mingw.cmake,graficas/CMakeLists.txt} | sha256sum | cut -c1-12)
export DASNO_BIBLIOTECAS=${XDG_CACHE_HOME:-~/.cache}/dasno/windows-$clave

# fuente PACKAGE: unpacks its source here, without touching the machine's own list of sources.
fuente() {
  local debian=/etc/apt/sources.list.d/debian.sources # an older system has the list beside it
  if [ -f $debian ]; then
    sed 's/^Types: .*/Types: deb-src/' $debian >fuentes.sources
  else
    sed -n 's/^deb /deb-src /p' /etc/apt/sources.list >fuentes.list
  fi
  local apt=(apt-get -qq -o Dir::Etc::SourceList="$(echo "$PWD"/fuentes.*)" -o Dir::Etc::SourceParts=- -o Dir::State::Lists="$PWD/listas")
  mkdir -p listas/partial
  "${apt[@]}" update
  "${apt[@]}" source --download-only "$1"
  dpkg-source -x "$1"_*.dsc "$1"
}

# cruzar SOURCES [OPTION...]: configures, builds and installs.
cruzar() {
  cmake -S "$1" -B "$1.obra" -G Ninja -DCMAKE_BUILD_TYPE=Release -DCMAKE_TOOLCHAIN_FILE="$receta/mingw.cmake" \
    -DCMAKE_INSTALL_PREFIX="$DASNO_BIBLIOTECAS" "${@:2}"
  cmake --build "$1.obra"
  cmake --install "$1.obra" >/dev/null
}

construir_bibliotecas() (
  obra=$DASNO_BIBLIOTECAS.obra
  rm -rf "$DASNO_BIBLIOTECAS" "$obra" # of a build that was cut off
  mkdir -p "$obra"
  cd "$obra"
  # Static, and only what the program uses. DirectWrite, which draws the letters, needs the feature direct2d.
  fuente qt6-base
  cruzar qt6-base -DBUILD_SHARED_LIBS=OFF -DQT_BUILD_EXAMPLES=OFF -DQT_BUILD_TESTS=OFF -DINPUT_opengl=no \
    $(printf -- '-DFEATURE_%s=OFF ' sql network dbus testlib xml concurrent vulkan tabletevent androiddeployqt qmake \
      jpeg gif ico style_windowsvista)
  cd "$DASNO_BIBLIOTECAS"
  cp include/QtPng/png*.h include # Qt brings the program's libpng too
  cp lib/libQt6BundledLibpng.a lib/libpng.a
  cp -r /usr/include/rapidxml include
  mkdir -p translations
  cp /usr/share/qt6/translations/qtbase_es.qm translations
  cd "$obra"
  fuente qcustomplot
  cp "$receta/graficas/CMakeLists.txt" qcustomplot
  cruzar qcustomplot
  touch "$DASNO_BIBLIOTECAS/hecho"
  rm -rf "$obra"
)

mkdir -p "$(dirname "$DASNO_BIBLIOTECAS")"
exec 9>"$DASNO_BIBLIOTECAS.lock"
flock 9 # another build may be at it
if [ ! -f "$DASNO_BIBLIOTECAS/hecho" ]; then
  echo "Compilando las bibliotecas para Windows"
  construir_bibliotecas
fi
exec 9>&-
