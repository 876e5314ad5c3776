/*
 * Defines the ready-made looks of puppets: for each, a tree of nodes and two sets of motions, one
 * to play once and one to repeat. Body and motions are tied together only by node names, so a node
 * renamed in `body` has to be renamed in every `of` as well. Sizes and distances are parts of the
 * box, which must therefore be the same for the nodes and their motions. Keys are percentages of
 * the animation, and offsets are added to where a node rests.
 */
import type { Prefab } from '../prefab';
import { Sprite } from '../widgets/sprite';
import { Art, type Box, blastRing, fitted, KIT, lightStrip, Middle, Rays } from './lookParts';
import type { Keys, Motion } from './motion';
import type { Appearance, LookName } from './puppets';

/** The nodes of a look and how they move: once when an animation plays once, and over and over when it repeats. */
interface Look {
  body(puppet: Appearance, box: Box): Prefab;
  enter(box: Box): Motion[];
  /**
   * A repeating motion has to end as it began, or be unseen there, or it jumps at the start of
   * every round.
   */
  idle(box: Box): Motion[];
  idleSeconds: number;
}

/**
 * Only the width gives way: a box of 200 by 200 makes a card of 148 by 200, one of 100 by 200
 * fills the box.
 */
const cardSize = (width: number, height: number): [number, number] => [
  Math.min(width, height * 0.74),
  height,
];

/** There and back again. */
const swing = (to: number, rest = 1): Keys => ({ 0: rest, 50: [to, 'sineInOut'], 100: [rest, 'sineInOut'] });

/** The sixteen rays turn by four of their number, and so never jump. */
const turning: Motion = { of: 'rays', angle: { 0: 0, 100: -90 } };

const popping: Motion = { of: 'middle', scale: { 0: 0.3, 45: [1, 'backOut'] }, opacity: { 0: 0, 20: 1 } };

/**
 * The numbers in the names `bit0` to `bit6`, shared by the bodies that create these nodes and the
 * motions that move them.
 */
const bits = [0, 1, 2, 3, 4, 5, 6];

/** Rays flash up, a ring spreads and stars fly apart; nothing stays. */
const burst = ({ width, height }: Box): Motion[] => [
  { of: 'blast', scale: { 0: 0.1, 45: [1, 'cubicOut'], 60: 1.08 }, opacity: { 0: 1, 20: 1, 60: 0 } },
  { of: 'rays', scale: { 0: 0.2, 35: [1, 'cubicOut'], 100: 1.1 }, opacity: { 0: 0, 12: 1, 50: 1, 100: 0 } },
  { of: 'middle', scale: { 0: 0.3, 25: [1.1, 'backOut'], 60: 1 }, opacity: { 0: 0, 10: 1, 70: 1, 100: 0 } },
  ...bits.map(i => {
    // Seven equal steps round the circle, begun at 0.4 so that no star flies off exactly level to
    // the right. In a box 200 wide the first one ends near x = 85.
    const angle = (i / bits.length) * 2 * Math.PI + 0.4;
    return {
      of: `bit${i}`,
      x: { 5: 0, 80: [Math.cos(angle) * width * 0.46, 'cubicOut'] },
      y: { 5: 0, 80: [Math.sin(angle) * height * 0.46, 'cubicOut'] },
      angle: { 0: 0, 100: 200 },
      scale: { 5: 0.3, 40: 1, 90: 0.4 },
      opacity: { 0: 0, 8: 1, 55: 1, 90: 0 },
    } satisfies Motion;
  }),
];

