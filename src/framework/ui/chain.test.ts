import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Chain } from './chain';
import { Chains } from './chains';

const turn = () => new Promise(done => setTimeout(done));

describe('a chain of steps', () => {
  let chain: Chain<string>;
  let ran: string[];
  const step = (name: string) => chain.add(() => void ran.push(name));
  /** A step that waits until it is told to end. */
  const waiting = (name: string) => {
    let end!: (record?: string) => void;
    let fail!: (error: Error) => void;
    chain.add(() => {
      ran.push(name);
      return new Promise<string | undefined>((resolve, reject) => {
        end = resolve;
        fail = reject;
      });
    });
    return { end: (record?: string) => end(record), fail: () => fail(new Error(name)) };
  };

  beforeEach(() => {
    chain = new Chain();
    ran = [];
  });

  it('runs its first step at once and the others before any timer', async () => {
    step('a');
    step('b');
    expect(ran).toEqual(['a']);
    setTimeout(() => ran.push('timer'));
    await Promise.resolve();
    step('c');
    expect(ran).toEqual(['a', 'b']);
    await turn();
    expect(ran).toEqual(['a', 'b', 'c', 'timer']);
  });

  it('hands records on, and the same one when a step makes none', async () => {
    const seen: unknown[] = [];
    for (const result of ['one', undefined, Promise.resolve(null), undefined]) {
      chain.add(record => {
        seen.push(record);
        return result;
      });
    }
    await turn();
    expect(seen).toEqual([null, 'one', 'one', null]);
  });

  it('puts what is added while a step waits before what was added earlier', async () => {
    step('first');
    const load = waiting('load');
    step('old 1');
    const old = waiting('old 2');
    step('old 3');
    await turn();
    const inner = waiting('new 1');
    step('new 2');
    step('new 3');
    load.end();
    await turn();
    // The newer steps wait in their turn, so the earlier ones go on meanwhile.
    expect(ran).toEqual(['first', 'load', 'new 1', 'old 1', 'old 2']);
    inner.end();
    await turn();
    old.end();
    await turn();
    expect(ran.slice(5)).toEqual(['new 2', 'new 3', 'old 3']);
  });

  it.each([true, false])('skips all behind a failure and starts afresh (late failure: %s)', async late => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const skipped: string[] = [];
    step('first');
    const load = waiting('load');
    chain.add(
      () => void ran.push('old'),
      () => skipped.push('old'),
    );
    await turn();
    chain.add(() => {
      if (late) return Promise.reject(new Error('broken'));
      throw new Error('broken');
    });
    for (const name of ['a', 'b'])
      chain.add(
        () => void ran.push(name),
        () => skipped.push(name),
      );
    load.end();
    await turn();
    expect(warn).toHaveBeenCalledOnce();
    expect(chain.idle).toBe(true);
    // A step that waits does not hold the earlier expression back, so a late failure finds it done.
    expect(ran).toEqual(late ? ['first', 'load', 'old'] : ['first', 'load']);
    expect(skipped.sort()).toEqual(late ? ['a', 'b'] : ['a', 'b', 'old']);
    step('next');
    expect(ran.at(-1)).toBe('next');
    warn.mockRestore();
  });
});

it('forgets idle chains that have no name, and finds all others again', async () => {
  const chains = new Chains<string>();
  const ran: string[] = [];
  const add = (name: string) => chains.add(() => void ran.push(name));
  chains.use('named');
  add('first');
  chains.use();
  const busy = chains.id;
  let end = () => {};
  chains.add(() => new Promise<undefined>(done => (end = () => done(undefined))));
  for (let i = 0; i < 50; i++) {
    chains.use();
    chains.add(() => {});
  }
  expect([...chains.chains.keys()]).toEqual(['def', 'named', busy, chains.id]);
  chains.use(busy);
  add('behind');
  chains.use('named');
  add('later');
  expect(ran).toEqual(['first']);
  end();
  await turn();
  expect(ran).toEqual(['first', 'later', 'behind']);
});
