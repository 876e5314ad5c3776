import { World, type WorldSetup } from './World';

/** A world whose chance repeats itself and whose lobby stays free of popups, unless the test wants otherwise. */
export function testWorld(setup: WorldSetup = {}): World {
  const world = new World({ seed: 1, ...setup, options: { popups: false, ...setup.options } });
  world.passwordCost = 2;
  world.failed = error => {
    throw error;
  };
  return world;
}
