import { type AddressRow, ByAddress } from '../assets/byAddress';
import type { Layer } from './layers';
import type { CueTimes } from './play';

/** The ready-made looks; `looks.tsx` draws each of them. */
export type LookName =
  'burst' | 'badge' | 'glow' | 'ring' | 'figure' | 'flyer' | 'sweep' | 'curtain' | 'flip' | 'banner';

/** What is seen: layers, or else a ready-made look ("glow" unless named) around a picture or text. */
export interface Appearance {
  /** Back to front. */
  layers?: Layer[];
  look?: LookName;
  /** Address of the picture in the look's middle, or the name of one of the kit's. */
  art?: string;
  text?: string;
}

/** What an animation says about its appearance takes the place of what its puppet says. */
export interface PuppetAnimation extends Appearance {
  seconds: number;
  /** Named events with the percentage of the way at which they come. */
  events?: CueTimes;
  /** Shows the look's idle motion also when it plays only once. */
  idles?: boolean;
}

/** Stands for a skeleton's file: how it looks, how long its animations last and when their events come. */
export interface Puppet extends Appearance {
  size?: [width: number, height: number];
  /** What goes in front of the names of its layers' pictures, "bundle:folder/"; the kit's folder unless given. */
  folder?: string;
  /** The first one plays when no name is given. */
  animations?: Record<string, PuppetAnimation>;
}

export function appearanceOf(puppet: Puppet, animation: string): Appearance {
  const own = puppet.animations?.[animation];
  const { look = puppet.look, art = puppet.art, text = puppet.text } = own ?? {};
  const layers = own?.layers ?? (own?.look ? undefined : puppet.layers);
  return layers ? { layers } : { look, art, text };
}

/** When the usual events come that a record does not mention, so that the parts of a screen appear one after another. */
const usualEvents: CueTimes = {
  add_01: 10,
  add_02: 20,
  add_03: 30,
  add_04: 40,
  add_05: 50,
  add_06: 60,
  add_07: 70,
  add_08: 80,
  add_09: 90,
  add_img0: 20,
  add_img1: 40,
  add_img2: 60,
  add_img3: 80,
  add_img_e1: 20,
  add_img_s1: 30,
  add_img_s2: 70,
  add_img_e2: 80,
  end: 100,
};

/**
 * The events of one animation: those that its record lists, and of those that somebody waits for all that the record
 * mentions nowhere.
 */
export function eventsOf(puppet: Puppet | null, animation: string, awaited: string[]): CueTimes {
  const animations = puppet?.animations ?? {};
  const events = { ...animations[animation]?.events };
  for (const name of awaited) {
    if (!Object.values(animations).some(a => a.events && name in a.events))
      events[name] = usualEvents[name] ?? 60;
  }
  return events;
}

const declared = new ByAddress<Puppet>();

/** Tells how the skeletons at some addresses look, before they are first loaded. What others have told stays. */
export function setPuppets(rows: AddressRow<Puppet>[]): void {
  declared.add(rows);
}

export function puppetFor(bundle: string, path: string): Puppet {
  const puppet = declared.find(bundle, path) ?? { look: 'glow', size: [200, 200] };
  return { animations: { animation: { seconds: 1 } }, ...puppet };
}
