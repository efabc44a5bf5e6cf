// The tree of one database while it is made, and its text.
#pragma once
#include <memory>
#include <string>
#include <utility>
#include <vector>

struct Nodo {
  std::string nombre;
  std::vector<std::pair<std::string, std::string>> atributos;
  std::string texto;
  std::vector<std::unique_ptr<Nodo>> hijos;

  Nodo& Nuevo(const std::string& nombre);
  // The child of that name whose attribute has that value; made where there is none.
  Nodo& Hijo(const std::string& nombre, const std::string& atributo = {}, const std::string& valor = {});
  void Atributo(const std::string& nombre, const std::string& valor) {
    atributos.emplace_back(nombre, valor);
  }
};

std::string TextoXml(const Nodo& raiz);
