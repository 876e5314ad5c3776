/** The kinds of private rooms. The live room table has one room for each. */
export const BoxRoomIndex = {
  /** Without wild cards. */
  SK_Normal: 0,
  /** The big joker is wild. */
  SK_Sarvo: 1,
  /** Both jokers are wild. */
  SK_Fenka: 3,
  TPMJ_Naomal: 4,
} as const;
