/*
 * Shows a puppet described wholly in data, next to scores with a sign, a decimal point and a
 * Chinese unit. Skeleton starts the animation by the name `win`, which has to match a key of the
 * puppet's animations.
 */
import { bothSides, moves, type Puppet, Skeleton, scatter } from '#engine';
import { Page, Score } from '#kit';
import { DemoView } from './demoView';

const { after, go, grow, pop, shake, spin, stamp } = moves;

/**
 * The rays and the inner group both end at 2200 ms, 200 ms before the 2.4 seconds are over. The
 * group keeps badge, title, stars and score together, so that one shake moves them all, while rays
 * and coins stay out of it.
 */
const win: Puppet = {
  animations: {
    win: {
      seconds: 2.4,
      layers: [
        { art: 'rays', size: [560, 560], from: 120, until: 2200, move: [grow(0.3, 1, 300), spin(12_000)] },
        ...scatter(
          { art: 'icon-coin', size: [56, 56], from: 260 },
          { count: 18, reach: 380, ms: 1200, fall: 120 },
        ),
        {
          until: 2200,
          move: after(280, shake(6, 240)),
          layers: [
            {
              art: 'level-6',
              size: [170, 170],
              at: [0, 100],
              pivot: [0, -85],
              from: 200,
              move: grow(0, 1, 300),
            },
            { art: 'panel-title', size: [420, 104], move: pop() },
            ...bothSides({ art: 'icon-star', size: [64, 64], at: [190, -30], move: go('x', 0, 30, 600) }),
            { text: '大获全胜', font: { fontSize: 60 }, from: 120, move: stamp(2) },
            { node: <Score text="+12.8万" />, at: [0, -150], from: 400, move: [pop(), go('y', 0, 46, 900)] },
          ],
        },
      ],
    },
  },
};

/** A puppet made of layers, and the score font. */
export default (
  <Page name="demoLayers" component={DemoView} title="图层" background="bg-table">
    <Skeleton puppet={win} startAnimation="win" at={[0, 30]} />
    <Score text="+1234567890" at={[-320, -290]} />
    <Score text="-3.05亿" at={[320, -290]} />
  </Page>
);
