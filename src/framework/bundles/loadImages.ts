import { type Frame, later, type Picture, type Point, type Sprite } from '#engine';
import { isWebAddress, loadRemotePicture } from '#engine/assets/remote';
import { withoutQuery } from '../http/urls';
import { isWeChatMode } from '../util/builds';
import { defaultBundle } from './assetCache';
import { getSpriteFrameCloneAsync } from './frameOnDemand';
import {
  _remoteCache,
  getRemoteSpriteFrame,
  releaseRemoteSpriteFrame,
  showRemoteFrame,
} from './remoteFrames';

type Target = Sprite | null | undefined;
type Address = string | null | undefined;

/**
 * Shows a picture from the web, or one of a bundle, on a sprite as soon as it is there. `resize` gives the node the
 * picture's size. `single` loads only this picture of its folder. A web picture that can't be had changes nothing, and
 * is told to `failed` as long as nothing else has been asked for.
 */
export function loadRemoteImage(
  sprite: Target,
  url: Address,
  bundleName = defaultBundle,
  resize = false,
  scale?: Point | null,
  single = false,
  done?: (() => void) | null,
  failed?: () => void,
): boolean {
  if (!sprite || !url) return false;
  const turn = takeTurn(sprite);
  const settle = (frame?: Frame) => {
    if (resize && frame) sprite.node.setSize(frame.width, frame.height);
    if (scale) {
      sprite.node.scaleX = scale.x;
      sprite.node.scaleY = scale.y;
    }
    done?.();
  };
  if (isWebAddress(url)) {
    const address = isWeChatMode() ? url.replace(/^http:/i, 'https:') : url;
    console.log('loadRemoteImage url:', withoutQuery(address));
    fetchPicture(address, (error, picture) => {
      if (!picture) {
        console.error(`no picture at ${withoutQuery(address)}`, error);
        if (turn.isLast() && sprite.isValid) failed?.();
      } else if (turn.isLast() && turn.come()) {
        const frame = getRemoteSpriteFrame(picture);
        showRemoteFrame(sprite, frame);
        settle(frame);
      }
    });
  } else {
    const show = (frame?: Frame) => {
      if (!turn.come()) return;
      releaseRemoteSpriteFrame(sprite);
      sprite.frame = frame ?? null;
      settle(frame);
    };
    getSpriteFrameCloneAsync(url, bundleName, show, single);
  }
  return true;
}

/** Where the small copy of a background is, or of an animated one's icon; any other picture stays what it is. */
export const smallBgPath = (path: string): string =>
  path.replace(/publicDyna\/LobbyBg|public\/bgIcon/, 'public/SmallLobbyBg');

/** The small copy of a lobby background. It stands in until the large one, asked for right after it, is there. */
export const loadSmallBg = (
  sprite: Target,
  url: Address,
  bundleName?: string,
  resize?: boolean,
  scale?: Point | null,
  single?: boolean,
): boolean => {
  const small = url && smallBgPath(url);
  return loadRemoteImage(sprite, small, bundleName, resize, scale, single);
};

const turns = new WeakMap<Sprite, { asked: number; shown: number }>();

/** Keeps the order of the requests for one sprite: what arrives after a later request's picture is too late. */
function takeTurn(sprite: Sprite) {
  const order = turns.get(sprite) ?? { asked: 0, shown: 0 };
  turns.set(sprite, order);
  const mine = ++order.asked;
  return {
    isLast: () => order.asked === mine,
    come(): boolean {
      if (!sprite.isValid || order.shown > mine) return false;
      order.shown = mine;
      return true;
    },
  };
}

/** A picture that is still cached is there on the next turn, and stays for as long as that takes. */
function fetchPicture(url: string, done: (error: Error | null, picture?: Picture) => void): void {
  const known = _remoteCache.get(url)?.picture.addRef();
  if (!known) loadRemotePicture(url, done);
  else
    later(() => {
      done(null, known);
      known.decRef();
    });
}
