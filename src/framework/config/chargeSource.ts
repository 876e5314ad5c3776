/** Where a purchase started: every pay order carries one of these, plus the offset of its game and a detail. */
export const ProductSource = {
  SOURCE_LOBBY: 111000,
  /** Popups that open by themselves in the lobby. */
  SOURCE_LOBBY_FORCE: 112000,
  SOURCE_NORMAL: 113000,
  SOURCE_QUICK: 113010,
  SOURCE_RUNNING: 114000,
  SOURCE_OVER: 115000,
} as const;

export const SubProductSource = {
  SUB_SOURCE_DVSK: 100,
  SUB_SOURCE_VQSK: 200,
  SUB_SOURCE_MWSK: 300,
  SUB_SOURCE_TRS: 600,
  SUB_SOURCE_TPMJ: 800,
} as const;

const offsetOfGame: Record<number, number> = {
  42061: SubProductSource.SUB_SOURCE_DVSK,
  42038: SubProductSource.SUB_SOURCE_VQSK,
  42059: SubProductSource.SUB_SOURCE_MWSK,
  42083: SubProductSource.SUB_SOURCE_TRS,
  42092: SubProductSource.SUB_SOURCE_TPMJ,
};

/** The purchase source of the screen that is open. It stays until another screen sets one. */
export const ChargeSourceUtil = {
  chargeSource: 0,

  setProductSource(code: number): void {
    this.chargeSource = code;
  },

  getProductSource(): number {
    return this.chargeSource;
  },

  /**
   * The code of a purchase made for a game. `extra` is the room's level, or, from a table, a base and the level;
   * the code is the plain sum, which the reports expect.
   */
  getGameProductSource(gameid: number, extra?: number | string): number {
    const offset = offsetOfGame[gameid];
    return ProductSource.SOURCE_NORMAL + (offset ? offset + (Number(extra) || 10) : 0);
  },

  setProductSourceByGameid(gameid: number, extra?: number | string): void {
    this.chargeSource = this.getGameProductSource(gameid, extra);
  },
};
