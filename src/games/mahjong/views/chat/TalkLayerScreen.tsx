import { TalkBoard } from '#games/common/views/chat/index';
import { TalkLayer } from './TalkLayer';

export default <TalkBoard component={TalkLayer} place={{ at: [650, 0] }} />;
