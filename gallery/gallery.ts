import { Component, engineEvents, getScene, inspector, Node, startLoop, stopLoop } from '#engine';
import { startRenderer } from '#engine/render/boot';
import { ScreenUtil } from '../src/startup/first/screenUtil';
import { type Exhibit, exhibitsIn, openScreens, sampleFiles } from './catalogue';
import { layoutFaults } from './layoutFaults';
import { putUp, USUAL_WAIT } from './stage';

/*
 * Shows the screens with their samples: `/gallery/`, or `/gallery/?screen=awardBox` for those of a name, a file or a
 * folder. With `?driven` it shows nothing by itself and leaves that to `scripts/gallery.mjs`.
 */

/** Counts the time of the frames, which falls behind the clock on a slow machine. */
class Countdown extends Component {
  ms = 0;
  done = () => {};

  override update(dt: number): void {
    this.ms -= dt * 1000;
    if (this.ms > 0) return;
    this.node.destroy();
    this.done();
  }
}

function pass(ms: number): Promise<void> {
  const node = new Node('countdown');
  getScene()?.addChild(node);
  return new Promise(done => Object.assign(node.addComponent(Countdown), { ms, done, onDestroy: done }));
}

/** The exhibits in the files whose path holds a word, or else those whose title does. */
async function find(word: string): Promise<Exhibit[]> {
  const holds = (text: string) => text.toLowerCase().includes(word.toLowerCase());
  const files = sampleFiles.filter(holds);
  const read = (file: string) =>
    exhibitsIn(file, screens).catch(error => {
      console.error(`${file}: ${error}`);
      return [];
    });
  const all = (await Promise.all((files.length ? files : sampleFiles).map(read))).flat();
  return files.length ? all : all.filter(({ title }) => holds(title));
}

let exhibits: Exhibit[] = [];
let takeDown = () => {};

async function show(index: number): Promise<void> {
  takeDown();
  takeDown = () => {};
  startLoop();
  takeDown = await putUp(exhibits[index], pass);
}

const gallery = {
  show,

  async choose(words: string[]): Promise<{ title: string; wait: number }[]> {
    exhibits = (await Promise.all(words.map(find))).flat();
    return exhibits.map(({ title, sample }) => ({ title, wait: sample.wait ?? USUAL_WAIT }));
  },

  /** Runs on for so many ms, and stands still then. */
  async runFor(ms: number): Promise<void> {
    startLoop();
    await pass(ms);
    stopLoop();
  },

  faults: (index: number): string[] => layoutFaults(exhibits[index].sample.intended),
};

async function offerChoice(word: string): Promise<void> {
  const list = document.createElement('select');
  list.append(...(await gallery.choose([word])).map(({ title }) => new Option(title)));
  list.onchange = () => show(list.selectedIndex);
  document.querySelector('nav')?.append(list);
  await show(0);
}

const [screens] = await Promise.all([
  openScreens(console.error),
  startRenderer(document.querySelector('canvas') as HTMLCanvasElement),
]);
ScreenUtil.initScreenSizePad();
engineEvents.on('window-resize', () => ScreenUtil.initScreenSizePad());
Object.assign(window, { inspector, gallery });

const words = new URLSearchParams(location.search);
if (!words.has('driven')) await offerChoice(words.get('screen') ?? '');
