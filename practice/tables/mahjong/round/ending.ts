import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { EndGameType } from '#games/common/model/frame/frameValues';
import { perSeat } from '#games/mahjong/model/config/seats';
import { GLProtocol2 as GL, HU_ET } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { ENUM_GAME_STEP as Step } from '#games/mahjong/model/tiles/Constants';
import type { Message } from '#net/messages/Message';
import { extraBonus, usedPayProps } from '../../common/house';
import { type Hand, winOf } from '../rules/hand';
import type { Payment } from '../rules/payment';
import { laidDown } from '../rules/seatView';
import { cardsOwned, startButton } from '../seating';
import type { BreakOff, Settlement } from '../stakes/Stakes';
import { combsOf } from './handMessages';
import type { Stage } from './Stage';

const NOBODY = -1;

function showdown(hand: Hand, { ncbSeat, nfcbSeat }: Payment): Message[] {
  if (hand.phase.is === 'deal') return [];
  const hands = perSeat(nSeat => new ML.msgPlayerMah({ nSeat, ...combsOf(laidDown(hand, nSeat)) }));
  const win = winOf(hand);
  if (!win) return hands;
  const Fans = win.fans.map(nFanID => ({ nFanID, nCount: 1 }));
  return [
    new ML.msgHu({ nSeat: win.seat }),
    ...hands,
    new ML.msgFanCnt({ nSeat: win.seat, nCount: Fans.length, Fans }),
    new GL.msgChengbao_Fchengbao({
      cbnum: ncbSeat.length,
      ncbSeat,
      fcbnum: nfcbSeat.length,
      nfcbSeat: perSeat(i => nfcbSeat[i] ?? NOBODY),
    }),
  ];
}

const WON_BY = { draw: HU_ET.SELF, discard: HU_ET.DISCARD, robbing: HU_ET.ROBKONG } as const;

/**
 * The order is the client's: the result reads what stands before it, and a private game's last result is filled only
 * while the scores are still the old ones. A start button that comes in this step is only noted, and covers nothing.
 */
export function tellEnd(stage: Stage, settlement: Settlement, breakOff?: BreakOff): void {
  const { company, hand } = stage;
  const { nWinLost, bonuses, kicks, news } = settlement;
  const win = winOf(hand);
  stage.announce(...showdown(hand, settlement));

  stage.enter(Step.GAME_STEP_WIN_LOST);
  stage.announce(new GL.msgUsePayProp(usedPayProps(bonuses)));
  company.tellEach((_, player) => [cardsOwned(company, player)]);
  stage.announce(new GL.msgExtraBonus(extraBonus(bonuses)));
  company.tellAll(...kicks);
  stage.announce(
    new GL.msgResult({
      nWinLost,
      nHuDanFang: win?.tile ?? 0,
      nEndType: win ? WON_BY[win.by] : HU_ET.DRAWN,
      nEscapeSeat: breakOff?.runaway ?? NOBODY,
    }),
    ...company.sitters.flatMap(sitter => company.record(sitter)),
    ...news,
  );
  company.tellAll(startButton());

  stage.enter(Step.GAME_STEP_END_GAME);
  stage.announce(new ML.msgEndGame());
  const nReserved = breakOff ? EndGameType.endGameType_Forc : EndGameType.endGameType_Normal;
  company.tellAll(new FW.msgEnding({ nReserved }));
}
