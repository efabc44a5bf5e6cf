; For the user alone, so that nobody asks for an administrator's password.
Target amd64-unicode
!include MUI2.nsh
!define OBRA ..\..\build\windows
!define CLAVE "Software\Microsoft\Windows\CurrentVersion\Uninstall\Dasno"
Name "Dasno"
BrandingText " "
OutFile ${OBRA}\DasnoInstalador.exe
SetCompressor /SOLID lzma
SetCompressorDictSize 64
RequestExecutionLevel user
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
  ExecWait '"$INSTDIR\desinstalar.exe" /S _?=$INSTDIR' ; what the former version brought
  SetOutPath $INSTDIR
  File /r ${OBRA}\Dasno\*
  WriteUninstaller desinstalar.exe
  CreateShortcut "$SMPROGRAMS\Dasno.lnk" "$INSTDIR\dasno.exe"
  CreateShortcut "$DESKTOP\Dasno.lnk" "$INSTDIR\dasno.exe"
  WriteRegStr HKCU "${CLAVE}" DisplayName "Dasno"
  WriteRegStr HKCU "${CLAVE}" DisplayIcon "$INSTDIR\dasno.exe"
  WriteRegStr HKCU "${CLAVE}" UninstallString '"$INSTDIR\desinstalar.exe"'
SectionEnd

Section Uninstall ; what the user made stays, wherever it lies
  !insertmacro Cerrado
  !include ${OBRA}\quitar.nsh
  Delete "$INSTDIR\desinstalar.exe"
  RMDir $INSTDIR
  Delete "$SMPROGRAMS\Dasno.lnk"
  Delete "$DESKTOP\Dasno.lnk"
  DeleteRegKey HKCU "${CLAVE}"
SectionEnd
