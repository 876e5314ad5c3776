/*
 * Checks against simulated time how a clip player starts, times, ends, blends and copies its
 * clips. The tests put a player on a fresh node in the canvas, start a clip, let `pass` run some
 * milliseconds and then read the node's values or the ends reported. The waits stop short of a
 * moment or go well beyond it, so the exact length of a frame does not matter.
 */
import { describe, expect, it } from 'vitest';
import { Component, component } from '../component';
import { instantiate } from '../instantiate';
import { Node } from '../node';
import { canvas, pass, useHeadlessEngine } from '../testing';
import { ClipPlayer } from './clips';

/**
 * Counts the calls a clip makes. The method's name has to match the key in `calls`, as the player
 * looks it up by that name on the components of its node.
 */
@component('Dice')
class Dice extends Component {
  landed = 0;
  land() {
    this.landed++;
  }
}

function player(settings: Record<string, unknown> = {}): ClipPlayer {
  const node = new Node('AniNode');
  const clips = node.addComponent(ClipPlayer, settings);
  canvas().addChild(node);
  return clips;
}

describe('a clip player', () => {
  useHeadlessEngine();

  it('plays the default clip, reports its end once and remembers that it was played', async () => {
    const ani = player({ defaultClip: 'open' });
    const ends: string[] = [];
    ani.on('finished', state => ends.push(state.name));
    ani.play();
    // `play` sets the first pose itself, before any update, while `hasPlayed` waits for the end.
    expect([ani.node.opacity, ani.node.scale, ani.hasPlayed]).toEqual([0, 0.9, false]);
    await pass(300);
    expect([ani.node.opacity, ani.node.scale, ani.hasPlayed, ends]).toEqual([255, 1, true, ['open']]);
  });

  it('lets an unknown clip last one second', async () => {
    const ani = player();
    let ended = false;
    ani.once('finished', () => (ended = true));
    ani.play('no such clip');
    await pass(950);
    expect(ended).toBe(false);
    await pass(100);
    expect(ended).toBe(true);
  });

  it('follows the speed and the number of rounds of a state, and calls methods on the way', async () => {
    const throwing = { seconds: 1, motions: [], calls: { land: 50 } };
    const ani = player({ clips: { throwing } });
    const dice = ani.node.addComponent(Dice);
    let ended = false;
    ani.on('finished', () => (ended = true));
    // The speed has to outlast the reset that `play` does. A round now takes 500 ms, so `land` is
    // due at 250, 750 and 1250 ms and the end at 1500: two calls by 900 ms, three by 1600.
    ani.getState().speed = 2;
    ani.play().repeatCount = 3;
    await pass(900);
    expect([dice.landed, ended]).toEqual([2, false]);
    await pass(700);
    expect([dice.landed, ended]).toEqual([3, true]);
  });

  it('brings back what an earlier clip has hidden, and leaves alone what others have moved', async () => {
    const ani = player();
    ani.node.setPosition(40, 0);
    ani.node.opacity = 200;
    ani.play('fadeOut');
    await pass(300);
    expect(ani.node.opacity).toBe(0);
    ani.play('float');
    expect(ani.node.opacity).toBe(200);
    await pass(100);
    ani.node.setPosition(70, 300);
    ani.play('shake');
    await pass(600);
    expect(ani.node.position).toEqual({ x: 70, y: 300 });
  });

  it('fades from where the node is', async () => {
    const ani = player({
      clips: {
        up: { seconds: 1, motions: [{ y: { 0: 0, 100: 100 } }] },
        top: { seconds: 1, motions: [{ y: { 0: 100 } }] },
      },
    });
    ani.play('up');
    await pass(1100);
    ani.node.y = 60;
    // The keys add to where the node was found, 60, so the goal is 160 and half the fade gives
    // about 110.
    ani.crossFade('top', 0.5);
    expect(ani.node.y).toBe(60);
    await pass(250);
    expect(ani.node.y).toBeGreaterThan(90);
    expect(ani.node.y).toBeLessThan(130);
    await pass(400);
    expect(ani.node.y).toBe(160);
  });

  it('goes on in a copy without touching the original', async () => {
    const ani = player({ clips: { out: { seconds: 1, motions: [{ of: 'sign', x: { 0: 0, 100: 100 } }] } } });
    const sign = new Node('sign');
    ani.node.addChild(sign);
    ani.play();
    await pass(500);
    // The copy needs a state of its own: `stop` marks the original's as over, and a shared one
    // would end the copy too.
    const copy = instantiate(ani.node);
    ani.stop();
    const { x } = sign;
    canvas().addChild(copy);
    await pass(700);
    expect(copy.children[0].x).toBe(100);
    expect(sign.x).toBe(x);
  });
});
