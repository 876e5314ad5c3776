import { TalkBoard } from '#games/common/views/chat/index';
import { TalkLayer } from './TalkLayer';

/** It ends above the own hand. */
export default <TalkBoard component={TalkLayer} height={584} place={{ at: [650, 72] }} />;
