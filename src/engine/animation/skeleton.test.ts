/*
 * Plays puppet records on skeletons and armatures in a headless engine and checks what their
 * listeners hear and what is built below their nodes. A typical test puts a player on the canvas,
 * starts an animation, lets milliseconds go by with `pass` and compares the list that the
 * listeners have filled. Waits end somewhat before or after a round does, so that a frame more or
 * less changes nothing.
 */
import { describe, expect, it } from 'vitest';
import { instantiate } from '../instantiate';
import { Node } from '../node';
import { canvas, pass, testBundle, useHeadlessEngine } from '../testing';
import { Armature } from './armature';
import { type Puppet, setPuppets } from './puppets';
import { Skeleton, type SkeletonData } from './skeleton';

/**
 * 25 % of two seconds puts `open` at 0.5 s, and `shut` comes with the end of the round at 2 s.
 */
const box: Puppet = {
  look: 'badge',
  size: [200, 100],
  animations: { animation1: { seconds: 2, events: { open: 25, shut: 100 } }, animation2: { seconds: 1 } },
};

function skeleton(puppet: Puppet | null = box): Skeleton {
  const node = new Node('Sprite_bg');
  canvas().addChild(node);
  return node.addComponent(Skeleton, { puppet });
}

describe('a skeleton', () => {
  useHeadlessEngine();

  it('reports every round of an animation that plays a number of times', async () => {
    const s = skeleton();
    const rounds: number[] = [];
    s.setCompleteListener(entry => rounds.push(entry.rounds));
    s.setAnimation(0, 'animation2', 3);
    await pass(2100);
    expect(rounds).toEqual([1, 2]);
    await pass(2000);
    // The third round ends at 3 s and the player lets go of its entry with it, so the rest of the
    // wait adds no fourth.
    expect([rounds, s.playing]).toEqual([[1, 2, 3], null]);
  });

  // `add_img` is not among the usual events and gets 60 %. `Anything` is not in the record and
  // lasts one second. `open` is mentioned by `animation1`, so waiting for it during `animation2`
  // brings nothing.
  it.each([
    ['listed events at their time', 'animation1', ['open', 'shut'], ['open 0.5', 'shut 2']],
    ['an event that no record lists at 60 %', 'animation2', ['add_img'], ['add_img 0.6']],
    [
      'the usual events one after another',
      'Anything',
      ['end', 'add_01', 'add_02'],
      ['add_01 0.1', 'add_02 0.2', 'end 1'],
    ],
    ['no event that belongs to another animation', 'animation2', ['open'], []],
  ])('raises %s', async (_, animation, awaited, expected) => {
    const s = skeleton();
    const heard: string[] = [];
    s.setAnimation(0, animation);
    const start = performance.now();
    // Set after the start, so the running animation has to get new cues for the awaited names.
    s.setEventListener((_, { name }) => {
      // Cuts to tenths of a second after adding 5 ms, so that 497 ms still counts as 0.5.
      heard.push(`${name} ${Math.floor((performance.now() - start + 5) / 100) / 10}`);
    }, awaited);
    await pass(2500);
    expect(heard).toEqual(expected);
  });

  it('is heard by the latest listener alone', async () => {
    const s = skeleton();
    const heard: string[] = [];
    for (const listener of ['first', 'second']) {
      s.setCompleteListener(() => heard.push(`${listener} complete`));
      s.setEventListener((_, { name }) => heard.push(`${listener} ${name}`));
    }
    s.setAnimation(0, 'animation1');
    await pass(2100);
    // Cues that are due are raised before the round is counted, which puts `shut` ahead of the
    // completion.
    expect(heard).toEqual(['second open', 'second shut', 'second complete']);
  });

  it('can change the animation from within a listener, which then hears nothing more of the old one', async () => {
    const s = skeleton();
    const heard: string[] = [];
    s.setEventListener((entry, { name }) => {
      heard.push(`${entry.name} ${name}`);
      // Marks the old entry as over in the middle of its advance, which keeps back its `shut` and
      // its completion.
      s.setAnimation(0, 'animation2');
    });
    s.setCompleteListener(entry => heard.push(`${entry.name} complete`));
    s.setAnimation(0, 'animation1');
    await pass(4000);
    expect(heard).toEqual(['animation1 open', 'animation2 complete']);
  });

  it('follows its time scale and stands still while it is paused', async () => {
    const s = skeleton();
    let done = false;
    s.setCompleteListener(() => (done = true));
    s.timeScale = 4;
    s.setAnimation(0, 'animation1');
    // At four times the speed this is 1.2 of the 2 seconds; the last 300 ms bring it to 2.4.
    await pass(300);
    s.paused = true;
    await pass(3000);
    expect(done).toBe(false);
    s.paused = false;
    await pass(300);
    expect(done).toBe(true);
  });

  it('builds its look when it is first shown, below the other children, and anew for other data', async () => {
    const s = skeleton();
    s.node.addChild(new Node('red point'));
    s.node.active = false;
    s.setAnimation(0, 'animation1', true);
    await pass(100);
    expect(s.node.children.map(c => c.name)).toEqual(['red point']);
    s.node.active = true;
    await pass(100);
    expect(s.node.children.map(c => c.name)).toEqual(['look', 'red point']);
    expect([s.node.width, s.node.height]).toEqual([200, 100]);
    const [old] = s.node.children;
    s.puppet = { look: 'ring', size: [50, 50] };
    // Other data have ended the animation and destroyed the old look; the new one is built only
    // once something plays again.
    s.setAnimation(0, 'animation');
    await pass(100);
    expect([old.isValid, s.node.children.length, s.node.width]).toEqual([false, 2, 50]);
  });

  it('has one look in a copy, too', async () => {
    const s = skeleton();
    s.setAnimation(0, 'animation2', true);
    await pass(100);
    const copy = instantiate(s.node);
    canvas().addChild(copy);
    copy.getComponent(Skeleton)?.setAnimation(0, 'animation1');
    await pass(100);
    // Both animations look the same, so the copied body is used again. Had the copy lost its hold
    // on that body, a second look would stand here.
    expect(copy.children.map(c => c.name)).toEqual(['look']);
    expect(copy.children[0]).not.toBe(s.node.children[0]);
  });

  it('finds data for every path: that of a bundle, else what is known of the path, else any', async () => {
    const own: Puppet = { look: 'banner', animations: {} };
    const hall = testBundle('hall', [{ path: 'res/animation/own', kind: 'skeleton', content: own }]);
    setPuppets([[/Frame/, { look: 'sweep' }]]);
    // This address also matches /Frame/ above; the row that names it in full is expected to win.
    setPuppets([['hall:res/animation/headFrame/Txk_1', { look: 'ring' }]]);
    setPuppets([['other', { look: 'flip' }]]);
    const seen: Puppet[] = [];
    for (const path of ['res/animation/own', 'res/animation/headFrame/Txk_1', 'x'])
      hall.load(path, 'skeleton', null, (_, skeleton: SkeletonData) => seen.push(skeleton.data));
    await pass(10);
    expect(seen.map(({ look }) => look)).toEqual(['banner', 'ring', 'glow']);
    expect(Object.keys(seen[2].animations ?? {})).toEqual(['animation']);
  });
});

describe('an armature', () => {
  useHeadlessEngine();

  it('reports a completion when all rounds have been played', async () => {
    const node = new Node();
    canvas().addChild(node);
    const armature = node.addComponent(Armature, { puppet: box });
    let completions = 0;
    armature.setCompleteListener(() => completions++);
    armature.play('animation2', 3);
    await pass(2900);
    expect(completions).toBe(0);
    await pass(300);
    expect(completions).toBe(1);
    // Without a number of rounds no completion is reported, however many seconds pass here.
    armature.play('animation2');
    await pass(5000);
    expect(completions).toBe(1);
  });
});
