/*
 * Switches scenes on a headless engine and checks what happens in which order. Guest components
 * and event listeners write into one shared list, and every entry carries the scene that was
 * running at that moment. The tests let time pass after a switch, because loading answers later
 * than the call that asks for it.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Component, component } from './component';
import { addPersistentRoot, getScene, loadScene, removePersistentRoot } from './director';
import { engineEvents } from './engineEvents';
import { Node } from './node';
import { Prefab } from './prefab';
import { pass, testBundle, useHeadlessEngine } from './testing';

const heard: string[] = [];
const note = (what: string) => heard.push(`${what} in ${getScene()?.name}`);
/**
 * Empties the list as it hands it out, so that an expectation sees only what came since the last
 * call.
 */
const taken = () => heard.splice(0);

@component('Guest')
class Guest extends Component {
  override onLoad() {
    note(`${this.node.name} loads`);
  }
  override onDestroy() {
    note(`${this.node.name} ends`);
  }
}

const scene = (name: string) =>
  new Prefab('node', { name: 'Canvas' }, [new Prefab(Guest as never, { name: `guest of ${name}` }, [])]);

describe('a scene switch', () => {
  useHeadlessEngine();
  const steps = ['before-scene-loading', 'before-scene-launch', 'after-scene-launch'];
  afterEach(() => {
    // The list doubles as the listeners' context, so this drops the ones added here and no others.
    for (const step of steps) engineEvents.off(step, undefined, heard);
  });

  function listScenes() {
    const entry = (name: string) => ({ path: `scene/${name}`, kind: 'scene' as const, content: scene(name) });
    testBundle('hall', [entry('hall'), entry('table')]);
    for (const step of steps) {
      // The loading step sends a name, the launch steps send the scene itself; a string has no
      // `name`, so it falls through to `to`.
      engineEvents.on(step, (to: string | Node) => note(`${step} ${(to as Node).name ?? to}`), heard);
    }
  }

  it('ends the old scene before the new one loads, and tells of each step in its order', async () => {
    listScenes();
    loadScene('hall');
    await pass(10);
    taken();
    const isKnown = loadScene(
      'db://assets/hall/scene/table.scene',
      (_, scene) => note(`launched ${scene?.name}`),
      () => note('before launch'),
    );
    // Only this event fires before `loadScene` returns.
    expect([isKnown, taken()]).toEqual([true, ['before-scene-loading table in hall']]);
    await pass(10);
    // The stamp stays "hall" through `before-scene-launch`, since `runScene` changes the current
    // scene only after it.
    expect(taken()).toEqual([
      'guest of hall ends in hall',
      'before launch in hall',
      'before-scene-launch table in hall',
      'guest of table loads in table',
      'after-scene-launch table in table',
      'launched table in table',
    ]);
  });

  it('ends at the scene that was wanted last, whichever comes first', async () => {
    listScenes();
    const content = new Promise<Prefab>(come => setTimeout(come, 1000, scene('late')));
    testBundle('slow', [{ path: 'scene/late', kind: 'scene', fetch: () => content }]);
    const launched = vi.fn();
    loadScene('late', launched);
    // Raises the count of switches, so that the late scene finds itself outdated on arrival and
    // its callback stays silent.
    loadScene('hall');
    await pass(2000);
    expect([getScene()?.name, launched.mock.calls.length]).toEqual(['hall', 0]);
  });

  it('takes persistent nodes along, and only those', async () => {
    listScenes();
    const [bus, waiting] = [new Node('bus'), new Node('waiting')];
    for (const node of [bus, waiting]) {
      node.addComponent(Guest);
      addPersistentRoot(node);
    }
    // The node stays a child of the running scene and therefore ends with it.
    removePersistentRoot(waiting);
    taken();
    loadScene('hall');
    await pass(10);
    expect([bus.parent?.name, bus.activeInHierarchy, waiting.isValid]).toEqual(['hall', true, false]);
    expect(taken()).not.toContain('bus ends in test');
    // The set of persistent nodes outlives the test; left in it, the bus would move into later
    // scenes.
    removePersistentRoot(bus);
  });

  it('leaves the running scene alone when nobody lists the new one', async () => {
    const errors: unknown[] = [];
    expect(loadScene('nowhere', error => errors.push(error))).toBe(false);
    // Still empty, because the error comes by a timer.
    expect(errors).toEqual([]);
    await pass(10);
    expect([errors.length, getScene()?.name]).toEqual([1, 'test']);
  });
});
