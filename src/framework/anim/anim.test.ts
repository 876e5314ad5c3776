/*
 * Runs the same expectations against the three players behind `Anim`: a skeleton made from data,
 * and an armature or a clip player found on a ready node. Small factories build them, each
 * animation lasts one second, and `pass` moves time on, so elapsed seconds can be read as finished
 * rounds. The last group starts from a holder whose data arrive only when the test delivers them.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { DataAsset, Node } from '#engine';
import { Armature } from '#engine/animation/armature';
import { ClipPlayer } from '#engine/animation/clips';
import type { Puppet } from '#engine/animation/puppets';
import { Skeleton } from '#engine/animation/skeleton';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import type { SpineHolder } from '../bundles/spines';
import { Anim } from './anim';

/**
 * The order of the animations matters: `first` is what a play without a name falls back to.
 */
const puppet: Puppet = {
  look: 'glow',
  size: [200, 100],
  animations: { first: { seconds: 1, events: { hit: 50 } }, second: { seconds: 1 } },
};
const spine = () => new DataAsset('skeleton', 'hall/box', 'res/animation/box', 'hall', puppet);

describe('Anim', () => {
  useHeadlessEngine();
  afterEach(() => void vi.restoreAllMocks());

  const skeleton = () => new Anim(spine(), '', { parent: canvas(), pos: { x: 3, y: 4 } });
  const on = (type: typeof Armature | typeof ClipPlayer, settings: Record<string, unknown>) => {
    const node = new Node('player');
    node.addComponent(type as typeof Armature, settings);
    canvas().addChild(node);
    return new Anim(node);
  };
  const armature = () => on(Armature, { puppet });
  const clips = () =>
    on(ClipPlayer, { clips: { first: { seconds: 1, motions: [] }, second: { seconds: 1, motions: [] } } });

  it('puts skeletal data on a node of its own, or on the one that is given', () => {
    const { armNode, spine: player } = skeleton();
    expect([armNode?.name, armNode?.parent, armNode?.position]).toEqual(['box', canvas(), { x: 3, y: 4 }]);
    expect(player).toBeInstanceOf(Skeleton);
    const node = new Node();
    expect(new Anim(spine(), '', { node }).spine).toBe(node.getComponent(Skeleton));
  });

  // Three rounds give the counts 1 to 3, and the third drops the listener. With `times` 0 the
  // first round already satisfies `count >= times`, so `done` is called once more, four in all,
  // while the animation runs on.
  it('counts the rounds of a skeleton, then ends it', async () => {
    const anim = skeleton();
    const done = vi.fn();
    anim.play('second', 3, done);
    await pass(5000);
    expect(done.mock.calls).toEqual([
      [null, 1],
      [null, 2],
      [null, 3],
    ]);
    expect(anim.spine?.playing).toBeNull();
    anim.play(null, 0, done);
    expect(anim.spine?.playing?.name).toBe('first');
    await pass(5000);
    expect(done).toHaveBeenCalledTimes(4);
    expect(anim.spine?.playing).not.toBeNull();
  });

  // After 1.5 seconds one of the two rounds is over, and these players say nothing about it.
  it.each([
    ['armature', armature],
    ['clips', clips],
  ])('reports the end of an %s play once', async (_, make) => {
    const done = vi.fn();
    make().play('second', 2, done);
    await pass(1500);
    expect(done).not.toHaveBeenCalled();
    await pass(3000);
    expect(done).toHaveBeenCalledTimes(1);
  });

  // Only the second play reaches its end. The first is replaced before any time passes, and the
  // third is stopped at once.
  it.each([
    ['skeleton', skeleton],
    ['armature', armature],
    ['clips', clips],
  ])('%s: the next play or a stop drops the listener of the one before', async (_, make) => {
    const anim = make();
    const [first, second] = [vi.fn(), vi.fn()];
    anim.play('first', 1, first);
    anim.play('second', 1, second);
    await pass(1500);
    anim.play('first', 1, second);
    anim.stop();
    await pass(1500);
    expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  });

  it.each([
    ['skeleton', skeleton],
    ['armature', armature],
    ['clips', clips],
  ])('%s: plays a list in order, each animation as often as asked', async (_, make) => {
    const anim = make();
    const played: string[] = [];
    const play = anim.play;
    // `plays` starts every step through `this.play`, so a wrapper on the instance sees each start
    // and its second.
    anim.play = (...args) => {
      played.push(`${args[0]} ${Math.round(performance.now() / 1000)}`);
      play.apply(anim, args);
    };
    const start = Math.round(performance.now() / 1000);
    const done = vi.fn();
    // Two rounds of one second each: `second` starts after 2 seconds and ends after 4, between the
    // two checks.
    anim.plays(['first', 'second'], 2, done);
    await pass(3500);
    expect(played).toEqual([`first ${start}`, `second ${start + 2}`]);
    expect(done).not.toHaveBeenCalled();
    await pass(1000);
    expect(done).toHaveBeenCalledTimes(1);
    // An empty list plays the first animation for one round, so `done` still comes.
    anim.plays([], 0, done);
    await pass(1500);
    expect(done).toHaveBeenCalledTimes(2);
  });

  it('tells the named events of a skeleton', async () => {
    const anim = skeleton();
    const [hit, last] = [vi.fn(), vi.fn()];
    // No animation here has an event `other`; `last` is called because `hit` ends the list.
    anim.actionCallBackByKeys(['other', 'hit'], hit, last);
    anim.play('first', 1);
    await pass(1500);
    expect(hit.mock.calls.map(([name]) => name)).toContain('hit');
    expect(last).toHaveBeenCalledTimes(1);
  });

  it('fits a skeleton into a box', () => {
    const anim = skeleton();
    // The smaller ratio wins: 100/200 against 100/100 gives 0.5. The next call gives 50/200, which
    // shows that the size is measured without the scale already set.
    anim.setSize({ width: 100, height: 100 });
    expect(anim.armNode?.scale).toBe(0.5);
    anim.setSize(50);
    expect(anim.armNode?.scale).toBe(0.25);
    anim.setScale(2);
    expect([anim.armNode?.scaleX, anim.armNode?.scaleY]).toEqual([2, 2]);
  });

  describe('while the data are loading', () => {
    const pending = (parent = canvas()) => {
      // The constructor of `Anim` replaces this empty callback, so `arrive` has to look it up on
      // the holder when it is called.
      const holder: SpineHolder = { asyncCb() {} };
      return { anim: new Anim(holder, '', { parent }), arrive: () => holder.asyncCb(null, spine()), holder };
    };

    it('keeps the last play, size and activity for their arrival', () => {
      const log = vi.spyOn(console, 'log').mockImplementation(() => {});
      const { anim, arrive } = pending();
      anim.play('first');
      anim.play('second');
      anim.setSize(100);
      anim.setActive(true);
      anim.setActive(false);
      expect(log.mock.calls).toEqual([['无法播放动画'], ['无法播放动画']]);
      // One call of each kind is left to replay, the last: `second`, a scale of 100/200 and
      // inactive.
      arrive();
      expect(anim.spine?.playing?.name).toBe('second');
      expect([anim.armNode?.scale, anim.armNode?.active]).toEqual([0.5, false]);
    });

    // Three ways to end without a node: the waiting calls are gone, the parent is no longer valid,
    // or the callback brings an error and no data.
    it('shows nothing when it was removed, or its parent destroyed, in the meantime', () => {
      const removed = pending();
      removed.anim.removeSelf();
      removed.arrive();
      const parent = new Node();
      const orphan = pending(parent);
      parent.destroy();
      orphan.arrive();
      const failed = pending();
      failed.holder.asyncCb(new Error('gone'));
      expect([removed, orphan, failed].map(({ anim }) => anim.armNode)).toEqual([null, null, null]);
    });
  });
});
