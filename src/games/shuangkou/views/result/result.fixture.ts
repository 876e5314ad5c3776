import { ENUM_GAME_STEP, EndType } from '../../model/gameDefine';
import { GLProtocol } from '../../model/messages/GLProtocol';
import { noResult, type ResultData } from '../../model/table/ResultData';
import { table } from '../../model/table/table';
import { seatPlayers } from '../table.fixture';

/** A hand that the player and his partner have won first and second, unless told otherwise. */
export function noteResult(result: Partial<ResultData> = {}): void {
  const ended = {
    ...noResult(),
    sEndType: EndType.EndType_ShuangKou,
    sWinOrder: [1, 0, 2, 0],
    iScore: [6000, -5100, 4200, -5100],
    sGong: [0, 0, 0, 0],
    sWinMut: 4,
    ...result,
  };
  Object.assign(table.lasting, {
    winLostResult: ended,
    gameMut: { winTime: 4, loseTime: 2, gone: 0, double: 0 },
  });
  Object.assign(table.room, { gameStep: ENUM_GAME_STEP.ZW_GAME_STEP_WIN_LOST, bGameStart: false });
  table.hand.seatOrder = ended.sWinOrder.map(order => (order ? order - 1 : undefined));
  table.hand.winLostExtra = new GLProtocol.msgWinLostExtra({ nMut: [12, 12, 12, 12], nDouble: [2, 0, 0, 0] });
}

/** Four players after such a hand. Gives its undo. */
export function endHand(result?: Partial<ResultData>): () => void {
  const undo = seatPlayers();
  noteResult(result);
  return undo;
}

/** The player has every bonus, and his partner that of a VIP. */
export function addBonuses(): void {
  table.hand.extraBonus = new GLProtocol.msgExtraBonus({
    nHeadBonus: [300, 0, 0, 0],
    nVipBonus: [600, 0, 210, 0],
    nRoleBonus: [120, 0, 0, 0],
  });
}
