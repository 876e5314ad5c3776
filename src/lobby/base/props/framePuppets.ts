/*
 * Draws the animated head frames out of layers instead of loading finished animations. Small
 * makers give single layers, these are put together into a look for each frame id or VIP level,
 * and a puppet wraps the look with its size and folder. On import the puppets are registered under
 * the `spine` paths of the catalogue. The same function names the VIP animations here and for
 * whoever plays them, so the two agree.
 */
import { bothSides, clamp, type Layer, moves, type Puppet, setPuppets } from '#engine';
import { headFrames } from './catalogue/headFrames';
import type { Prop } from './catalogue/prop';

const { bob, spin, sway, wave } = moves;

export const FRAME_WIDTH = 150;
/**
 * Levels outside 1 to 10 are clamped for the animation's name: 0 gives 'animation1' and 12 gives
 * 'animation10'.
 */
const VIP_LEVELS = 10;

/** That of the VIPs goes with their level. */
export const frameAnimation = ({ attr }: Prop, vipLevel: number): string =>
  attr === 'vip' ? `animation${clamp(vipLevel, 1, VIP_LEVELS)}` : 'animation';

/**
 * Takes a bare name, which goes with the folder set on the puppet; the art of `borrowed` has its
 * full path.
 */
const own = (art: string, x = 0, y = 0, more: Layer = {}): Layer => ({ art, at: [x, y], ...more });

const borrowed = (art: string, x: number, y: number, size: Layer['size'], move?: Layer['move']): Layer => ({
  art,
  at: [x, y],
  size,
  move,
});
const icon = (name: string, x: number, y: number, width: number): Layer =>
  borrowed(`resources:res/texture/kit/icon-${name}`, x, y, [width, width], wave('scale', 0.95, 1.07, 1800));
const part = (name: string): string => `hall:res/texture/parts/${name}`;

const ring = (tint: string): Layer[] => [own('band', 0, 0, { tint }), own('trim')];

const plate = (text: string): Layer => ({
  at: [0, -64],
  layers: [
    own('plate'),
    { text, scale: 0.75, font: { fontSize: 20, bold: true, color: '#FFF3CF', ornament: true } },
  ],
});

/**
 * These lists, like `glint`, are shared by several looks. Changing a layer in place would change
 * it in all of them.
 */
const laurels = bothSides(own('laurel', 0, -5));
const wings = bothSides(own('wing', -62, -26, { pivot: [20, -30], move: sway(5, 2000) }));
const clouds = bothSides(own('cloud', -44, -54, { move: bob(2, 2600) }));
const turning = (art: string, x: number, y: number, scale = 1): Layer =>
  own(art, x, y, { scale, move: spin(12_000) });

/** A light that runs around every frame. */
const glint: Layer = {
  move: spin(5000),
  layers: [own('glint', 0, 66, { move: wave('scale', 0.4, 1.1, 1000) })],
};

const GOLD = '#FFC94D';
const RED = '#F0564A';
const PLUM = '#A674F0';
const SKY = '#5CB8F2';
const JADE = '#35BFA3';

const champion = (tint: string, sign: string, title: string): Layer[] => [
  ...ring(tint),
  ...laurels,
  icon(sign, 0, 66, 42),
  plate(title),
];

