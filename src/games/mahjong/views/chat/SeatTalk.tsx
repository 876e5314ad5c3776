import type { NodeProps } from '#engine';
import { Speech, type Tail } from '#games/common/views/chat/index';
import { TalkBubble } from './TalkBubble';

/**
 * By local seat. The side seats speak beside their heads, since buttons and plates lie above them; the left one's
 * bubble hangs below the row that the top one's takes.
 */
const BUBBLES: { tail: Tail; tip?: [number, number] }[] = [
  { tail: 'up', tip: [62, -14] },
  { tail: 'left' },
  { tail: 'right', tip: [-52, -30] },
  { tail: 'up' },
];

/** Lies on the middle of a seat's head; bind it as `TalkBubble`. */
export const SeatTalk = ({ local, ...props }: NodeProps & { local: number }) => (
  <node name={`talkBubble_${local}`} {...props} tags={{ playerEnum: local }} component={TalkBubble}>
    <Speech {...BUBBLES[local]} />
  </node>
);
