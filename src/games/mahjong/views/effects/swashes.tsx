import { type Layer, moves, type Puppet, Sprite } from '#engine';

const { fadeIn, go, stamp } = moves;

export const effectArt = (name: string): string => `42092:res/texture/effects/${name}`;

type Ink = 'red' | 'plum' | 'ink';

const GOLD = '#FFD45E';
const LETTERING = { red: [GOLD, '#62100C'], plum: [GOLD, '#2E1560'], ink: ['#BFD4E6', '#16263A'] };

/** Larger than any screen. */
export const ALL_OVER: [width: number, height: number] = [3000, 1500];

export const titleFont = (fontSize: number, outline: string, foot = GOLD): Layer['font'] => ({
  fontSize,
  bold: true,
  color: ['#FFFFFF', foot],
  outline,
  outlineWidth: fontSize * 0.15,
});

/** A stroke of the brush, 760 wide, drawn from the left. */
export const swash = (ink: Ink): Layer => ({
  art: effectArt(`swash-${ink}`),
  pivot: [-380, 0],
  move: [go('scaleX', 0.1, 1, 160), fadeIn(80)],
});

/** A word that is stamped on its swash. */
export const liveWord = (text: string, ink: Ink): Layer => ({
  text,
  font: titleFont(110, LETTERING[ink][1], LETTERING[ink][0]),
  from: 100,
  move: stamp(),
});

/** Darkens the table behind an effect. */
export const dim = (opacity: number, until: number): Layer => ({
  node: <Sprite color="#061E1C" size={ALL_OVER} />,
  opacity,
  until,
  move: fadeIn(160),
});

/** A puppet that has nothing but its "animation". */
export const lasting = (ms: number, layers: Layer[]): Puppet => ({
  animations: { animation: { seconds: ms / 1000, layers } },
});
