import { moves, type NodeProps, type Puppet, Sprite } from '#engine';
import { Text } from '#kit';

const FOLDER = 'hall:res/texture/table/seat/';

export const AUTO_PLAY_ART = `${FOLDER}mark-auto`;
/** The player's link is lost. */
export const OFFLINE_ART = `${FOLDER}mark-offline`;
/** Made for a portrait 80 wide. */
export const TURN_RING_ART = `${FOLDER}turn-ring`;

export const turnRing: Puppet = {
  layers: [{ art: TURN_RING_ART, move: moves.wave('opacity', 0.7, 1, 1400) }],
  animations: { animation: { seconds: 1.4 } },
};

export const ReadyMark = (props: NodeProps) => (
  <Sprite name="ready" src={`${FOLDER}mark-ready`} active={false} {...props}>
    <Text style="jade" fontSize={26} text="准备" at={[20, 0]} />
  </Sprite>
);
