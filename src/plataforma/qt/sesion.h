// The end of the desktop's session, which asks each program first.
#pragma once
#include <functional>
#include <QAbstractNativeEventFilter>

class Sesion : public QAbstractNativeEventFilter {
public:
  Sesion();                                          // the application stands
  std::function<bool()> Puede = [] { return true; }; // may the program end? It may ask the user
  bool nativeEventFilter(const QByteArray&, void* mensaje, qintptr* respuesta) override; // of Windows

private:
  bool Preguntar();
  void* preguntada = nullptr; // window that Windows asks now
  bool preguntando = false, acordado = false;
};
