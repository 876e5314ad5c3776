import { World, type WorldSetup } from './World';

/** A world whose chance repeats itself and whose lobby stays free of popups, unless the test wants otherwise. */
export const testWorld = (setup: WorldSetup = {}): World =>
  new World({ seed: 1, ...setup, options: { popups: false, ...setup.options } });
