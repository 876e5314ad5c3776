import { Frame, type Picture, type Sprite } from '#engine';

/** The frames of remote pictures, by address. Each holds a reference on its picture. */
export const _remoteCache = new Map<string, Frame>();

/**
 * Which sprites hold a reference on which frame. Most sprites go with their dialog and never give it back, so the
 * references of those that are gone are taken back from time to time.
 */
const holders = new Map<Sprite, Frame>();

/** Frames and holders beyond which it is time to look for what has gone. */
const ROOM = 100;
let room = ROOM;

/** The one frame that all sprites with this picture share. */
export function getRemoteSpriteFrame(image: Picture): Frame;
export function getRemoteSpriteFrame(image?: Picture | null): Frame | undefined;
export function getRemoteSpriteFrame(image?: Picture | null): Frame | undefined {
  if (!image) return undefined;
  let frame = _remoteCache.get(image.id);
  if (!frame) _remoteCache.set(image.id, (frame = new Frame(image.addRef())));
  return frame;
}

export function showRemoteFrame(sprite: Sprite, frame: Frame): void {
  if (holders.get(sprite) !== frame) {
    letGo(sprite);
    holders.set(sprite, frame.addRef());
  }
  sprite.frame = frame;
  if (holders.size + _remoteCache.size > room) tidy();
}

/** Takes a remote picture off a sprite. With `destroy` the picture goes as well when no other sprite shows it. */
export function releaseRemoteSpriteFrame(sprite: Sprite | null | undefined, destroy = false): void {
  if (!sprite) return;
  letGo(sprite);
  const { frame } = sprite;
  if (!frame || !_remoteCache.has(frame.picture.id)) return;
  sprite.frame = null;
  if (destroy) releaseRemoteSpriteFrameByUUID([frame.picture.id]);
}

/** Destroys the pictures of these addresses that no sprite shows. */
export function releaseRemoteSpriteFrameByUUID(ids: string[]): void {
  forgetLostSprites();
  for (const id of ids) {
    const frame = _remoteCache.get(id);
    if (!frame || frame.refCount > 0) continue;
    _remoteCache.delete(id);
    frame.release();
    frame.picture.decRef();
  }
}

function letGo(sprite: Sprite): void {
  holders.get(sprite)?.decRef(false);
  holders.delete(sprite);
}

function forgetLostSprites(): void {
  for (const sprite of holders.keys()) if (!sprite.isValid) letGo(sprite);
}

function tidy(): void {
  forgetLostSprites();
  if (_remoteCache.size > ROOM) releaseRemoteSpriteFrameByUUID([..._remoteCache.keys()]);
  room = holders.size + _remoteCache.size + ROOM;
}
