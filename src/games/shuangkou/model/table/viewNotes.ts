import type { Point } from '#engine';
import { clone } from '#framework/util/values';
import { table } from './table';

type Records = typeof table;

/** The getter and the setter of one field. */
function note<R extends keyof Records, F extends keyof Records[R]>(record: R, field: F) {
  const get = (): Records[R][F] => table[record][field];
  const set = (value: Records[R][F]): void => {
    table[record][field] = value;
  };
  return [get, set] as const;
}

const OFF_SCREEN: Point = { x: -300, y: -300 };

/** The same for a position of each local seat. Both copy, since tweens change points in place. */
function position<Unset extends Point | null>(kind: keyof Records['lasting']['positions'], unset: Unset) {
  const get = (seat: number): Point | Unset => clone(table.lasting.positions[kind][seat] ?? unset);
  const set = (seat: number, { x, y }: Point): void => {
    table.lasting.positions[kind][seat] = { x, y };
  };
  return [get, set] as const;
}

// What the views note for each other and for the presenter.

export const [getPlayShuffleAni, setPlayShuffleAni] = note('hand', 'bPlayShuffleAni');
export const [getDelayShowCardBtn, setDelayShowCardBtn] = note('hand', 'bDelayCardBtn');
export const [getPlayDoubleBombAni, setPlayDoubleBombAni] = note('hand', 'bDoubleBombAni');
export const [getQiePaiBtnFlag, setQiePaiBtnFlag] = note('room', 'showQiePaiBtn');
export const [getTalkBtnFlag, setTalkBtnFlag] = note('room', 'showTalkBtn');
export const [getResultFilled, setResultFilled] = note('room', 'isResultFilled');
export const [getTalkRed, setTalkRed] = note('lasting', 'bShowTalkRed');
export const [getIsContinueStart, setIsContinueStart] = note('lasting', 'bContinueStart');
export const [getSortHandCardType, setSortHandCardType] = note('lasting', 'sortHandCardType');
export const [getAutoStartLeftTime, setAutoStartLeftTime] = note('lasting', 'autoStartLeftTime');
export const [getStartLeftTime, setStartLeftTime] = note('lasting', 'startLeftTime');
export const [getMatchChange, setMatchChange] = note('lasting', 'bMatchChange');

export const [getPlayerHeadPos, setPlayerHeadPos] = position('playerHead', OFF_SCREEN);
export const [getPlayerOutCardPos, setPlayerOutCardPos] = position('outCard', OFF_SCREEN);
export const [getMidOutCardPos, setMidOutCardPos] = position('midOutCard', null);

export const getSelectOutCards = () => table.hand.selectOutCards;

export function setSelectOutCards(cards: readonly number[], cardType: number): void {
  table.hand.selectOutCards = { outCard: [...cards], cardType };
}

export function clearDoubleBombMult(seat: number): void {
  table.hand.doubleBombMult[seat] = undefined;
}

export function setFupanMode(isFupan: boolean): void {
  table.lasting.isFupan = isFupan;
}
