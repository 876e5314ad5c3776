import { type Layer, moves, type Puppet, Sprite, scatter } from '#engine';
import { art, Row, Score } from '#kit';
import type { Tile } from '../../model/tiles/tiles';
import { MjTile } from '../tiles/CardMj';
import { type At, LAYOUT } from '../tiles/layout';
import { CARD_DIRECTION, OWN_VIEW } from '../tiles/seatViews';
import { ALL_OVER, dim, effectArt, lasting, liveWord, swash } from './swashes';
import { titleLayers } from './titleLayers';
import type { Grade, WinTitle } from './winTitle';

const { after, fadeIn, go, grow, pop, shake, spin, stamp, wave } = moves;

/** How long the title of a win stays. */
const WIN_MS: Record<Grade, number> = { 1: 1200, 2: 1400, 3: 1800, 4: 2400 };
const SCORES_MS = 2000;

const shower = (): Layer[] => [
  ...scatter(
    { art: art('icon-coin'), size: [46, 46], from: 280 },
    { count: 14, reach: 600, ms: 1500, fall: 130 },
  ),
  ...scatter({ art: effectArt('fx-petal'), from: 420 }, { count: 11, reach: 560, ms: 1800, fall: 90 }),
  ...scatter({ art: effectArt('fx-spark'), from: 340 }, { count: 9, reach: 470, ms: 1200 }),
];

/** The own win fills the table; another player's stands small at his seat. */
export function winPuppet(title: WinTitle, view: number, isSelfDrawn: boolean): Puppet {
  const ms = WIN_MS[title.grade];
  const isOwn = view === OWN_VIEW;
  const isGrand = title.grade === 4;
  const word: Layer = isSelfDrawn
    ? { ...liveWord('自摸', 'red'), scale: 0.72 }
    : { art: effectArt('word-win'), scale: 0.72, from: 100, move: stamp() };
  const call: Layer = { at: [0, -160], from: 260, layers: [{ ...swash('red'), scale: 0.56 }, word] };
  const dusk: Layer = { art: effectArt('dusk'), size: ALL_OVER, opacity: 0.66, until: ms, move: fadeIn(160) };
  return lasting(ms, [
    ...(isOwn ? [dusk] : []),
    {
      at: LAYOUT.endings[view].title,
      scale: isOwn ? 1 : 0.55,
      until: ms,
      move: isGrand ? after(280, shake(6, 240)) : [],
      layers: [...titleLayers(title), ...(isOwn ? [call] : []), ...(isGrand ? shower() : [])],
    },
  ]);
}

/** There is no sky above the top seat: its bolt comes from the side. */
export const lightningPuppet = (view: number): Puppet =>
  lasting(560, [
    {
      at: LAYOUT.endings[view].strike,
      angle: view === CARD_DIRECTION.UP ? -86 : 0,
      scale: 0.8,
      layers: [
        { art: [effectArt('fx-bolt-1'), effectArt('fx-bolt-2')], at: [0, 272], until: 420, fade: 100 },
        { art: effectArt('fx-burst'), until: 560, move: pop(0.3) },
      ],
    },
  ]);

export const threeExposuresPuppet = lasting(1000, [
  { scale: 0.5, until: 1000, layers: [swash('plum'), liveWord('三摊', 'plum')] },
]);

const GAIN_STROKE: Layer = { art: effectArt('swash-red') };
const LOSS_STROKE: Layer = { art: effectArt('swash-ink'), tint: '#76849C' };

/** `amounts` go by view. */
export const scoresPuppet = (amounts: number[], kindArt: string): Puppet =>
  lasting(
    SCORES_MS,
    amounts.map((amount, view) => ({
      at: LAYOUT.endings[view].score,
      until: SCORES_MS,
      fade: 250,
      move: [pop(), fadeIn(100), go('y', -30, 0, 900, 'cubicOut')],
      layers: [
        { ...(amount > 0 ? GAIN_STROKE : LOSS_STROKE), size: [340, 104] },
        {
          node: (
            <Row spacing={6}>
              <Sprite name="score_type" src={kindArt} size={[46, 46]} />
              <Score name="score_val" text={amount > 0 ? `+${amount}` : `${amount}`} maxWidth={200} />
            </Row>
          ),
        },
      ],
    })),
  );

const SHOWN_AT: At = [0, 71];
const SHOWN_SCALE = 1.5;
/** When the tile stands on its edge, when it sets out for its plate, and how long that takes. */
const [TURNS, LEAVES, FLIGHT] = [420, 1300, 200];

const twinkle = ([x, y, scale]: number[], i: number): Layer => ({
  art: effectArt('fx-spark'),
  at: [x, y],
  scale,
  from: TURNS + i * 70,
  move: [pop(0), wave('scale', 0.7, 1.1, 520)],
});

const SPARKS = [
  [-140, 106, 0.9],
  [150, 66, 0.7],
  [-160, -54, 0.55],
  [136, -94, 1],
];

export function jokerPuppet(tile: Tile): Puppet {
  const { at, scale } = LAYOUT.joker;
  const flight = [
    go('x', 0, at[0] - SHOWN_AT[0], FLIGHT, 'cubicInOut'),
    go('y', 0, at[1] - SHOWN_AT[1], FLIGHT, 'cubicInOut'),
    go('scale', 1, scale / SHOWN_SCALE, FLIGHT, 'cubicInOut'),
  ];
  return lasting(LEAVES + FLIGHT, [
    dim(0.35, LEAVES + FLIGHT),
    {
      at: [0, 84],
      until: LEAVES + FLIGHT / 2,
      layers: [
        { art: art('rays'), move: [grow(0.3, 1, 500), spin(14000)] },
        { art: effectArt('joker-frame'), move: [pop(), fadeIn(100)] },
        { at: [0, -166], scale: 0.4, from: TURNS, layers: [swash('red'), liveWord('财神', 'red')] },
        ...SPARKS.map(twinkle),
      ],
    },
    {
      at: SHOWN_AT,
      scale: SHOWN_SCALE,
      move: [pop(), fadeIn(100), ...flight.map(move => after(LEAVES, move))],
      layers: [
        {
          node: <MjTile look={{ pose: 'back' }} />,
          until: TURNS,
          fade: 0,
          move: after(TURNS - 120, go('scaleX', 1, 0, 120, 'quadIn')),
        },
        {
          node: <MjTile look={{ pose: 'lie', tile, isWild: true }} />,
          from: TURNS,
          move: go('scaleX', 0, 1, 120),
        },
      ],
    },
  ]);
}
