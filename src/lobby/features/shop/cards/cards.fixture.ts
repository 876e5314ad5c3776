import { readCardPage } from './cardPage';
import { MonthCardData } from './monthCardController';

export const gold = (count: number) => ({ type: 'gold', count });
export const diamonds = (count: number) => ({ type: 'diamond', count });

const awards = [gold(100_000), gold(200_000), diamonds(400), { type: 'head', count: 7 }, gold(300_000)];

/** A card on its fifth day, with rewards in each state. */
export const heldCard = (days: number[]) => ({
  isBuy: 1,
  sort: 5,
  countdown: 500_000,
  login: { award: diamonds(25), status: 1 },
  task: { title: '任意游戏对局3局', need: 3, done: 3, award: gold(30_000), status: 0 },
  accumulatedDays: 4,
  accumulated: days.map((day, id) => ({ day, id, award: awards[id], status: Math.max(-1, 1 - id) })),
});

/** Makes this the page that has come last. */
export function setPage(page: object): void {
  MonthCardData.activePageData = readCardPage(page);
}
