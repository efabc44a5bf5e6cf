; For the user alone, so that nobody asks for an administrator's password.
Target amd64-unicode
!include MUI2.nsh
!include TextFunc.nsh
!define OBRA ..\..\build\windows
!searchparse /file ..\..\src\plataforma\version.h 'VERSION_PROGRAMA = "' VERSION '"'
!define CLAVE "Software\Microsoft\Windows\CurrentVersion\Uninstall\Dasno"
Name "Dasno"
BrandingText " "
OutFile ${OBRA}\DasnoInstalador.exe
SetCompressor /SOLID lzma
SetCompressorDictSize 64
RequestExecutionLevel user
ManifestDPIAware true
VIProductVersion ${VERSION}.0.0
VIAddVersionKey /LANG=0 ProductName "Dasno"
VIAddVersionKey /LANG=0 ProductVersion "${VERSION}"
VIAddVersionKey /LANG=0 FileVersion "${VERSION}"
VIAddVersionKey /LANG=0 FileDescription "Instalador de Dasno"
VIAddVersionKey /LANG=0 CompanyName "Dasno"
VIAddVersionKey /LANG=0 LegalCopyright "GPL-3.0 o posterior"
InstallDir "$LOCALAPPDATA\Programs\Dasno"
!define MUI_ICON ${OBRA}\dasno.ico
!define MUI_UNICON ${OBRA}\dasno.ico
!define MUI_WELCOMEFINISHPAGE_BITMAP ${OBRA}\dasno.bmp
!define MUI_FINISHPAGE_RUN "$INSTDIR\dasno.exe"
!insertmacro MUI_PAGE_INSTFILES
!insertmacro MUI_PAGE_FINISH
!insertmacro MUI_UNPAGE_CONFIRM
!insertmacro MUI_UNPAGE_INSTFILES
!insertmacro MUI_LANGUAGE Spanish

!macro Cerrado ; a program that runs can't be replaced
  ClearErrors
  ${DoWhile} ${FileExists} "$INSTDIR\dasno.exe"
    FileOpen $0 "$INSTDIR\dasno.exe" a
    ${IfNot} ${Errors}
      FileClose $0
      ${Break}
    ${EndIf}
    MessageBox MB_RETRYCANCEL|MB_ICONINFORMATION "Dasno está abierto. Guarde su proyecto y cierre el programa." /SD IDCANCEL IDRETRY +2
    Quit
    ClearErrors
  ${Loop}
!macroend

Section
  !insertmacro Cerrado
  ${IfNot} ${FileExists} "$INSTDIR\desinstalar.exe"
  ${AndIf} ${FileExists} "$DOCUMENTS\Dasno\*.*" ; uninstalling took the samples, and the program finds the folder
    SetOutPath "$DOCUMENTS\Dasno"
    SetOverwrite off
    File ${OBRA}\Dasno\proyectos\*.xml
    SetOverwrite on
  ${EndIf}
  SetOutPath "$INSTDIR\muestras" ; for who never changed the former ones
  File ${OBRA}\Dasno\proyectos\*.xml
  ExecWait '"$INSTDIR\desinstalar.exe" /S _?=$INSTDIR' ; what the former version brought
  SetOutPath $INSTDIR
  RMDir /r "$INSTDIR\muestras"
  File /r ${OBRA}\Dasno\*
  WriteUninstaller desinstalar.exe
  CreateShortcut "$SMPROGRAMS\Dasno.lnk" "$INSTDIR\dasno.exe"
  CreateShortcut "$DESKTOP\Dasno.lnk" "$INSTDIR\dasno.exe"
  WriteRegStr HKCU "${CLAVE}" DisplayName "Dasno"
  WriteRegStr HKCU "${CLAVE}" DisplayVersion "${VERSION}"
  WriteRegStr HKCU "${CLAVE}" Publisher "Dasno"
  WriteRegStr HKCU "${CLAVE}" DisplayIcon "$INSTDIR\dasno.exe"
  WriteRegStr HKCU "${CLAVE}" UninstallString '"$INSTDIR\desinstalar.exe"'
SectionEnd

Function un.Cambiada
  StrCpy $R8 "cambiada"
  Push StopTextCompareS
FunctionEnd

; What the program wrote among the user's files: samples that nobody changed, hours and checks of the last runs.
Function un.Escrito
  FindFirst $R6 $R7 "$INSTDIR\proyectos\*.xml"
  ${DoWhile} $R7 != ""
    ${If} ${FileExists} "$DOCUMENTS\Dasno\$R7"
      StrCpy $R8 ""
      ClearErrors
      ${un.TextCompareS} "$INSTDIR\proyectos\$R7" "$DOCUMENTS\Dasno\$R7" FastDiff un.Cambiada
      ${IfNot} ${Errors}
      ${AndIf} $R8 == ""
        Delete "$DOCUMENTS\Dasno\$R7"
        Rename "$INSTDIR\muestras\$R7" "$DOCUMENTS\Dasno\$R7" ; a new version is taking this one's place
      ${EndIf}
    ${EndIf}
    FindNext $R6 $R7
  ${Loop}
  FindClose $R6
  RMDir "$DOCUMENTS\Dasno"
  Delete "$LOCALAPPDATA\Dasno\database\Prueba*.xml"
  Delete "$LOCALAPPDATA\Dasno\database\Condensacion.xml"
  Delete "$LOCALAPPDATA\Dasno\database\PuentesTermicos.xml"
  Delete "$LOCALAPPDATA\Dasno\database\ValorMaximo.xml"
  RMDir "$LOCALAPPDATA\Dasno\database"
  RMDir "$LOCALAPPDATA\Dasno"
FunctionEnd

Section Uninstall ; what the user made stays, wherever it lies
  !insertmacro Cerrado
  Call un.Escrito
  !include ${OBRA}\quitar.nsh
  Delete "$INSTDIR\desinstalar.exe"
  RMDir $INSTDIR
  Delete "$SMPROGRAMS\Dasno.lnk"
  Delete "$DESKTOP\Dasno.lnk"
  DeleteRegKey HKCU "${CLAVE}"
SectionEnd
