import type { GameMessage } from '#net/messages/Message';
import { perSeat } from '../../model/config/seats';
import { GLProtocol2 as GL, HU_ET } from '../../model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { step } from '../../model/script.fixture';
import { ENUM_GAME_STEP } from '../../model/tiles/Constants';
import { tile } from '../../model/tiles/tiles.fixture';
import { seatAt, shownHands } from '../table.fixture';
import { MID_HAND } from '../tableStories.fixture';

/** A view wins on its own draw, and the others pay. */
export const wonBy = (view: number, fans: number[]): GameMessage[] => [
  new ML.msgHu({ nSeat: seatAt(view) }),
  ...shownHands(MID_HAND),
  new ML.msgFanCnt({
    nSeat: seatAt(view),
    nCount: fans.length,
    Fans: fans.map(nFanID => ({ nFanID, nCount: 1 })),
  }),
  step(ENUM_GAME_STEP.GAME_STEP_WIN_LOST),
  new GL.msgResult({
    nWinLost: perSeat(seat => (seat === seatAt(view) ? 24_000 : -8000)),
    nHuDanFang: tile('9p'),
    nEndType: HU_ET.SELF,
  }),
  new ML.msgEndGame(),
];
