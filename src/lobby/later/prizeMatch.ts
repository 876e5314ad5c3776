type Handler = (event: string, answer: any) => void;

/** The link to the grand prize match, which tells of its beginning and of the player's rank: there is no match. */
export const daJiangSaiServerController = {
  reqDaJiangSai(): void {},
  onHandleMsgNew(_handler: Handler, _context: unknown, _owner: string): void {},
};

export const daJiangSaiController = {
  /** Whether the player falls into a lower tier of the prizes. */
  isDownRankAward: (_rank: number, _before: number): boolean => false,
};
