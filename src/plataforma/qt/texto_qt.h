// Texts and colours on their way to Qt and back.
#pragma once
#include "plataforma/color.h"
#include <QColor>
#include <QString>
#include <string>
#include <vector>

inline QString Q(const std::string& s) { return QString::fromUtf8(s.data(), static_cast<int>(s.size())); }
inline std::string DeQ(const QString& s) { return s.toStdString(); }
inline QColor Q(TColor c) { return QColor(Rojo(c), Verde(c), Azul(c)); }

// Windows name pure colours for their charts; on paper and screen their calmer neighbours read better.
inline QColor Tinta(TColor c) {
  constexpr std::pair<TColor, QRgb> calmas[] = {
      {clRed, 0xffc8393b},
      {clBlue, 0xff2f62b5},
      {clYellow, 0xfff0c545},
      {clGreen, 0xff3f8f4f},
      {clLime, 0xff7dbb55},
      {clFuchsia, 0xffb84a9c},
      {ColorRGB(0, 0, 160), 0xff263f8f},
      {clBlack, 0xff2b3036},
      {ColorRGB(255, 0, 128), 0xffdb5a8c},
      {clGray, 0xff7d848c},
      {clSilver, 0xffbfc5cc},
  };
  for (auto [pura, calma] : calmas)
    if (pura == c) return QColor(calma);
  return Q(c);
}

inline QString Lineas(const std::vector<std::string>& lineas) {
  QString todo;
  for (const auto& l : lineas) todo += (todo.isEmpty() ? "" : "\n") + Q(l);
  return todo;
}
