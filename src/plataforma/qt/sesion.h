// The end of the desktop's session, which asks each program first.
#pragma once
#include <functional>
#include <QAbstractNativeEventFilter>

class Sesion : public QAbstractNativeEventFilter {
public:
  Sesion(); // the application stands
  // May the program end? Its argument: whether the user can be asked.
  std::function<bool(bool)> Puede = [](bool) { return true; };
  void Acabar();                     // the program ends
  void Sigue() { acordado = false; } // somebody works on: what was agreed holds no more
  bool nativeEventFilter(const QByteArray&, void* mensaje, qintptr* respuesta) override; // of Windows

private:
  bool Preguntar(bool aAlguien);
  void* preguntada = nullptr; // window that Windows asks now
  bool preguntando = false, acordado = false;
};
