import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { play, take } from '../../model/script.fixture';
import { tile } from '../../model/tiles/tiles.fixture';
import { receive, seatAt, tableSample } from '../table.fixture';
import { DEALT } from '../tableStories.fixture';
import { wonBy } from './endings.fixture';

export default sample('42092/aniLayer', { show: () => tell('aniLayer', 'showStAni', 2, true), wait: 500 });

/** An effect lies over the table's texts. */
const intended = [/overlaps/];

const win = (view: number, fans: number[], wait = 900) =>
  tableSample({ show: () => receive(...wonBy(view, fans)), wait, intended });

export const ownPlain = win(0, [20]);
export const ownMiddling = win(0, [14, 1001]);
export const ownGrand = win(0, [35]);
export const rightGrand = win(1, [1013]);
export const topGrand = win(2, [56]);
export const leftSmall = win(3, [1004]);
export const scores = win(0, [20], 2200);

export const joker = tableSample({
  story: DEALT,
  rule: new GL.msgRoomRuleExx({ nJokerType: 1 }),
  show: () => tell('aniLayer', 'showJokerAni', true),
  wait: 900,
  intended,
});

export const discard = tableSample({
  show: () => receive(take(seatAt(1), tile('5z')), play(seatAt(1), tile('5z'))),
  wait: 250,
});
