import { later } from '../later';
import type { Done } from './bundle';
import { Picture } from './picture';

export const isWebAddress = (text: string): boolean => /^https?:\/\//i.test(text);

/** Loads a picture from a web address, which is also its id. Without a page it is one unit wide and high. */
export function loadRemotePicture(url: string, done: Done<Picture>): void {
  if (!isWebAddress(url)) later(() => done(new Error('a remote picture needs a web address')));
  else if (typeof Image === 'undefined') later(() => done(null, new Picture(url, 1, 1, { url })));
  else {
    const image = new Image();
    // Without this the renderer may not read the pixels.
    image.crossOrigin = 'anonymous';
    image.onload = () =>
      done(null, new Picture(url, image.naturalWidth, image.naturalHeight, { url, drawn: image }));
    image.onerror = () => done(new Error('the picture could not be loaded'));
    image.src = url;
  }
}
