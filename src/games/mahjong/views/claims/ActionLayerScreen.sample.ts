import { type Stage, sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { OWN, play, take } from '../../model/script.fixture';
import { ENUM_ACTION_POWER as POWER } from '../../model/tiles/Constants';
import { ENUM_MS_VALUE } from '../../model/tiles/tiles';
import { tile } from '../../model/tiles/tiles.fixture';
import { receive, seatAt, tableSample } from '../table.fixture';
import { MID_HAND, type TableStory } from '../tableStories.fixture';

const story: TableStory = {
  ...MID_HAND,
  tilesLeft: 60,
  seats: [{ ...MID_HAND.seats[0], hand: '1s 1233345m 678p 22z', melds: [] }, ...MID_HAND.seats.slice(1)],
};

function offerThreeOfCharacters(): void {
  const nPower = POWER.POWER_ID_CANCEL | POWER.POWER_ID_CHOW | POWER.POWER_ID_PUNG;
  receive(
    take(seatAt(3), ENUM_MS_VALUE.MV_BACK),
    play(seatAt(3), tile('3m')),
    new ML.msgPower({ nSeat: OWN, nPower }),
  );
}

export default sample('42092/actionLayer');

export const offer = tableSample({ story, show: offerThreeOfCharacters });

export const chowChoice = tableSample({
  story,
  show({ tap }: Stage) {
    offerThreeOfCharacters();
    return tap('btn_chi');
  },
});

export const floating = tableSample({ show: () => tell('actionLayer', 'piao', 2), wait: 400 });
