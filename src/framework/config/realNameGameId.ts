/** Game ids under which the real-name service counts playing time. */
export const RealNameGameId = {
  QX_DURURO_DIR_HALL: 42108,
  QX_DROVA_DURURO_DIR: 421081,
  QX_VELTRANO: 421082,
  QX_TUPALO: 421083,
  QX_FENKA_DURURO_DIR: 421084,
} as const;
