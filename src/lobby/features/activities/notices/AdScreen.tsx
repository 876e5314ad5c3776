import { ClipPlayer, calls, Edges, type NodeProps, part, Sprite } from '#engine';
import { CloseButton, Layer, Spinner, withTap } from '#kit';
import type { ActivityLayer } from './activityLayer';
import type { PopUpLayer } from './popUpLayer';
import type { SubGameNoticeLayer } from './subGameNoticeLayer';

type Props = Pick<NodeProps, 'name' | 'component'>;

/** A picture from the web that can be tapped; the button to close it keeps to its corner. */
export const AdScreen = (props: Props) => (
  <Layer dim={0.7} {...props}>
    <node name="AniNode" with={[part(ClipPlayer, { defaultClip: 'open', playOnLoad: true })]}>
      <Spinner />
      <Sprite
        name="pic"
        {...withTap(
          { on: calls<ActivityLayer | PopUpLayer | SubGameNoticeLayer>('onBtnPic') },
          { size: [900, 520] },
        )}
      >
        <CloseButton with={[part(Edges, { right: -22, top: -22 })]} />
      </Sprite>
    </node>
  </Layer>
);
