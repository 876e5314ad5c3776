import type { Component, Node } from '#engine';

/** What a sample has to work with once its screen is up. */
export interface Stage {
  /** The screen's node, or the "Canvas" of a scene. */
  node: Node;
  /** The view of this class, wherever in the scene it is. */
  view<C extends Component>(type: abstract new () => C): C;
  /** Lets so many ms pass, in which layers open and things move. */
  pass(ms: number): Promise<void>;
  /** Taps the button that has this name or caption. */
  tap(nameOrText: string): Promise<void>;
}

/** A screen as it is in play, for the gallery and for the test that lays out every screen. */
export interface Sample {
  /** A UI's or scene's name, for all bundles that have one of that name, or "bundle/name". */
  screens: string[];
  /** Sets up the models before the screen is built. A function that it returns is called when the screen has gone. */
  before?(): unknown;
  /** Fills the screen, and opens whatever else is to be seen with it. */
  show?(stage: Stage): unknown;
  /** The ms from then until it is looked at; 1500 unless given. */
  wait?: number;
  /** Findings that are meant to be so. */
  intended?: RegExp[];
}

/** Whatever a `*.sample.ts` exports is a sample; the export's name tells it from the others of its screen. */
export const sample = (screens: string | string[], setting: Omit<Sample, 'screens'> = {}): Sample => ({
  screens: [screens].flat(),
  ...setting,
});
