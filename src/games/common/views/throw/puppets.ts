import { type Layer, type Move, moves, type Puppet, scatter } from '#engine';
import { Hall } from '#framework/hall';
import { art } from '#kit';

const { after, go, pop, shake, spin, stamp, sway } = moves;

const HIT_MS = 1150;

const hit = (layer: Layer): Layer => ({ scale: 0.75, until: HIT_MS, fade: 250, move: pop(), ...layer });
const sliding: Move[] = [pop(), after(200, go('y', 0, -14, 900, 'sineInOut'))];
const dizzy = hit({ art: 'hit-stars', at: [0, 52], from: 160, move: [pop(), sway(8, 400)] });
const sparkles = scatter(
  { art: art('icon-star'), size: [22, 22] },
  { count: 7, reach: 76, ms: 600, fall: 16 },
);

interface Thrown {
  /** How it turns in the air. */
  flight: Move;
  hit: Layer[];
}

const thrown: Record<number, Thrown> = {
  120265: { flight: sway(10, 300), hit: [hit({ art: 'hit-tea', at: [0, -26] }), ...sparkles] },
  120267: {
    flight: sway(20, 360),
    hit: [
      hit({ art: 'hit-rose', scale: 0.9, move: [pop(), go('angle', 0, -40, HIT_MS)] }),
      hit({ art: 'hit-heart', from: 150, move: [pop(), go('y', 0, 50, 900)] }),
    ],
  },
  120268: { flight: spin(400), hit: [hit({ art: 'hit-egg', move: sliding })] },
  120269: { flight: sway(25, 300), hit: [hit({ art: 'hit-dung', move: sliding })] },
  120270: {
    flight: spin(450),
    hit: [hit({ art: 'hit-crack', move: [stamp(1.5, 100), shake(7, 300)] }), dizzy],
  },
  120271: {
    flight: spin(300),
    hit: [
      hit({ art: 'hit-slap', until: 320, fade: 80, move: [stamp(1.5, 100), shake(6, 240)] }),
      hit({ art: 'hit-slap', from: 300, flip: true, move: [stamp(1.5, 100), shake(6, 240)] }),
      dizzy,
    ],
  },
};

/** "animation1" is the prop in the air, "animation2" its hit. */
export function thrownPuppet(propId: number): Puppet | null {
  const prop = thrown[propId];
  const picture = Hall.PropConfig.getPropInfo(propId)?.pic;
  if (!prop || !picture) return null;
  const flying: Layer = {
    art: `hall:${picture}`,
    size: [84, 84],
    move: prop.flight,
  };
  return {
    folder: 'hall:res/texture/table/hits/',
    animations: {
      animation1: { seconds: 1, layers: [flying] },
      animation2: { seconds: HIT_MS / 1000, layers: prop.hit },
    },
  };
}
