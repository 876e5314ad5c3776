import { Mask, type Node, part } from '#engine';
import { isWeChatMode } from '#framework/util/builds';
import { Backdrop } from '#kit';
import { Cover } from '#kit/cover';
import type { Prop } from '#lobby/base/props/index';
import { MovingWallpaper } from '#lobby/base/wallpaper/index';
import { smallPicture } from './kinds';

/** It begins with the small picture, since the large ones of a whole list are slow to make. */
export const BackgroundPage = ({ prop }: { prop: Prop }) => (
  <node name="page" with={[part(Mask)]}>
    <Backdrop picture={smallPicture(prop)} />
  </node>
);

/** Lays the real background over the small picture. The mini-game has no room for the large pictures. */
export function sharpen(page: Node, { pic, spine }: Prop): void {
  if (page.children.length > 1) return;
  if (spine) page.addChild((<MovingWallpaper with={[part(Cover)]} />).build());
  else if (!isWeChatMode()) page.addChild((<Backdrop picture={`hall:${pic}`} />).build());
}
