import { describe, expect, it } from 'vitest';
import { Events } from './events';

/** A bus whose listeners write their letter down. */
function recorded() {
  const bus = new Events();
  const heard: string[] = [];
  const says = (letter: string) => () => void heard.push(letter);
  const raise = () => {
    heard.length = 0;
    bus.trigger('e');
    return heard.join('');
  };
  return { bus, heard, says, raise };
}

describe('slots', () => {
  it.each<[string, (bus: Events, c: () => void) => unknown, string]>([
    ['bindLast takes slot 0', (bus, c) => bus.bindLast('e', c), 'CBD'],
    ['bindFirst leaves a name that has listeners', (bus, c) => bus.bindFirst('e', c), 'ABD'],
    [
      'bindLastByKey replaces the first of the owner',
      (bus, c) => bus.bindLastByKey('e', c, null, 'k'),
      'ACD',
    ],
    ['bindLastByKey takes a number for its text', (bus, c) => bus.bindLastByKey('e', c, null, 7), 'CBD'],
    ['bindLastByKey appends for a new owner', (bus, c) => bus.bindLastByKey('e', c), 'ABDC'],
    ['a missing callback changes nothing', bus => bus.bindLast('e', undefined), 'ABD'],
  ])('%s', (_, subscribe, order) => {
    const { bus, says, raise } = recorded();
    bus.on('e', says('A'), null, '7').on('e', says('B'), null, 'k').on('e', says('D'), null, 'k');
    subscribe(bus, says('C'));
    expect(raise()).toBe(order);
  });
});

describe('a dispatch', () => {
  it.each(['A', 'B', 'C'])('reaches everybody who was there when it began, though B removes %s', owner => {
    const { bus, heard, says, raise } = recorded();
    bus.on('e', says('A'), null, 'A');
    bus.on('e', () => heard.push('B') && bus.offKey(owner), null, 'B');
    bus.on('e', says('C'), null, 'C');
    expect(raise()).toBe('ABC');
    expect(raise()).toBe('ABC'.replace(owner, ''));
  });

  it('leaves newcomers for the next one, but delivers to whoever has replaced a waiting slot', () => {
    const { bus, heard, says, raise } = recorded();
    bus.once('e', () => {
      heard.push('A');
      bus.on('e', says('N'));
    });
    bus.on('e', says('B'), null, 'b');
    expect(raise()).toBe('AB');
    expect(raise()).toBe('BN');
    bus.bindLast('e', () => heard.push('L') && bus.bindLastByKey('e', says('R'), null, 'n'));
    bus.on('e', says('O'), null, 'n');
    expect(raise()).toBe('LNR');
  });

  it('calls a once-listener once, although a nested dispatch reaches it first', () => {
    const { bus, heard, says, raise } = recorded();
    const dropped = says('X');
    bus.once('e', () => heard.push('A') && bus.trigger('e'));
    bus.once('e', says('B')).once('e', dropped).off('e', dropped);
    expect(raise()).toBe('AB');
    expect(raise()).toBe('');
    expect(bus._events.size).toBe(0);
  });

  it('ends with a callback that fails, and tells the caller', () => {
    const { bus, heard, says, raise } = recorded();
    bus.on('e', () => {
      throw new Error('broken');
    });
    bus.on('e', says('B'));
    expect(raise).toThrow('broken');
    expect(heard).toEqual([]);
  });
});

it('removes what matches every criterion given', () => {
  const { bus, says, raise } = recorded();
  const [a, b] = [says('A'), says('B')];
  const [me, you] = [{}, {}];
  const fill = () => bus.off().on('e', a, me).on('e', a, you).on('e', b, me).on('f', a, me);
  fill().off('e', a, me);
  expect(raise()).toBe('AB');
  fill().off(null, null, me);
  expect(raise()).toBe('A');
  expect([...bus._events.keys()]).toEqual(['e']);
  fill().off('e');
  expect(raise()).toBe('');
});

it('runs callbacks on their context, else on the bus, and tells "all" what was raised', () => {
  const bus = new Events();
  const heard: unknown[] = [];
  const me = {};
  function hear(this: unknown, ...args: unknown[]) {
    heard.push([this === me ? 'me' : this === bus ? 'bus' : 'nobody', ...args]);
  }
  bus.on('a b', hear, me).on({ c: hear }).on('all', hear);
  bus.trigger('a c', 1);
  expect(heard).toEqual([
    ['me', 1],
    ['bus', 'a', 1],
    ['bus', 1],
    ['bus', 'c', 1],
  ]);
});

it('loses what is raised during a pause, and what is subscribed to a name that had listeners', () => {
  const { bus, says, raise } = recorded();
  bus.on('e', says('A')).pause();
  expect(raise()).toBe('');
  bus.on('e', says('B')).on('f', says('F')).pause().resume();
  expect(raise()).toBe('A');
  expect([...bus._events.keys()].sort()).toEqual(['e', 'f']);
});

it('listens to another bus under its own name, and stops', () => {
  const { bus, says, raise } = recorded();
  const ear = new Events();
  const hear = says('A');
  ear.listenTo(bus, 'e', hear, 'owner').listenToNew(bus, 'e', says('B'), 'owner');
  ear.listenTo(bus, 'e', says('C'), {}, 'other');
  expect(raise()).toBe('BC');
  ear.stopListening();
  expect(raise()).toBe('C');
  ear.listenOffKey(bus, 'other');
  expect(raise()).toBe('');
});