export const looks: Record<LookName, Look> = {
  burst: {
    body: (puppet, box) => (
      <node name="look">
        <Sprite name="blast" frame={blastRing} size={[box.width, box.height]} />
        <Rays width={box.width * 1.3} height={box.height * 1.3} />
        {bits.map(i => (
          <Art name={`bit${i}`} art="icon-star" width={box.width * 0.17} height={box.height * 0.17} />
        ))}
        <Middle puppet={puppet} width={box.width * 0.5} height={box.height * 0.5} />
      </node>
    ),
    enter: burst,
    idle: burst,
    idleSeconds: 1.6,
  },

  /** A badge pops up in front of its rays. */
  badge: {
    body: (puppet, box) => (
      <node name="look">
        <Rays {...box} />
        <Middle puppet={puppet} art="level-6" width={box.width * 0.66} height={box.height * 0.66} />
      </node>
    ),
    // The rays stay hidden for the first quarter, while the badge is already popping up. They come
    // to rest at angle 0, just where the idle turning sets out.
    enter: () => [
      popping,
      {
        of: 'rays',
        scale: { 25: 0.4, 80: [1, 'quadOut'] },
        opacity: { 25: 0, 70: 1 },
        angle: { 0: 60, 100: 0 },
      },
    ],
    idle: () => [turning, { of: 'middle', scale: swing(1.05) }],
    idleSeconds: 5,
  },

  /** Rays that turn slowly behind something. */
  glow: {
    body: (puppet, box) => (
      <node name="look">
        <Rays {...box} />
        <Middle puppet={puppet} width={box.width * 0.5} height={box.height * 0.5} />
      </node>
    ),
    // Without `of` the motion moves the whole look, rays and middle together.
    enter: () => [{ scale: { 0: 0.5, 100: [1, 'quadOut'] }, opacity: { 0: 0, 60: 1 } }],
    idle: () => [turning, { of: 'middle', scale: swing(1.05) }],
    idleSeconds: 5,
  },

  /** A gold ring, such as around a head, with a spark running along it. */
  ring: {
    // The star sits off-centre inside `orbit`, which is centred on the ring. Turning `orbit`
    // therefore carries the star round the edge, and no path has to be worked out.
    body: (puppet, { width, height }) => (
      <node name="look">
        <Middle puppet={puppet} width={width * 0.8} height={height * 0.8} />
        <Art name="frame" art="head-frame" width={width} height={height} />
        <node name="orbit">
          <Art art="icon-star" width={width * 0.16} height={height * 0.16} at={[0, height * 0.455]} />
        </node>
      </node>
    ),
    enter: () => [
      { scale: { 0: 1.35, 60: [1, 'cubicOut'] }, opacity: { 0: 0, 40: 1 } },
      { of: 'orbit', angle: { 0: 0, 100: [-360, 'sineInOut'] } },
    ],
    // The turn is linear here, unlike the eased one on entering, so the spark does not slow down
    // where one round meets the next.
    idle: () => [
      { of: 'orbit', angle: { 0: 0, 100: -360 } },
      { of: 'frame', scale: swing(1.025) },
    ],
    idleSeconds: 3,
  },

  /** Somebody or something that stands there and breathes. */
  figure: {
    // The node stands at the lower edge of the box and the picture is anchored at its foot.
    // Stretching and swaying thus start from the ground, and the feet stay where they are.
    body: (puppet, { width, height }) => (
      <node name="look" at={[0, -height / 2]}>
        <Art name="body" art={puppet.art ?? 'emblem'} width={width} height={height} anchor={[0.5, 0]} />
      </node>
    ),
    // It crouches until 10 percent, is in the air from there to 55, highest at 35, and gives way
    // once more at 62 on landing. Height and width change in opposite directions, which makes it
    // look soft.
    enter: ({ height }) => [
      {
        of: 'body',
        y: { 10: 0, 35: [height * 0.07, 'quadOut'], 55: [0, 'quadIn'] },
        scaleY: { 0: 1, 10: 0.95, 30: 1.03, 55: 1, 62: 0.96, 78: 1 },
        scaleX: { 0: 1, 10: 1.03, 30: 0.98, 55: 1, 62: 1.03, 78: 1 },
      },
    ],
    idle: () => [
      {
        of: 'body',
        scaleY: swing(1.025),
        angle: { 0: 0, 25: [0.8, 'sineInOut'], 75: [-0.8, 'sineInOut'], 100: [0, 'sineInOut'] },
      },
    ],
    idleSeconds: 3.2,
  },

  /** Icons that fly up and fade; repeated, one icon that hovers. */
  flyer: {
    body: ({ art = 'icon-coin' }, { width, height }) => (
      <node name="look">
        {bits.map(i => (
          <Art name={`bit${i}`} art={art} width={width * 0.3} height={height * 0.3} />
        ))}
        <Art name="icon" art={art} width={width * 0.6} height={height * 0.6} />
      </node>
    ),
    enter: ({ width, height }) => [
      {
        of: 'icon',
        scale: { 0: 0.4, 30: [1.1, 'backOut'], 70: 1, 100: 1.3 },
        opacity: { 0: 0, 12: 1, 60: 1, 90: 0 },
      },
      ...bits.map(i => {
        // From -1 for the first icon over 0 for the middle one to 1 for the last.
        const side = (i - 3) / 3;
        // The icons set out in three waves, at 10, 18 and 26 percent. The last wave is fully
        // visible at 34, still before the 60 at which they are highest, so the keys keep their
        // order.
        const start = 10 + (i % 3) * 8;
        // The middle icon rises to 0.45 of the height and the outermost only to 0.3, which gives
        // the flight the shape of a fountain.
        return {
          of: `bit${i}`,
          x: { [start]: 0, 100: side * width * 0.45 },
          y: {
            [start]: 0,
            60: [height * (0.45 - side * side * 0.15), 'quadOut'],
            100: [height * 0.05, 'quadIn'],
          },
          angle: { 0: 0, 100: side * -120 },
          opacity: { 0: 0, [start]: 0, [start + 8]: 1, 75: 1, 98: 0 },
        } satisfies Motion;
      }),
    ],
    // The body holds the seven small icons in any case, so they have to be kept invisible here.
    idle: ({ height }) => [
      { of: 'icon', y: swing(height * 0.07, 0), angle: swing(8, -8) },
      ...bits.map(i => ({ of: `bit${i}`, opacity: { 0: 0 } })),
    ],
    idleSeconds: 2.2,
  },

  /** Light that runs over a picture or a button. */
  sweep: {
    // The strip is as high as the fitted picture, not the box, so that no light runs above or
    // below a wide picture. Without a picture it has the height of the box.
    body: (puppet, box) => (
      <node name="look">
        <Middle puppet={puppet} {...box} />
        <Sprite name="light" frame={lightStrip} size={[lightWidth(box), fitted(puppet.art, box)[1]]} />
      </node>
    ),
    enter: box => sweeping(box, 100),
    // The light crosses in the first 35 percent of a round and stays dark for the rest, as a pause
    // between two glints.
    idle: box => sweeping(box, 35),
    idleSeconds: 4,
  },

  /** A scroll that rolls open and stays. */
  curtain: {
    body: (puppet, { width, height }) => (
      <node name="look">
        <Sprite name="sheet" src={`${KIT}panel`} size={[width, height]} />
        <Middle puppet={puppet} width={width * 0.8} height={height * 0.7} />
        {['top', 'bottom'].map((name, i) => (
          <Sprite
            name={name}
            src={`${KIT}btn-jade`}
            size={[width + 36, 30]}
            at={[0, (0.5 - i) * (height - 12)]}
          />
        ))}
      </node>
    ),
    // The rods start 12 above and 12 below the middle: at a height of 300 the upper one rests at
    // 144 and is moved by 18 - 150. Sheet and rods share their end and easing, so the rods stay
    // near the edges of the sheet as it opens.
    enter: ({ height }) => [
      { of: 'sheet', scaleY: { 0: 0.04, 65: [1, 'cubicOut'] } },
      { of: 'top', y: { 0: 18 - height / 2, 65: [0, 'cubicOut'] } },
      { of: 'bottom', y: { 0: height / 2 - 18, 65: [0, 'cubicOut'] } },
      { of: 'middle', opacity: { 50: 0, 85: 1 } },
    ],
    idle: () => [{ of: 'middle', scale: swing(1.02) }],
    idleSeconds: 4,
  },

  /** A card that is turned over. */
  flip: {
    body: (puppet, { width, height }) => (
      <node name="look">
        <Sprite name="back" src={`${KIT}tab-on`} size={cardSize(width, height)}>
          <Art art="emblem" width={width * 0.55} height={height * 0.55} />
        </Sprite>
        <Sprite name="front" src={`${KIT}cell`} size={cardSize(width, height)}>
          <Middle puppet={puppet} art="level-4" width={width * 0.6} height={height * 0.6} />
        </Sprite>
      </node>
    ),
    // At 45 percent the card has no width at all, and in that moment back and front change places,
    // so the exchange is not seen. Moving either key alone would show the wrong side.
    enter: ({ height }) => [
      {
        scaleX: { 15: 1, 45: [0, 'sineIn'], 75: [1, 'sineOut'] },
        y: { 15: 0, 45: [height * 0.08, 'quadOut'], 75: [0, 'quadIn'] },
      },
      { of: 'back', active: { 0: true, 45: false } },
      { of: 'front', active: { 0: false, 45: true } },
    ],
    // The body holds both sides, so the back has to be switched off here too.
    idle: ({ height }) => [{ y: swing(height * 0.03, 0) }, { of: 'back', active: { 0: false } }],
    idleSeconds: 3,
  },

  /** Words on a plate that is put down with a stamp. */
  banner: {
    body: (puppet, { width, height }) => (
      <node name="look">
        <Sprite name="plate" src={`${KIT}panel-title`} size={[width, Math.min(height, 84)]} />
        <Middle puppet={puppet} width={width * 0.64} height={Math.min(height, 84)} />
      </node>
    ),
    // The words stay invisible until 25 percent, when the plate has reached full opacity, and then
    // come down on it from 1.8 times their size.
    enter: () => [
      { of: 'plate', scaleX: { 0: 0.2, 40: [1, 'cubicOut'] }, opacity: { 0: 0, 25: 1 } },
      { of: 'middle', scale: { 25: 1.8, 60: [1, 'backOut'] }, opacity: { 25: 0, 45: 1 } },
    ],
    idle: () => [{ of: 'middle', scale: swing(1.04) }],
    idleSeconds: 2.4,
  },
};

/**
 * A box of 400 by 100 gets a strip of 80, as 0.8 of the height is less than 0.3 of the width. It
 * can stand below `looks` because it is only called once a body or motion is asked for.
 */
const lightWidth = ({ width, height }: Box): number => Math.min(width * 0.3, height * 0.8);

/** The strip of light crosses the box within a part of the way. */
function sweeping(box: Box, percent: number): Motion[] {
  // Half the way between the outermost positions at which the strip is still within the box: 160
  // for a box 400 wide and a strip of 80.
  const far = (box.width - lightWidth(box)) / 2;
  // What glints on a button must be no more than a breath of light on a whole wall.
  const bright = Math.min(1, 0.12 + 200 / box.width);
  // Boxes up to about 227 wide get full brightness, one of 1000 only 0.32. The opacity keys scale
  // with `percent`: at 35 the light is up at 10.5, starts to fade at 24.5 and is gone at 35.
  return [
    {
      of: 'light',
      x: { 0: -far, [percent]: [far, 'sineInOut'] },
      opacity: { 0: 0, [percent * 0.3]: bright, [percent * 0.7]: bright, [percent]: 0 },
    },
  ];
}
