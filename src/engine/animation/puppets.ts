import type { CueTimes } from './play';

/** What moves on the screen; `looks.tsx` draws each of them. */
export type LookName =
  'burst' | 'badge' | 'glow' | 'ring' | 'figure' | 'flyer' | 'sweep' | 'curtain' | 'flip' | 'banner';

export interface PuppetAnimation {
  seconds: number;
  /** Named events with the percentage of the way at which they come. */
  events?: CueTimes;
  /** Shows the look's idle motion also when it plays only once. */
  idles?: boolean;
}

/** Stands for a skeleton's file: how it looks, how long its animations last and when their events come. */
export interface Puppet {
  look: LookName;
  size?: [width: number, height: number];
  /** Address of the picture in the middle, or the name of one of the kit's. */
  art?: string;
  text?: string;
  /** The first one plays when no name is given. */
  animations?: Record<string, PuppetAnimation>;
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

let find: (bundle: string, path: string) => Puppet | null = () => null;

/** Tells how skeletons look that no bundle lists; answers nothing for a path that it does not know. */
export function setPuppets(puppets: typeof find): void {
  find = puppets;
}

export function puppetFor(bundle: string, path: string): Puppet {
  const puppet = find(bundle, path) ?? { look: 'glow', size: [200, 200] };
  return { animations: { animation: { seconds: 1 } }, ...puppet };
}
