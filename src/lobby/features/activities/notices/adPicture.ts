import type { Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { releaseRemoteSpriteFrame } from '#framework/bundles/remoteFrames';

/** What a phone in landscape has room for. */
const ROOM = { width: 1120, height: 620 };

/** Shows a picture from the web in its own size, or smaller where there is no room for it. */
export function showAdPicture(sprite: Sprite, url: string, failed: () => void): void {
  const fit = () => {
    const { node } = sprite;
    const scale = Math.min(1, ROOM.width / node.width, ROOM.height / node.height);
    node.setSize(node.width * scale, node.height * scale);
  };
  releaseRemoteSpriteFrame(sprite);
  loadRemoteImage(sprite, url, 'hall', true, null, false, fit, failed);
}
