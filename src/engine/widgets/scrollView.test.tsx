/*
 * Drives a `ScrollView` with simulated fingers and wheel turns and checks its offsets, its events
 * and the taps it lets through. `scroller` puts the view below a node that receives its events,
 * which collect in the shared list `heard`, emptied before each test. `drag` leaves the finger
 * down, so a test has to call `lift` before the content can run on. Fling, spring and timed
 * scrolls advance while `pass` lets time go by, whereas a jump without seconds shows at once.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Component, component } from '../component';
import { pointer } from '../input/pointer';
import { wheel } from '../input/wheel';
import { instantiate } from '../instantiate';
import type { Node } from '../node';
import { type Prefab, part } from '../prefab';
import { canvas, pass, useHeadlessEngine } from '../testing';
import { Button } from './button';
import { calls } from './handler';
import { ScrollView, scrollEvents } from './scrollView';

let heard: string[] = [];

@component('ScrollOwner')
class ScrollOwner extends Component {
  /**
   * The handler gets the event as its place in `scrollEvents`. The data is appended to the name,
   * so "scroll-began!" proves that both arrived.
   */
  onScroll(_view: ScrollView, event: number, data: string) {
    heard.push(`${scrollEvents[event]}${data}`);
  }
}

const show = (screen: Prefab): Node => {
  const node = instantiate(screen);
  canvas().addChild(node);
  return node;
};

/** A view of 400 by 300 in the middle of the screen. */
const scroller = (content: [number, number], settings = {}, below?: Prefab) =>
  show(
    <node component={ScrollOwner} size={[400, 300]}>
      <ScrollView size={[400, 300]} on={calls<ScrollOwner>('onScroll')} data="!" {...settings}>
        <node name="content" size={content}>
          {below}
        </node>
      </ScrollView>
    </node>,
  ).getComponentInChildren(ScrollView) as ScrollView;

/** Moves a finger in steps of 10 ms. */
async function drag(way: [number, number], steps: number, from: [number, number] = [0, 0]): Promise<void> {
  pointer('start', 1, from[0], from[1]);
  for (let i = 1; i <= steps; i++) {
    // Time has to pass before each move, because the finger's speed is way divided by ms: 20 units
    // in 10 ms pull towards 2000 per second. The last move is also recent enough for `letGo` to
    // keep that speed.
    await pass(10);
    pointer('move', 1, from[0] + (way[0] * i) / steps, from[1] + (way[1] * i) / steps);
  }
}
/**
 * Lifts at the middle, wherever the drag ended; the view goes by the finger's id, not by its
 * place.
 */
const lift = () => pointer('end', 1, 0, 0);
/**
 * "scrolling" comes with each change of an offset, so its count depends on the frames; the rest
 * have a fixed order.
 */
const settled = () => heard.filter(e => e !== 'scrolling!');

