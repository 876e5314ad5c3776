/** An enumeration, so that a game's name can be read from its id as well. */
export enum GameIDList {
  VQSK = 42038,
  DVSK = 42061,
  MWSK = 42059,
  TPMJ = 42092,
  Tresmo = 42083,
  Zelofish = 42070,
  PZBY = 20096,
  NXWTB = 42205,
  GorvaMah = 42208,
  DVDDZ = 42210,
  /** Under which the rooms of `DVDDZ` are joined. */
  DVDDZ_SK = 42211,
  VRNK_H5 = 99001,
  SKRVD = 42228,
  GanDengYan = 42225,
}
