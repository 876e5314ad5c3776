import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { BTN } from '#games/common/model/frame/frameValues';
import type { GameMessage } from '#net/messages/Message';
import { perSeat } from '../../model/config/seats';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { combRecord } from '../../model/messages/melds';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { step } from '../../model/script.fixture';
import { ENUM_GAME_STEP } from '../../model/tiles/Constants';
import { ENUM_CMF, FROM_NOBODY } from '../../model/tiles/MahComb';
import { tiles } from '../../model/tiles/tiles.fixture';
import { seatAt, shownHands } from '../table.fixture';
import { MID_HAND } from '../tableStories.fixture';

const { CMF_DOUBLE, CMF_CKONG, CMF_CCHOW, CMF_CPUNG } = ENUM_CMF;

type Reading = [flag: number, tiles: string][];

export const SEVEN_PAIRS_HAND: Reading = ['44m', '11m', '11m', '22s', '88p', '88p', '6p 1s'].map(pair => [
  CMF_DOUBLE,
  pair,
]);
export const KONG_HAND: Reading = [
  [CMF_DOUBLE, '22z'],
  [CMF_CKONG, '5555p'],
  [CMF_CCHOW, '123m'],
  [CMF_CCHOW, '789s'],
  [CMF_CPUNG, '666z'],
];

export const startOffered = (): GameMessage => new FW.msgShowBtn({ nBtns: BTN.BTN_START });

/** By view, where the server counts by seat. */
export const byView = (values: number[]): number[] => perSeat(seat => values[perSeat(seatAt).indexOf(seat)]);

export function win(view: number, fans: number[], reading: Reading): GameMessage[] {
  const nSeat = seatAt(view);
  const tCombs = reading.map(([flag, text]) =>
    combRecord({ flag, from: flag === CMF_CKONG ? nSeat : FROM_NOBODY, mahs: tiles(text), ins: [] }),
  );
  return [
    new ML.msgHu({ nSeat }),
    ...shownHands(MID_HAND).filter((_, shown) => shown !== view),
    new ML.msgPlayerMah({ nSeat, tCombs }),
    new ML.msgFanCnt({ nSeat, nCount: fans.length, Fans: fans.map(nFanID => ({ nFanID, nCount: 1 })) }),
  ];
}

/** The scores go by view; `more` comes between the result and the end. */
export const settled = (scores: number[], nEscapeSeat = -1, ...more: GameMessage[]): GameMessage[] => [
  step(ENUM_GAME_STEP.GAME_STEP_WIN_LOST),
  new GL.msgResult({ nWinLost: byView(scores), nEscapeSeat }),
  ...more,
  startOffered(),
  step(ENUM_GAME_STEP.GAME_STEP_END_GAME),
  new ML.msgEndGame(),
];
