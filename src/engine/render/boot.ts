import { engineEvents } from '../engineEvents';
import { attachInput } from '../input/attach';
import { setRenderer, startLoop } from '../loop';
import { resizeWindow } from '../screen';
import { PixiRenderer } from './pixiRenderer';

/** Starts drawing on a canvas that fills the page, and listens to it. `?plain` in the address asks for the 2D canvas. */
export async function startRenderer(canvas: HTMLCanvasElement): Promise<PixiRenderer> {
  // The page's body may be turned.
  const { body } = document;
  const follow = () => resizeWindow(body.clientWidth, body.clientHeight);
  follow();
  addEventListener('resize', follow);
  document.addEventListener('visibilitychange', () => engineEvents.emit(document.hidden ? 'hide' : 'show'));
  const plain = new URLSearchParams(location.search).has('plain');
  const renderer = await PixiRenderer.create({ canvas, plain });
  setRenderer(renderer);
  attachInput(canvas);
  startLoop();
  return renderer;
}
