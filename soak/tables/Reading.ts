/** What a player reads at a table. The lists go by seat, his own first. */
export interface Reading {
  /** Null where nobody sits. */
  money: (string | null)[];
  stakes: Record<string, string>;
  /** The cards or tiles, while a hand lies on the table. */
  cards?: object;
}

/** What the screen shows otherwise than the servers hold it. */
export function misread(shown: Reading, held: Reading): string[] {
  const compare = (what: string, shown: unknown, held: unknown): string[] => {
    const [seen, known] = [shown, held].map(value => JSON.stringify(value));
    return seen === known ? [] : [`${what}: ${seen} for ${known}`];
  };
  return [
    ...held.money.flatMap((money, seat) =>
      money === null ? [] : compare(`money of ${seat}`, shown.money[seat], money),
    ),
    ...Object.entries(held.stakes).flatMap(([name, text]) => compare(name, shown.stakes[name], text)),
    ...(held.cards ? compare('cards', shown.cards, held.cards) : []),
  ];
}
