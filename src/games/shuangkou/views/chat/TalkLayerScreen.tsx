import { Edges, part } from '#engine';
import { TalkBoard } from '#games/common/views/chat/index';
import { TalkLayer } from './TalkLayer';

const atTheRightEdge = part(Edges, { right: 24, verticalCenter: 0, keepSafe: true });

export default <TalkBoard component={TalkLayer} place={{ with: [atTheRightEdge] }} />;
