// The end of the desktop's session, which asks each program first.
#pragma once
#include <functional>
#include <QAbstractNativeEventFilter>

class Sesion : public QAbstractNativeEventFilter {
public:
  Sesion(); // the application stands
  ~Sesion() override;
  // May the program end? Asked first to do without anybody (false), then, if somebody can answer, once more.
  void Preparar(std::function<bool(bool)> puede);
  void Acabar();                     // the program ends
  void Sigue() { acordado = false; } // somebody works on: what was agreed holds no more
  bool nativeEventFilter(const QByteArray&, void* mensaje, qintptr* respuesta) override; // of Windows

private:
  std::function<bool(bool)> Puede = [](bool) { return true; };
  bool Preguntar(const std::function<bool()>& sePuede);
  void Despedir();            // nobody can stop it any more
  void* preguntada = nullptr; // window that Windows asks now
  bool preguntando = false, acordado = false;
};
