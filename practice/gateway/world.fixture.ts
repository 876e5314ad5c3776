import { deriveAtOnce } from './login/deriveKey';
import { World, type WorldSetup } from './World';

/** A world whose chance repeats itself and whose lobby stays free of popups, unless the test wants otherwise. */
export function testWorld(setup: WorldSetup = {}): World {
  const world = new World({ seed: 1, ...setup, options: { popups: false, ...setup.options } });
  world.deriveKey = deriveAtOnce;
  world.failed = error => {
    throw error;
  };
  const { clock, store } = world;
  const after = clock.after.bind(clock);
  // Real timers mostly find that all state has been saved and forgotten.
  clock.after = (seconds, action) =>
    after(seconds, () => {
      store.save();
      store.forget();
      action();
    });
  return world;
}
