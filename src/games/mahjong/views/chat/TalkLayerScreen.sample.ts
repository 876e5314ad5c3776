import { List } from '#engine';
import { sample } from '#gallery/sample';
import { openLayer } from '#games/common/model/layers';
import { tell } from '../../model/bus';
import { tableSample } from '../table.fixture';
import { TalkLayer } from './TalkLayer';

export default sample('42092/talkLayer', { show: ({ tap }) => tap('常用') });

export const heldEmotion = tableSample({
  async show({ pass, tap, view }) {
    openLayer('talkLayer');
    await pass(300);
    await tap('表情');
    const { node } = view(TalkLayer).scrollView_Emoji;
    node.emit('hold', { target: node.getComponent(List)?.getItemByListId(4) });
  },
});

export const chatter = tableSample({
  show() {
    for (const [local, id] of [6, 4, 10].entries()) tell('talkBubble', 'setQiaopihua', local, id);
    tell('playerManager', 'setEmoji', 3, 429);
  },
});
