import { engineEvents } from '../engineEvents';
import { attachInput } from '../input/attach';
import { setRenderer, startLoop } from '../loop';
import { resizeWindow } from '../screen';
import { PixiRenderer } from './pixiRenderer';

/**
 * Starts drawing on a canvas that fills the page, and listens to it. For a machine without a graphics card, `?plain` in
 * the address asks for the 2D canvas, and `paints=4` for only so many pictures a second.
 */
export async function startRenderer(canvas: HTMLCanvasElement): Promise<PixiRenderer> {
  // The page's body may be turned.
  const { body } = document;
  const follow = () => resizeWindow(body.clientWidth, body.clientHeight);
  follow();
  // Some phones tell of a resize before the page has its new size.
  new ResizeObserver(follow).observe(body);
  document.addEventListener('visibilitychange', () => engineEvents.emit(document.hidden ? 'hide' : 'show'));
  const wishes = new URLSearchParams(location.search);
  const renderer = await PixiRenderer.create({ canvas, plain: wishes.has('plain') });
  const paints = Number(wishes.get('paints'));
  if (paints > 0) renderer.paintPause = 1000 / paints;
  setRenderer(renderer);
  attachInput(renderer.canvas);
  startLoop();
  return renderer;
}
