import {
  CanvasRenderer,
  Container,
  type Renderer as PixiCore,
  Rectangle,
  RendererType,
  WebGLRenderer,
} from 'pixi.js';
import { Picture, pictureDecoder } from '../assets/picture';
import type { Renderer } from '../loop';
import type { Node } from '../node';
import { visible, windowSize } from '../screen';
import { behindCurtains } from '../widgets/curtain';
import { Atlas } from './atlas';
import { NodeView, type Painting } from './nodeView';
import { Pictures } from './pictures';
import { closeSeams } from './sliceSeams';
import { Texts } from './texts';

export interface RendererOptions {
  canvas: HTMLCanvasElement;
  /** Draws by the page's 2D canvas, which is the faster way where there is no graphics card. */
  plain?: boolean;
}

async function openCore(canvas: HTMLCanvasElement, plain: boolean): Promise<PixiCore> {
  const core = (plain ? new CanvasRenderer() : new WebGLRenderer()) as unknown as PixiCore;
  await core.init({
    canvas,
    width: windowSize.width,
    height: windowSize.height,
    resolution: Math.min(globalThis.devicePixelRatio || 1, 3),
    autoDensity: true,
    antialias: false,
    // What we draw with is imported already; the library's other parts would cost another round trip.
    skipExtensionImports: true,
    background: '#0B3B36',
  });
  if (plain) closeSeams(core as unknown as CanvasRenderer);
  return core;
}

/** Where WebGL is missing or fails, the 2D canvas draws. */
async function openAnyCore(canvas: HTMLCanvasElement): Promise<PixiCore> {
  try {
    return await openCore(canvas, false);
  } catch (error) {
    console.warn('there is no WebGL', error);
    // A canvas stays with the first way of drawing that it was asked for.
    const fresh = canvas.cloneNode() as HTMLCanvasElement;
    canvas.replaceWith(fresh);
    return openCore(fresh, true);
  }
}

/** Draws the node tree with PixiJS. Only what changed since the last frame is touched. */
export class PixiRenderer implements Renderer {
  private stage = new Container();
  private view: NodeView | null = null;
  private covered: NodeView[] = [];
  private scale = 0;
  /** The screen has to be drawn even if no node has changed. */
  private isStale = false;
  /** The least time between two pictures, in ms. The frames go on meanwhile. */
  paintPause = 0;
  private paintedAt = Number.NEGATIVE_INFINITY;

  private constructor(
    readonly core: PixiCore,
    private painting: Painting,
    private atlas: Atlas,
  ) {}

  static async create({ canvas, plain = false }: RendererOptions): Promise<PixiRenderer> {
    const core = await (plain ? openCore(canvas, true) : openAnyCore(canvas));
    const density = Math.max(1, Math.ceil(visible.scale * core.resolution * 4) / 4);
    const atlas = new Atlas(density);
    const painting = { pictures: new Pictures(atlas), texts: new Texts(density) };
    pictureDecoder.decode = picture => painting.pictures.decode(picture);
    const renderer = new PixiRenderer(core, painting, atlas);
    renderer.canvas.addEventListener('webglcontextrestored', () => {
      // By itself the library forgets the textures of 16 units only, and a graphics card may have more.
      if (core instanceof WebGLRenderer) core.texture.resetState();
      renderer.isStale = true;
    });
    return renderer;
  }

  /** Not always the one that was given. */
  get canvas(): HTMLCanvasElement {
    return this.core.canvas as HTMLCanvasElement;
  }

  get isPlain(): boolean {
    return this.core.type === RendererType.CANVAS;
  }

  draw(root: Node | null, changed: Node[]): void {
    if ((this.view?.node ?? null) !== root) this.enter(root);
    const parents = new Set<NodeView>();
    for (const node of changed) {
      const view = node.view as NodeView | null;
      const { changes } = node;
      node.changes = 0;
      if (view) view.apply(changes);
      else if (node.parent?.view) parents.add(node.parent.view as NodeView);
    }
    for (const view of parents) if (view.node.view === view) view.arrange();
    this.fitWindow();
    // What is on the screen stays there by itself.
    if (!this.view || (!changed.length && !this.isStale)) return;
    const now = performance.now();
    this.isStale = now - this.paintedAt < this.paintPause;
    if (this.isStale) return;
    this.paintedAt = now;
    this.cover(behindCurtains(curtain => !!(curtain.view as NodeView | null)?.hasPicture));
    this.atlas.upload();
    this.core.render(this.stage);
  }

  snapshot(node: Node): Picture {
    const { anchorX, anchorY, height, width } = node;
    const view = node.view as NodeView | null;
    this.cover([]);
    const canvas = view
      ? (this.core.extract.canvas({
          target: view.object,
          frame: new Rectangle(-anchorX * width, -(1 - anchorY) * height, width, height),
          resolution: this.atlas.density,
        }) as HTMLCanvasElement)
      : document.createElement('canvas');
    const picture = new Picture(`snapshot ${node.name}`, width, height, { drawn: canvas });
    // Ready before the next frame.
    this.painting.pictures.decode(picture);
    return picture;
  }

  private cover(nodes: Node[]): void {
    const views = nodes.flatMap(node => (node.view as NodeView | null) ?? []);
    for (const view of this.covered) if (!views.includes(view)) view.cover(false);
    for (const view of views) view.cover(true);
    this.covered = views;
  }

  private enter(root: Node | null): void {
    this.isStale = true;
    this.view?.leave();
    this.stage.removeChildren();
    this.view = root && new NodeView(root, this.painting);
    if (this.view) this.stage.addChild(this.view.object);
  }

  private fitWindow(): void {
    const { width, height } = windowSize;
    const { screen } = this.core;
    if (screen.width !== width || screen.height !== height) this.core.resize(width, height);
    else if (this.scale === visible.scale) return;
    this.isStale = true;
    this.stage.scale.set((this.scale = visible.scale));
    this.stage.position.set(width / 2, height / 2);
  }
}
