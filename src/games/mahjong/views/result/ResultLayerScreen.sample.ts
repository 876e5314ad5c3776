import { sample } from '#gallery/sample';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { BAO_TOU, KONG_BLOOM, SEVEN_PAIRS } from '../../model/rules/MahFan';
import { games, PRIVATE_RULE } from '../privateRoom/privateRoom.fixture';
import { receive, seatAt, shownHands, tableSample } from '../table.fixture';
import { MID_HAND } from '../tableStories.fixture';
import { byView, KONG_HAND, SEVEN_PAIRS_HAND, settled, win } from './results.fixture';

export default sample('42092/resultLayer');

export const won = tableSample({
  show() {
    receive(
      ...win(0, [SEVEN_PAIRS[2]], SEVEN_PAIRS_HAND),
      new GL.msgUsePayProp({
        nUseNoPayProp: byView([0, 4000, 0, 0]),
        nUseDoublePayProp: byView([24_000, 0, 0, 0]),
      }),
      new GL.msgExtraBonus({ nHeadBonus: byView([480, 0, 0, 0]), nVipBonus: byView([1200, 0, 0, 0]) }),
      ...settled([24_000, -4000, -4000, -16_000]),
    );
  },
  wait: 8000,
});

export const lostAtLast = tableSample({
  rule: PRIVATE_RULE,
  show: () =>
    receive(
      ...win(3, [KONG_BLOOM[0], BAO_TOU[0]], KONG_HAND),
      new GL.msgChengbao_Fchengbao({ cbnum: 1, ncbSeat: [seatAt(0)] }),
      ...settled([-24, 0, 0, 24], -1, games(8, 8)),
    ),
  wait: 4800,
});

export const drawn = tableSample({
  show: () => receive(...shownHands(MID_HAND), ...settled([0, 0, 0, 0])),
  wait: 2800,
});
