import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { ALL_SEATS, OWN_LOCAL_SEAT } from '../../model/config/seats';
import { tableSample } from '../table.fixture';

export default sample('42092/playerLayer');

export const everyMark = tableSample({
  story: null,
  show() {
    for (const each of ALL_SEATS) {
      tell('playerManager', 'playerStart', each, true);
      tell('playerManager', 'playerTrust', each, true);
      tell('playerManager', 'showPlayerBanker', each, each);
    }
    tell('playerManager', 'clock', 3, 10);
    tell('playerManager', 'updateSelfSR', -20_000);
    tell('playerManager', 'setPayProp', OWN_LOCAL_SEAT, { nNoPayProp: 1, nDoublePayProp: 1 });
  },
});

export const talking = tableSample({
  show() {
    tell('playerManager', 'setEmoji', 2, 3);
    for (const local of [0, 1, 3]) tell('talkBubble', 'setQiaopihua', local, local + 2);
  },
  wait: 600,
  intended: [/overlaps/],
});
