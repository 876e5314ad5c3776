import { calls, Edges, type NodeProps, type Part, part } from '#engine';
import type { baseUI } from '#framework/views/baseUI';
import { AwardScenery, fill, Layer, Text, withTap } from '#kit';
import { moving } from '#lobby/base/offer/index';

/** Seconds for which the scenery is alone. */
const PAUSE = 0.4;

/** For the `with` of a reward's node, which has no scale of its own: it springs into view after the scenery. */
export const revealed = (): Part[] => moving('appear', PAUSE);

/** Rays and title over the dimmed screen. A tap anywhere calls `onBtnClose`. */
export const RewardPopup = ({ children, ...props }: NodeProps) => (
  <Layer dim={0.84} {...props}>
    <AwardScenery />
    <node {...withTap({ on: calls<baseUI>('onBtnClose') }, { name: 'closeArea', with: [fill] })} />
    {children}
    <Text
      style="light"
      fontSize={22}
      text="点击任意位置退出"
      with={[part(Edges, { bottom: 30, horizontalCenter: 0 })]}
    />
  </Layer>
);
