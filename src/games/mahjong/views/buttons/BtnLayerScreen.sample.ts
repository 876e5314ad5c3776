import { sample } from '#gallery/sample';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { tell } from '../../model/bus';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { numidAt, OWN } from '../../model/script.fixture';
import { games, PRIVATE_RULE } from '../privateRoom/privateRoom.fixture';
import { settled, startOffered } from '../result/results.fixture';
import { receive, shownHands, tableSample } from '../table.fixture';
import { MID_HAND } from '../tableStories.fixture';

export default sample('42092/btnLayer');

export const menu = tableSample({
  rule: PRIVATE_RULE,
  show({ tap }) {
    receive(games(2, 8));
    tell('btnLayer', 'testting', true, []);
    return tap('menuBtn');
  },
});

export const autoPlay = tableSample({ show: () => receive(new ML.msgTrust({ nSeat: OWN, nFlag: 1 })) });

export const inviting = tableSample({
  story: null,
  rule: PRIVATE_RULE,
  show: () => receive(games(0, 8), new FW.msgPlayerStart({ nNumberID: numidAt(OWN) })),
});

export const betweenHands = tableSample({
  show: () => receive(...shownHands(MID_HAND), ...settled([0, 0, 0, 0])),
  wait: 4500,
});

/** All that a private room offers after its last game. The first start button presses itself. */
export const finished = tableSample({
  story: null,
  rule: PRIVATE_RULE,
  show: () => receive(games(8, 8), startOffered(), startOffered()),
});
