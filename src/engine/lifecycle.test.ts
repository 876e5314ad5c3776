import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Component, component } from './component';
import { instantiate } from './instantiate';
import { Node } from './node';
import { canvas, pass, useHeadlessEngine } from './testing';

const calls: string[] = [];

@component('Witness')
class Witness extends Component {
  friend: Component | null = null;
  note = (what: string) => calls.push(`${this.node.name}.${what}`);
  override onLoad() {
    this.note('load');
  }
  override onEnable() {
    this.note('enable');
  }
  override start() {
    this.note('start');
  }
  override onDisable() {
    this.note('disable');
  }
  override onDestroy() {
    this.note('destroy');
  }
}

const make = (name: string, parent?: Node) => {
  const node = new Node(name);
  node.addComponent(Witness);
  parent?.addChild(node);
  return node;
};
const taken = () => calls.splice(0).join(' ');

describe('the life of a component', () => {
  useHeadlessEngine();
  beforeEach(() => void taken());

  it('loads a whole tree before it enables any of it, and starts it once before the next frame', async () => {
    const a = make('a');
    const b = make('b', a);
    expect(taken()).toBe('');
    canvas().addChild(a);
    expect(taken()).toBe('a.load b.load a.enable b.enable');
    await pass(50);
    expect(taken()).toBe('a.start b.start');
    b.active = false;
    a.active = false;
    b.active = true;
    expect(taken()).toBe('b.disable a.disable');
    a.active = true;
    await pass(50);
    expect(taken()).toBe('a.enable b.enable');
  });

  it('makes a destroyed tree invalid at once and ends it with the frame', async () => {
    const a = make('a', canvas());
    const b = make('b', a);
    taken();
    a.destroy();
    expect([a.isValid, b.isValid, b.getComponent(Witness)?.isValid]).toEqual([false, false, false]);
    expect(taken()).toBe('');
    await pass(20);
    expect(taken()).toBe('a.disable b.disable b.destroy a.destroy');
    expect(canvas().children).toEqual([]);
  });

  it('takes along what is hung under a node that is being destroyed', async () => {
    const a = make('a', canvas());
    const moved = make('moved', canvas());
    a.destroy();
    taken();
    const late = make('late', a);
    a.addChild(moved);
    expect([late.isValid, moved.isValid, taken()]).toEqual([false, false, 'moved.disable']);
    await pass(20);
    expect(taken()).toBe('a.disable moved.destroy a.destroy');
  });

  it('goes on when a handler of one component fails', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const a = make('a');
    make('b', a);
    (a.getComponent(Witness) as Witness).onLoad = () => {
      throw new Error('no data');
    };
    canvas().addChild(a);
    expect([taken(), error.mock.calls.length]).toEqual(['b.load a.enable b.enable', 1]);
  });

  it('is found by its class, one that it extends, or its exact name', () => {
    @component('Guard')
    class Guard extends Witness {}
    const a = make('a');
    const guard = a.addComponent('Guard') as Guard;
    expect([guard.name, a.getComponents(Witness).length]).toEqual(['a<Guard>', 2]);
    expect([a.getComponent('Guard'), a.getComponent('guard'), a.getComponent(Guard)]).toEqual([
      guard,
      null,
      guard,
    ]);
    expect(() => a.addComponent('Nobody')).toThrow('Nobody');
  });

  it('looks handlers up when they are due, so that they can be wrapped', () => {
    const a = new Node('a');
    const w = a.addComponent(Witness);
    const own = w.onEnable;
    w.onEnable = () => {
      calls.push('before');
      own.call(w);
    };
    canvas().addChild(a);
    expect(taken()).toBe('a.load before a.enable');
  });

  it('runs a function once however often it was scheduled, and only as long as its component lives', async () => {
    const w = make('a', canvas()).getComponent(Witness) as Witness;
    let ticks = 0;
    const tick = () => void ticks++;
    w.schedule(tick, 0.1);
    w.schedule(tick, 0.1);
    await pass(350);
    expect(ticks).toBe(3);
    w.destroy();
    await pass(300);
    expect(ticks).toBe(3);
  });

  it('copies a node with references that stay inside the copy', () => {
    const a = make('a');
    const b = make('b', a);
    const outside = make('c').getComponent(Witness);
    (a.getComponent(Witness) as Witness).friend = b.getComponent(Witness);
    (b.getComponent(Witness) as Witness).friend = outside;
    const copy = instantiate(a);
    const inner = copy.children[0].getComponent(Witness) as Witness;
    expect(copy.getComponent(Witness)?.friend).toBe(inner);
    expect(inner.friend).toBe(outside);
  });
});
