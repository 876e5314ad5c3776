export interface TicketGoal {
  en: 1;
  /** So many hands in a day bring `awd` coupons. */
  max: number;
  awd: number;
}

/** `secendTimes` is the game start of the day at which the table says where coupons are spent. */
const GameConfig: Record<number, { secendTimes: number; lvl: Record<number, TicketGoal> }> = {
  42038: {
    secendTimes: 2,
    // The table says that a higher room brings more.
    lvl: {
      2: { en: 1, max: 5, awd: 10 },
      3: { en: 1, max: 3, awd: 20 },
      4: { en: 1, max: 3, awd: 30 },
      5: { en: 1, max: 3, awd: 40 },
    },
  },
};

export const ticketConfig = { LobbyConfig: { en: 1, popMax: 3, gamelist: [42038] }, GameConfig };

export const goalOf = (game: number, level: number): TicketGoal | undefined => GameConfig[game]?.lvl[level];