describe('a scroll view', () => {
  useHeadlessEngine();
  beforeEach(() => {
    heard = [];
  });

  it.each([
    ['centre', [0.5, 0.5], [0.5, 0.5]],
    ['upper left corner', [0, 1], [0, 1]],
    ['mixed', [1, 0], [0.2, 0.7]],
  ] as const)(
    'counts offsets from the upper left corner with the anchors at the %s',
    (_name, outer, inner) => {
      const view = scroller([1000, 900], { horizontal: true, anchor: outer });
      view.content.setAnchor(inner[0], inner[1]);
      view.scrollToOffset({ x: 120, y: 250 });
      expect(view.getScrollOffset()).toEqual({ x: -120, y: 250 });
      // Takes the unscrolled position for these anchors off the content's, which leaves the bare
      // offset.
      const left = view.content.x - inner[0] * 1000 + outer[0] * 400;
      const top = view.content.y + (1 - inner[1]) * 900 - (1 - outer[1]) * 300;
      expect([left, top]).toEqual([-120, 250]);
      // x comes back as -120 and is taken as 120, so an offset that was read can be handed in
      // again.
      view.scrollToOffset(view.getScrollOffset());
      // Percent counts from the bottom: (1 - 0.25) * 600 = 450.
      view.scrollToPercentVertical(0.25);
      expect(view.getScrollOffset()).toEqual({ x: -120, y: 450 });
      view.scrollToOffset({ x: 5000, y: -20 });
      expect(view.getScrollOffset()).toEqual({ x: -600, y: 0 });
      expect(view.getMaxScrollOffset()).toEqual({ x: 600, y: 600 });
    },
  );

  it('runs on after a fling and ends within its bounds', async () => {
    const view = scroller([400, 5000]);
    await drag([0, 200], 10);
    const atRelease = view.getScrollOffset().y;
    // Less than the finger's 200, since the move that starts the drag only sets `fingerAt` and
    // pulls nothing.
    expect(atRelease).toBeGreaterThan(150);
    lift();
    await pass(300);
    expect(view.getScrollOffset().y).toBeGreaterThan(atRelease + 200);
    expect(view.isScrolling()).toBe(true);
    await pass(5000);
    expect(view.isScrolling()).toBe(false);
    // With a brake of 0.5 the friction is 2, so 2000 per second run on for about 1000, far from
    // the end at 4700.
    expect(view.getScrollOffset().y).toBeLessThan(4700);
    expect(settled()).toEqual([
      'scroll-began!',
      'touch-up!',
      'scroll-ended-with-threshold!',
      'scroll-ended!',
    ]);
  });

  it('meets its end with a bounce and comes back to it', async () => {
    const view = scroller([400, 800]);
    await drag([0, 140], 4);
    lift();
    let furthest = 0;
    // Looks after each frame, because the furthest point lies between the end of the fling and the
    // way back.
    for (let i = 0; i < 200; i++) {
      await pass(16);
      furthest = Math.max(furthest, view.getScrollOffset().y);
    }
    expect(furthest).toBeGreaterThan(520);
    expect(furthest).toBeLessThan(800);
    // Exact, because the spring finishes with a jump onto its home.
    expect(view.getScrollOffset().y).toBe(500);
    // The frame that meets the end tells "scroll-to-bottom"; the spring, and with it the bounce,
    // starts one frame later.
    expect(settled()).toEqual([
      'scroll-began!',
      'touch-up!',
      'scroll-to-bottom!',
      'bounce-bottom!',
      'scroll-ended-with-threshold!',
      'scroll-ended!',
    ]);
  });

  it('follows a finger past its end more and more slowly, and not at all when it is stiff', async () => {
    const view = scroller([400, 800]);
    await drag([0, -300], 10);
    const pulled = -view.getScrollOffset().y;
    expect(pulled).toBeGreaterThan(40);
    // Even the whole 300 would give 150 after the halving, then 150 * 300 / (300 + 150) = 100.
    expect(pulled).toBeLessThan(150);
    lift();
    await pass(2000);
    expect(view.getScrollOffset().y).toBe(0);
    view.elastic = false;
    await drag([0, -300], 10);
    expect(view.getScrollOffset().y).toBe(0);
  });

  it('takes a drag from the button below the finger, but leaves it the tap', async () => {
    let taps = 0;
    const button = <node size={[400, 300]} with={[part(Button, { on: () => taps++ })]} />;
    const view = scroller([400, 900], {}, button);
    view.scrollToOffset({ y: 300 });
    // Too short a way to count as a drag, so the button keeps the finger.
    await drag([3, 5], 2);
    lift();
    expect(taps).toBe(1);
    await drag([0, 60], 5);
    lift();
    expect(taps).toBe(1);
    await pass(20);
    // A tap on a list that is running stops it and nothing else.
    await drag([0, 0], 1);
    // The finger met content faster than `FAST`, so the view took it at once and set the speed to
    // 0.
    const stoppedAt = view.getScrollOffset().y;
    lift();
    await pass(100);
    expect([taps, view.getScrollOffset().y, view.isScrolling()]).toEqual([1, stoppedAt, false]);
  });

  it('lets the inner one of two scroll along its own direction only', async () => {
    // The outer content starts at x = 600 - 200 = 400, so -400 brings the inner view under the
    // finger.
    const inner = (
      <ScrollView size={[400, 300]} at={[-400, 0]} contentName="inner">
        <node name="inner" size={[400, 900]} />
      </ScrollView>
    );
    const outer = scroller([1200, 300], { horizontal: true, vertical: false }, inner);
    const within = outer.content.getComponentInChildren(ScrollView) as ScrollView;
    const moved = () => [outer.getScrollOffset().x !== 0, within.getScrollOffset().y !== 0];
    await drag([0, 100], 5);
    expect(moved()).toEqual([false, true]);
    lift();
    await pass(5000);
    // `moved` compares with 0, so the inner view must be back at its start first.
    within.scrollToTop();
    // 20 along is less than half of 100 across, so the inner view does not claim the finger.
    await drag([-100, 20], 5);
    expect(moved()).toEqual([true, false]);
  });

  it('keeps content that is smaller than the view at its start', async () => {
    const view = scroller([400, 200]);
    await drag([0, 100], 5);
    lift();
    await pass(500);
    view.scrollToBottom(0.2);
    await pass(500);
    // There is no way to scroll, and the upper edges meet at 150 - 100 = 50.
    expect([view.getScrollOffset().y, view.content.y]).toEqual([0, 50]);
  });

  it('is back in its bounds when the content shrinks, whatever it was doing', async () => {
    const view = scroller([400, 5000]);
    const shrinkWhile = async (begin: () => unknown) => {
      view.content.height = 5000;
      await begin();
      view.content.height = 700;
      // Checked before a frame passes, as `refit` answers the size change itself, and again later,
      // when a surviving movement would show.
      expect(view.getScrollOffset().y).toBeLessThanOrEqual(400);
      await pass(3000);
      expect(view.getScrollOffset().y).toBeLessThanOrEqual(400);
      expect(view.isScrolling()).toBe(false);
    };
    await shrinkWhile(() => view.scrollToBottom());
    await shrinkWhile(async () => {
      view.scrollToBottom(2);
      await pass(1000);
    });
    await shrinkWhile(async () => {
      view.scrollToOffset({ y: 2000 });
      await drag([0, 140], 4);
      lift();
      await pass(50);
    });
  });

  it('scrolls by code within a time, can be stopped, and does nothing while it rests', async () => {
    const view = scroller([400, 1300]);
    view.scrollToBottom(0.5);
    await pass(250);
    expect(view.getScrollOffset().y).toBeGreaterThan(100);
    view.stopAutoScroll();
    const { y } = view.getScrollOffset();
    // Emptied after the stop, which itself tells "scroll-ended".
    heard = [];
    await pass(1000);
    expect([view.getScrollOffset().y, heard]).toEqual([y, []]);
    view.scrollToBottom(0.5);
    await pass(550);
    expect([view.getScrollOffset().y, view.isScrolling()]).toEqual([1000, false]);
  });

  it('follows the wheel and hands it on at the end', async () => {
    const view = scroller([400, 900]);
    wheel({ x: 0, y: 0 }, 0, 200);
    // Adds to the home of the first turn, not to the offset, which is still 0: 200 + 200 = 400.
    wheel({ x: 0, y: 0 }, 0, 200);
    await pass(1500);
    expect(view.getScrollOffset().y).toBe(400);
    wheel({ x: 0, y: 0 }, 0, 900);
    await pass(1500);
    // Starts as true, so the test also fails if the turn never reaches the parent.
    let isTaken = true;
    view.node.parent?.on('wheel', (turn: { isTaken: boolean }) => {
      isTaken = turn.isTaken;
    });
    wheel({ x: 0, y: 0 }, 0, 100);
    // At the end the clamped home equals the offset, so `roll` refuses and the turn stays untaken.
    expect([view.getScrollOffset().y, isTaken]).toEqual([600, false]);
  });
});
