/** What the levels bring beside what the server tells of. The lists begin with level 1. */
export const VipInfoConfig = {
  /** The prop id of the level's own card face; 0 for none. */
  cardFace: [0, 0, 0, 0, 120339, 120339, 120339, 120340, 120340, 120341],
  /** 1: he may wish for goods in the prize exchange. */
  vipPower: [0, 0, 0, 0, 0, 1, 1, 1, 1, 1],
  /** 1: everybody is told when he logs in. */
  loginBroadcast: [0, 0, 0, 0, 0, 0, 0, 1, 1, 1],
} as const;
