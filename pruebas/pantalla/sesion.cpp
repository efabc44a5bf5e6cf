// The desktop ends the session while the program runs: it asks as closing does.
#include "comun/carpetas.h"
#include "pantalla/pantalla.h"
#include "plataforma/ruta.h"
#include <poll.h>
#include <X11/SM/SMlib.h>

namespace {
using namespace pantalla;

// A desktop's session manager, as far as one program needs it.
class Sesion {
public:
  // Listens for connections and publishes the address in SESSION_MANAGER. A program reads that
  // variable from the environment it starts with, so the Sesion has to exist before the Proceso.
  Sesion() {
    char error[256] = {};
    const auto cualquiera = [](char*) -> Bool { return True; };
    EXPECT_TRUE(SmsInitialize("Prueba", "1", Nuevo, this, cualquiera, sizeof error, error)) << error;
    EXPECT_TRUE(IceListenForConnections(&n, &escuchas, sizeof error, error)) << error;
    // Accepts a client by its host alone, so the program needs no authentication data to connect.
    for (int i = 0; i < n; ++i) IceSetHostBasedAuthProc(escuchas[i], cualquiera);
    char* direcciones = IceComposeNetworkIdList(n, escuchas);
    setenv("SESSION_MANAGER", direcciones, 1);
    std::free(direcciones);
  }
  ~Sesion() {
    unsetenv("SESSION_MANAGER");
    IceFreeListenObjs(n, escuchas);
  }

  // Until the program asks somebody, or answers by itself.
  bool Acabar() {
    // Forgets the answer of an earlier round, or the wait below would end at once with it. The
    // program must be connected by now, as the message goes to `programa`.
    respuesta.reset();
    pregunta = false;
    // Asks for a global save before a shutdown, not in haste, with any interaction allowed: that
    // is what lets the program put a question to the user.
    SmsSaveYourself(programa, SmSaveGlobal, True, SmInteractStyleAny, False);
    return Esperar([&] { return Respuesta() || pregunta; });
  }
  // What the program says to it: false stops it.
  std::optional<bool> Respuesta() {
    // Messages are handled just when somebody asks, so polling this, or Conectada, is what moves
    // the conversation on.
    Atender();
    return respuesta;
  }
  bool Conectada() {
    Atender();
    return programa;
  }
  void Morir() { SmsDie(programa); }

private:
  // Called by the library for each new client to fill in its callbacks. `yo` is the Sesion given
  // to SmsInitialize, and it goes with each callback because these have to be plain functions
  // without captures.
  static Status Nuevo(SmsConn, SmPointer yo, unsigned long* cuales, SmsCallbacks* r, char**) {
    *cuales = (1 << 10) - 1;
    // The previous id belongs to the callee and is freed. A null one is accepted too, since free
    // ignores it, and a new id is handed out in any case.
    r->register_client = {[](SmsConn c, SmPointer yo, char* anterior) -> Status {
                            std::free(anterior);
                            char* nombre = SmsGenerateClientID(c);
                            SmsRegisterClientReply(c, nombre);
                            std::free(nombre);
                            static_cast<Sesion*>(yo)->programa = c;
                            return True;
                          },
                          yo};
    // Leave to ask is given at once; without SmsInteract the program would wait and show no
    // dialog.
    r->interact_request = {[](SmsConn c, SmPointer yo, int) {
                             static_cast<Sesion*>(yo)->pregunta = true;
                             SmsInteract(c);
                           },
                           yo};
    // `parar` is true when the user cancelled the shutdown. Otherwise the answer stays open until
    // the save is reported as done.
    r->interact_done = {[](SmsConn, SmPointer yo, Bool parar) {
                          if (parar) static_cast<Sesion*>(yo)->respuesta = false;
                        },
                        yo};
    // A program also reports its save as done after a cancel, so a false that is already there
    // must not become true.
    r->save_yourself_done = {[](SmsConn, SmPointer yo, Bool) {
                               auto& respuesta = static_cast<Sesion*>(yo)->respuesta;
                               if (!respuesta) respuesta = true;
                             },
                             yo};
    r->save_yourself_request = {[](SmsConn, SmPointer, int, Bool, int, Bool, Bool) {}, yo};
    r->save_yourself_phase2_request = {[](SmsConn c, SmPointer) { SmsSaveYourselfPhase2(c); }, yo};
    r->close_connection = {
        [](SmsConn, SmPointer yo, int, char**) { static_cast<Sesion*>(yo)->programa = nullptr; }, yo};
    // The list and each property in it belong to the callee, which frees them.
    r->set_properties = {[](SmsConn, SmPointer, int cuantas, SmProp** que) {
                           for (int i = 0; i < cuantas; ++i) SmFreeProperty(que[i]);
                           std::free(que);
                         },
                         yo};
    r->delete_properties = {[](SmsConn, SmPointer, int, char**) {}, yo};
    r->get_properties = {[](SmsConn c, SmPointer) { SmsReturnProperties(c, 0, nullptr); }, yo};
    return True;
  }

