import { Container, Sprite as PixiSprite, Texture, WebGLRenderer } from 'pixi.js';
import {
  DataAsset,
  frame,
  frameAt,
  getScene,
  Node,
  openBundle,
  Prefab,
  type Puppet,
  resizeWindow,
  runScene,
  SceneAsset,
  Skeleton,
  Sprite,
  setRenderer,
  tween,
} from '#engine';
import { PixiRenderer } from '#engine/render/pixiRenderer';
import { openBuiltBundles } from '../src/builtBundles';
import { screens } from './screens';

/** A table as it is in play: 600 pictures on the screen among 3,000 nodes, most of them hidden, 80 of them moving. */
const QUADS = 600;
const NODES = 3000;
/** Only the script counts; filling a whole window without a graphics card would take far longer. */
const SCALE = 0.1;
const ROUNDS = 200;
const FRAMES = 40;
const ART = ['icon-coin', 'icon-star', 'icon-gift', 'icon-mail', 'icon-bag', 'icon-task'];

const figure = new DataAsset<Puppet>('skeleton', 'figure', 'figure', 'bench', {
  look: 'figure',
  art: 'resources:res/texture/kit/head-1',
  animations: { idle: { seconds: 2 } },
});

const place = (i: number) => ({ x: (i % 30) * 42 - 610, y: Math.floor(i / 30) * 34 - 320 });

function buildTable(): Node {
  const table = new Node('table');
  for (let s = 0; s < 20; s++) {
    const seat = new Node(`seat${s}`);
    table.addChild(seat);
    for (let i = 0; i < QUADS / 20; i++) {
      const quad = new Node('quad');
      const { x, y } = place(s * 30 + i);
      quad.setPosition(x, y);
      quad.addComponent(Sprite, { frame: frameAt(`resources:res/texture/kit/${ART[i % ART.length]}`) });
      quad.setSize(40, 40);
      seat.addChild(quad);
    }
  }
  const hidden = new Node('hidden');
  hidden.active = false;
  for (let i = 0; i < NODES - QUADS - 22; i++) {
    const node = new Node('idle');
    if (i % 2) node.addComponent(Sprite, { frame: frameAt('resources:res/texture/kit/icon-coin') });
    hidden.addChild(node);
  }
  table.addChild(hidden);
  return table;
}

interface Scene {
  frame(): void;
  gl: WebGLRenderingContext;
}

/**
 * Milliseconds of script for a frame of each scene; they take turns. Whatever else the machine does only adds to them,
 * so the fastest round counts.
 */
function race(scenes: Scene[]): number[] {
  const best = scenes.map(() => Infinity);
  for (let round = 0; round < ROUNDS; round++) {
    scenes.forEach(({ frame, gl }, i) => {
      const start = performance.now();
      for (let n = 0; n < FRAMES; n++) frame();
      best[i] = Math.min(best[i], (performance.now() - start) / FRAMES);
      // Else the next one would wait for the graphics card.
      gl.finish();
    });
  }
  return best;
}

/** Moves the quads of both scenes alike, so that only the way to the screen differs. */
function mover(quads: { x: number; y: number }[]): () => void {
  let t = 0;
  return () => {
    t += 0.016;
    for (let i = 0; i < quads.length; i++) quads[i].x += Math.sin(t + i) * 0.5;
  };
}

/** The table in our own engine: as it is in play, and with all its quads under way. */
async function ours(): Promise<Scene[]> {
  resizeWindow(1334 * SCALE, 750 * SCALE);
  const renderer = await PixiRenderer.create({
    canvas: document.querySelector('canvas') as HTMLCanvasElement,
  });
  setRenderer(renderer);
  await openBuiltBundles();
  await new Promise<void>(done =>
    openBundle('resources').then(b => b.loadDir('res/texture/kit', 'frame', null, () => done())),
  );
  runScene(new SceneAsset('bench', 'bench', 'main', new Prefab('node', { name: 'Canvas' }, [])));
  const table = buildTable();
  getScene()?.addChild(table);
  const quads = table.children.slice(0, 20).flatMap(s => s.children);
  for (const quad of quads.slice(0, 80)) {
    tween(quad).by(1, { y: 10, angle: 20 }).by(1, { y: -10, angle: -20 }).repeat().start();
  }
  for (let i = 0; i < 20; i++) {
    const actor = new Node('actor');
    actor.setPosition((i % 10) * 120 - 540, i < 10 ? 200 : -200);
    actor.addComponent(Skeleton, { data: figure }).setAnimation(0, 'idle', true);
    table.addChild(actor);
  }
  const { gl } = renderer.core as WebGLRenderer;
  const move = mover(quads);
  const inPlay = () => frame(0.016);
  const moving = () => {
    move();
    frame(0.016);
  };
  return [inPlay, moving].map(frame => ({ gl, frame }));
}

/** The same quads in the bare renderer. */
async function bare(): Promise<Scene> {
  const core = new WebGLRenderer();
  await core.init({ width: 1334 * SCALE, height: 750 * SCALE });
  const stage = new Container();
  stage.scale.set(SCALE);
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 96;
  const texture = Texture.from(canvas);
  const quads = Array.from({ length: QUADS }, (_, i) => {
    const quad = new PixiSprite(texture);
    quad.setSize(40, 40);
    const { x, y } = place(i);
    quad.position.set(x + 667, y + 375);
    return stage.addChild(quad);
  });
  const move = mover(quads);
  return {
    gl: core.gl,
    frame() {
      move();
      core.render(stage);
    },
  };
}

function drawsOf({ frame, gl }: Scene): number {
  let draws = 0;
  const draw = gl.drawElements.bind(gl);
  gl.drawElements = (...args) => {
    draws++;
    draw(...args);
  };
  frame();
  return draws;
}

const [inPlay, moving, plain] = [...(await ours()), await bare()];
const [table, allMoving, quads] = race([inPlay, moving, plain]);
const draws = drawsOf(inPlay);
setRenderer(null);
Object.assign(window, { result: { table, allMoving, bare: quads, draws, ...(await screens()) } });
