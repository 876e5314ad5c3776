import { type Node, Skeleton, tween } from '#engine';
import { enterAndIdle } from './puppets';

const PLACES = [1, 2, 3];
/** Seconds from one winner to the next. */
const STAGGER = 0.13;

const fadeIn = (node: Node, seconds: number, delay = 0) =>
  tween(node).delay(delay).to(seconds, { opacity: 255 }).start();

function dropIn(node: Node): void {
  fadeIn(node, 0.33);
  tween(node).set({ y: 100 }).to(0.33, { y: 0 }, 'quadOut').start();
}

function popWinner(node: Node, delay: number, landed: () => void): void {
  fadeIn(node, 0.1, delay);
  tween(node)
    .set({ scaleX: 0.77, scaleY: 0.84 })
    .delay(delay)
    .to(0.1, { scaleX: 1.29, scaleY: 0.91 })
    .to(0.2, { scaleX: 0.95, scaleY: 1.13 })
    .to(0.3, { scaleX: 1, scaleY: 1 })
    .call(landed)
    .start();
}

function popButton(node: Node): void {
  fadeIn(node, 0.13);
  tween(node)
    .set({ scale: 0.28 })
    .to(0.13, { scale: 1.13 })
    .to(0.14, { scale: 0.93 })
    .to(0.23, { scale: 1 })
    .start();
}

/** Builds the screen up piece by piece, as the stage's lights call for them. With `live` the player can act. */
export function playEntrance(screen: Node, live: () => void): void {
  const part = (name: string) => screen.find(name)!;
  const play = (name: string) => enterAndIdle(part(name).getComponent(Skeleton)!);
  const cues: Record<string, () => void> = {
    add_01: () => dropIn(part('nodeTop')),
    add_02() {
      fadeIn(part('btnRankYear'), 0.3);
      fadeIn(part('btnRankMonth'), 0.3, 0.1);
    },
    add_03() {
      fadeIn(part('nodeBottom'), 0.33);
      fadeIn(part('board'), 0.33, 0.1);
    },
    add_04() {
      for (const name of ['sprTitle', 'sprConf2']) fadeIn(part(name), 0.16);
    },
    add_05() {
      for (const n of PLACES) popWinner(part(`sprNum${n}`), (n - 1) * STAGGER, () => play(`lightNode${n}`));
    },
    add_06: () => fadeIn(part('nodeRankNum'), 0.3),
    add_07: () => fadeIn(part('sprConf1'), 0.3),
    add_08() {
      live();
      popButton(part('actions'));
    },
    add_09() {
      for (const n of PLACES) fadeIn(part(`aniNode${n}`), 0.3, (n - 1) * STAGGER);
    },
  };
  for (const tab of ['btnRankYear', 'btnRankMonth']) part(tab).opacity = 0;
  part('bgNode')
    .getComponent(Skeleton)!
    .setEventListener((_, { name }) => cues[name]?.());
  play('bgNode');
  play('platformNode');
}
