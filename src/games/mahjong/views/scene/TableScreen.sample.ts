import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { OWN, step } from '../../model/script.fixture';
import { table } from '../../model/table/table';
import { ENUM_GAME_STEP } from '../../model/tiles/Constants';
import { tile } from '../../model/tiles/tiles.fixture';
import { panData, receive, shownHands, tableSample, tileMessages } from '../table.fixture';
import { CROWDED, DEALT, MID_HAND, type TableStory } from '../tableStories.fixture';

export default tableSample();

export const deal = tableSample({
  story: null,
  async show({ pass }) {
    receive(new ML.msgStartGame(), panData(0), new ML.msgWallMah({ nWallCnt: 136 }));
    await pass(2000);
    receive(step(ENUM_GAME_STEP.GAME_STEP_TAKE_FIRST), ...tileMessages(DEALT));
  },
});

export const crowded = tableSample({ story: CROWDED });

const laidDown = (story: TableStory, winning: string) =>
  tableSample({
    story,
    show() {
      receive(new ML.msgHu({ nSeat: OWN }), ...shownHands(story));
      table.outcome.result = new GL.msgResult({ nHuDanFang: tile(winning) });
      tell('dealCard', 'endGame');
    },
  });

export const laidDownEarly = laidDown(DEALT, '4p');
export const laidDownLate = laidDown(MID_HAND, '9p');

export const withoutPicture = sample(['42092/gameCenter', '42092/mahHu']);
