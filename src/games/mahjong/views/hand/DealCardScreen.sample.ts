import { sample } from '#gallery/sample';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { meld, OWN, play, take } from '../../model/script.fixture';
import { ENUM_CMF } from '../../model/tiles/MahComb';
import { tile, tiles } from '../../model/tiles/tiles.fixture';
import { receive, seatAt, tableSample } from '../table.fixture';
import { tapOwnTile } from './taps.fixture';

export default sample(['42092/dealCard', '42092/cardAniBaseLayer']);

export const raised = tableSample({ show: ({ node }) => tapOwnTile(node, tile('1m')) });

export const discarding = tableSample({ show: () => receive(play(OWN, tile('1m'))) });

export const luckyDraw = tableSample({
  async show({ pass }) {
    receive(play(OWN, tile('1m')));
    await pass(800);
    receive(take(OWN, tile('6m')));
  },
  wait: 450,
});

export const claimed = tableSample({
  async show({ pass }) {
    receive(play(OWN, tile('9p')));
    await pass(800);
    receive(meld(seatAt(2), ENUM_CMF.CMF_PUNG, OWN, tiles('999p'), tiles('9p')));
  },
  wait: 400,
});

export const banned = tableSample({
  show: () => receive(new ML.msgPlayLmts({ nSeat: OWN, nMahs: tiles('1s 6p') })),
});
