import { describe, expect, it, vi } from 'vitest';
import { Node } from './node';
import { canvas, pass, useHeadlessEngine } from './testing';
import { stopTweens, tween } from './tween';

const made = () => {
  const node = new Node('card');
  canvas().addChild(node);
  return node;
};

describe('a tween', () => {
  useHeadlessEngine();

  it('runs its steps one after another, side by side and in rounds, and starts afresh each time', async () => {
    const [card, coin] = [made(), made()];
    const heard: string[] = [];
    const dealing = tween(card)
      .by(0.1, { x: 10 })
      .parallel(tween(coin).to(0.2, { opacity: 0 }).set({ opacity: 255 }), tween(card).by(0.1, { y: 5 }))
      .delay(0.1)
      .call(() => heard.push(`${Math.round(card.x)} ${Math.round(card.y)}`))
      .repeat(2);
    dealing.start();
    await pass(250);
    expect([card.x, card.y, coin.opacity < 100]).toEqual([10, 5, true]);
    await pass(600);
    expect([heard, coin.opacity]).toEqual([['10 5', '20 10'], 255]);
    dealing.start();
    await pass(900);
    expect(heard).toHaveLength(4);
    // The next step gets what the longest has left of a long frame.
    const late = made();
    const both = tween(late).parallel(tween(coin).delay(0.1), tween(card).delay(0.3)).to(1, { x: 10 });
    both.rewind();
    both.advance(0.4);
    expect(late.x).toBeCloseTo(1);
  });

  it('keeps its pauses in every round, also when it is started again', async () => {
    const beats: number[] = [];
    let start = 0;
    const drum = tween(made())
      .delay(0.2)
      .call(() => beats.push(Math.round((performance.now() - start) / 50) * 50))
      .repeat(3);
    for (let times = 0; times < 2; times++) {
      start = performance.now();
      drum.start();
      await pass(1000);
    }
    expect(beats).toEqual([200, 400, 600, 200, 400, 600]);
  });

  it('does nothing more once it is stopped or its node is gone, not even in the same frame', async () => {
    const [card, coin] = [made(), made()];
    const later = vi.fn();
    tween(card)
      .call(() => stopTweens(card))
      .call(later)
      .start();
    tween(coin).delay(0.1).call(later).start();
    coin.destroy();
    await pass(300);
    expect(later).not.toHaveBeenCalled();
  });

  it('can be started anew by its own callee', async () => {
    const card = made();
    const hopping = tween(card)
      .by(0.1, { x: 10 })
      .call(() => hopping.start());
    hopping.start();
    await pass(450);
    expect(card.x).toBeGreaterThan(30);
  });

  it('ends when one of its callees fails, and leaves the frame to the others', async () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const [card, coin] = [made(), made()];
    tween(card)
      .call(() => {
        throw new Error('no card');
      })
      .start();
    tween(coin).to(0.1, { x: 10 }).start();
    await pass(300);
    expect([coin.x, error.mock.calls.length]).toEqual([10, 1]);
  });
});