/** By the prop's id. The audition's frames have a picture in the catalogue instead. */
const looks: Record<number, Layer[] | undefined> = {
  120184: champion(GOLD, 'crown', '王者'),
  120186: champion(PLUM, 'trophy', '宗师'),
  120185: champion(SKY, 'star', '大师'),
  120188: [
    ...ring(RED),
    ...bothSides(icon('coin', -40, -54, 30)),
    borrowed(part('ingot'), 0, -60, [56, 38], bob(2, 1600)),
  ],
  120189: [...ring(RED), ...clouds, own('cloud', 40, 60, { scale: 0.8, move: bob(2, 3000) }), plate('赐福')],
  120187: [...bothSides(own('horn', -58, 62)), ...ring('#FF9440'), plate('牛')],
  120190: [
    ...ring('#86D06A'),
    ...bothSides(own('grass', -42, -52)),
    turning('blossom', 0, -64),
    turning('blossom', 50, 48, 0.8),
  ],
  120191: [...ring('#C9D8E8'), ...wings, icon('diamond', 0, -64, 34)],
  120312: [...ring(JADE), ...bothSides(icon('star', -34, -57, 26)), icon('star', 0, -64, 42)],
  120337: [
    ...ring('#6FD8E0'),
    own('grass', -52, 44, { scale: 0.8 }),
    own('waves', 0, -58, { move: sway(3, 2400) }),
  ],
  120352: [...ring('#5468C8'), own('moon', 48, 50, { move: sway(8, 4000) }), ...clouds],
  120368: [...ring('#2FA08C'), own('dragon', 0, 0, { move: sway(3, 3600) })],
  120370: [
    ...ring('#F9A0B8'),
    turning('blossom', -48, 48, 0.9),
    borrowed(part('koi'), 18, -56, [72, 50], sway(7, 2200)),
  ],
  120385: [
    ...ring(PLUM),
    icon('star', 48, 50, 40),
    icon('star', 18, 68, 22),
    icon('star', -56, -38, 26),
    plate('好运'),
  ],
  120391: [
    ...ring('#B5DDF7'),
    own('bridge', 0, -58),
    turning('snow', -48, 48),
    turning('snow', 62, 22, 0.65),
  ],
  120393: [
    ...bothSides(own('ear', -30, 78, { angle: 14, scale: 0.8, move: sway(5, 1800) })),
    ...ring(RED),
    ...bothSides(turning('blossom', -42, -52, 0.8)),
    plate('迎春'),
  ],
};

/** Every other level has a richer colour; the upper ones get laurels, then wings. */
function vipLook(level: number): Layer[] {
  // Two levels share a colour: 1 and 2 give index 0, JADE; 9 and 10 give index 4, GOLD. Level 11
  // would have no colour, so raising VIP_LEVELS needs a longer list.
  const tint = [JADE, SKY, PLUM, RED, GOLD][Math.floor((level - 1) / 2)];
  // Level 9 has the wings as well as the laurels, since the laurels start at 5 and do not stop.
  const rank = level >= 9 ? wings : [];
  return [
    ...ring(tint),
    ...rank,
    ...(level >= 5 ? laurels : []),
    { angle: -24, layers: [icon('crown', 0, 68, 38)] },
    plate(`V${level}`),
  ];
}

const shining = (layers: Layer[]): Layer[] => [...layers, glint];

function puppetOf(frame: Prop): Puppet {
  const levels = Array.from({ length: VIP_LEVELS }, (_, i) => i + 1);
  // Only meant for frames with a `pic`, such as those of the audition. A new frame with a `spine`
  // but no picture needs an entry in `looks`, or this path would end after the prefix.
  const pictured = [borrowed(`hall:${frame.pic}`, 0, 0, [FRAME_WIDTH, FRAME_WIDTH])];
  const puppet: Puppet = { folder: 'hall:res/texture/frames/', size: [FRAME_WIDTH, FRAME_WIDTH] };
  if (frame.attr !== 'vip') return { ...puppet, layers: shining(looks[frame.id] ?? pictured) };
  // Makes 'animation1' to 'animation10', each with the look of its level.
  const animations = Object.fromEntries(
    levels.map(level => [frameAnimation(frame, level), { seconds: 1, layers: shining(vipLook(level)) }]),
  );
  return { ...puppet, layers: vipLook(1), animations };
}

// A frame without `spine`, such as the default one, has no key to register under and is left out.
// The inner array keeps path and maker together as a pair, because flatMap removes one level. The
// puppet is built when its maker is called, not here.
setPuppets(headFrames.flatMap(frame => (frame.spine ? [[frame.spine, () => puppetOf(frame)]] : [])));