  // Does what is pending and returns without blocking, since poll has a timeout of 0. The
  // callbacks above run inside it, in the test's own thread, so the fields they share need no
  // lock.
  void Atender() {
    const auto espera = [](int donde) {
      pollfd p{donde, POLLIN, 0};
      return poll(&p, 1, 0) > 0;
    };
    for (int i = 0; i < n; ++i)
      if (espera(IceGetListenConnectionNumber(escuchas[i]))) {
        IceAcceptStatus bien;
        if (IceConn c = IceAcceptConnection(escuchas[i], &bien)) conexiones.push_back(c);
      }
    // Reads on while a connection has input. One that fails or closes is set to null and not
    // erased, so it is skipped from then on, and `programa` is cleared with it.
    for (std::size_t i = 0; i < conexiones.size(); ++i)
      while (conexiones[i] && espera(IceConnectionNumber(conexiones[i])))
        if (IceProcessMessages(conexiones[i], nullptr, nullptr) != IceProcessMessagesSuccess)
          conexiones[i] = nullptr, programa = nullptr;
  }

  int n = 0;
  IceListenObj* escuchas = nullptr;
  std::vector<IceConn> conexiones;
  SmsConn programa = nullptr;
  // Empty while the program has yet to answer, false if the shutdown was cancelled, true once it
  // has saved.
  std::optional<bool> respuesta;
  bool pregunta = false;
};

TEST(Sesion, PreguntaComoAlCerrar) {
  CarpetaPrueba carpeta;
  const Monitor monitor(carpeta.ruta);
  Sesion sesion;
  Proceso programa({CARPETA_PROGRAMA + "/dasno"});
  Persona yo;
  ASSERT_TRUE(Esperar([&] { return sesion.Conectada(); }));
  ASSERT_TRUE(yo.Ventana("Nuevo.xml"));
  yo.Clic(400, 300); // the start picture
  yo.Teclas("ctrl+a");
  yo.Escribir("Casa de la sierra");

  // "Cancelar" stops it, and the work goes on.
  ASSERT_TRUE(sesion.Acabar());
  ASSERT_TRUE(yo.Ventana("Confirmaci"));
  yo.Teclas("Escape");
  ASSERT_TRUE(Esperar([&] { return sesion.Respuesta().has_value(); }));
  EXPECT_EQ(sesion.Respuesta(), false);

  // With a dialog open, "Aceptar" asks for the new project's name, and only then the session goes on.
  ASSERT_TRUE(yo.Ventana("Nuevo.xml"));
  yo.Teclas("ctrl+shift+s");
  ASSERT_TRUE(yo.Ventana("Guardar"));
  ASSERT_TRUE(sesion.Acabar());
  ASSERT_TRUE(yo.Ventana("Confirmaci"));
  yo.Teclas("Return");
  // The dialog opened by hand is still there, so the one that the session opens makes two with the
  // same title.
  ASSERT_TRUE(
      Esperar([&] { return Salida("xdotool search --onlyvisible --name Guardar | wc -l") == "2\n"; }));
  // The question is answered but the project has no file yet, so the program must not have
  // reported its save.
  EXPECT_EQ(sesion.Respuesta(), std::nullopt);
  ASSERT_TRUE(yo.Ventana("Guardar"));
  yo.Escribir(carpeta.ruta + "/casa.xml");
  yo.Teclas("Return");
  ASSERT_TRUE(Esperar([&] { return sesion.Respuesta().has_value(); }));
  EXPECT_EQ(sesion.Respuesta(), true);
  EXPECT_NE(LeerFichero(carpeta.ruta + "/casa.xml").value_or("").find("Casa de la sierra"),
            std::string::npos);
  sesion.Morir();
  // waitpid collects the program as soon as it has ended by itself. The pid is then cleared, or
  // the destructor would signal a number that is no longer its own.
  EXPECT_TRUE(Esperar([&] { return waitpid(programa.pid, nullptr, WNOHANG) == programa.pid; }));
  programa.pid = 0;
}

} // namespace
