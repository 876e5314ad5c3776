/*
 * Brings the kept welfare record up to date after a claim and builds the awards for its popup. The
 * record is changed in place, and days and ids counted from 1 become list indexes.
 */
import type { Awards } from '#lobby/base/boxes/awards';
import { type Award, CardType, type Claim, Status, type Welfare } from '../welfare';

// Each marks in the kept record what a claim has taken, and answers what the popup shows of it.

const LUCK_PICTURE = 'res/texture/newPlayers/purse-small';

/**
 * An entry that is not in the record is passed over.
 */
function take(taken?: { status: number }): void {
  if (taken) taken.status = Status.hadGet;
}

export const plainAward = ({ type, count }: Award): Awards => (type ? { [type]: count } : {});

export function taskClaimed({ pageTask }: Welfare, { sort, id, awards }: Claim): Awards {
  take(pageTask.taskList[sort - 1]?.find(task => task.id === id));
  // A day without a count drops to -1, which the tabs treat like 0: no dot.
  pageTask.taskRedDot[sort - 1] = (pageTask.taskRedDot[sort - 1] ?? 0) - 1;
  const shown = ({ type, count }: Award) =>
    type === 'luck' ? { pathPic: LUCK_PICTURE, nameLabel: `福气x${count}` } : count;
  return Object.fromEntries(awards.map(award => [award.type, shown(award)]));
}

export function fortuneClaimed({ pageTask }: Welfare, { id, award }: Claim): Awards {
  take(pageTask.exchangeList[id - 1]);
  return award.type === 'diamond' ? plainAward(award) : {};
}

export function dayClaimed({ pageSign }: Welfare, { sort, awards }: Claim): Awards {
  take(pageSign.signList[sort - 1]);
  pageSign.redDot--;
  // Gold is keyed by its type, everything else by prop id: 500 gold and two of prop 12 give `{
  // gold: 500, 12: 2 }`.
  return Object.fromEntries(awards.map(({ type, id, count }) => [type === 'gold' ? type : id, count]));
}

export function cardClaimed({ pageCard }: Welfare, { type, award }: Claim): Awards {
  take(type === CardType.free ? pageCard.freeCard : pageCard.buyCard);
  pageCard.redDot--;
  return plainAward(award);
}
