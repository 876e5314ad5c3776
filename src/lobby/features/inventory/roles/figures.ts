/*
 * Describes the two roles as puppets of layered pictures and registers them, with the texts of
 * their voice lines, as soon as the module is loaded. `puppetOf` makes three animations out of
 * `figure`, which stacks the same parts each time and varies only look and moves. `withoutRibbon`
 * derives a copy for narrow places.
 */
import { type Layer, type Move, moves, type Puppet, setPuppets } from '#engine';
import { setVoiceTexts } from '#framework/sound/voices';
import { MASCOT, RoleConfig, WHITE_LADY } from './roleConfig';

const { blink, hops, sway, wave } = moves;

export const ROLE_ART = 'hall:res/texture/roles/';
export const FIGURE_SIZE: [number, number] = [480, 660];

export const Pose = { greeting: 'animation1', idle: 'animation2', musing: 'animation3' } as const;

/** Every move comes round within one idle animation, so that the next one sets out from the same pose. */
const ROUND = 6400;
const GREETING = 1600;
const FEET: [number, number] = [0, -310];
const NECK: [number, number] = [0, 68];
const FACE: [number, number] = [0, 130];

interface Mood {
  isGlad?: boolean;
  /**
   * Moves the hair too, except the lady's.
   */
  head: Move;
  arm: Move;
  body?: Move;
}

function figure(who: string, { isGlad, head, arm, body = {} }: Mood): Layer[] {
  // Chooses the face and the arm together. The glad face gets no eyelids.
  const look = isGlad ? 'win' : 'idle';
  const eyelids = { art: `${who}-face-blink`, at: FACE, move: blink([2300, 5600], 120, ROUND) };
  const layers: Layer[] = [
    { art: `${who}-back`, pivot: [-24, -24], move: sway(1, ROUND) },
    // The lady's hair falls down her back.
    { art: `${who}-hair`, pivot: NECK, move: who === 'lady' ? [] : head },
    { art: `${who}-body` },
    {
      pivot: NECK,
      move: head,
      layers: [
        { art: `${who}-head` },
        { art: `${who}-face-${look}`, at: FACE },
        ...(isGlad ? [] : [eyelids]),
      ],
    },
    { art: `${who}-arm-${look}`, pivot: [48, 36], move: arm },
  ];
  // Pivoted on the feet, so that they stay put while the body breathes: 640 above them, at the top
  // edge, 0.006 makes about 4.
  return [{ pivot: FEET, move: [wave('scaleY', 0.994, 1.006, ROUND / 2), body], layers }];
}

/**
 * Times are in ms. The head is upright again at 3200, just as the musing ends after 6400 / 2000 =
 * 3.2 seconds.
 */
const tilt: Move = {
  angle: { 0: 0, 700: [5, 'sineInOut'], 2400: 5, 3200: [0, 'sineInOut'] },
};

const puppetOf = (who: string): Puppet => ({
  folder: ROLE_ART,
  size: FIGURE_SIZE,
  animations: {
    [Pose.greeting]: {
      seconds: GREETING / 1000,
      layers: figure(who, {
        isGlad: true,
        head: sway(4, GREETING),
        arm: sway(6, GREETING / 3),
        body: hops([16, 10], 320),
      }),
    },
    [Pose.idle]: {
      seconds: ROUND / 1000,
      layers: figure(who, { head: sway(1.5, ROUND), arm: sway(3, ROUND / 2) }),
    },
    [Pose.musing]: { seconds: ROUND / 2000, layers: figure(who, { head: tilt, arm: sway(5, ROUND / 4) }) },
  },
});

/**
 * Goes down through the nested layers, because `figure` wraps its parts in one outer layer. A
 * layer without art is kept, and the puppet passed in is not changed.
 */
const bare = ({ layers, ...layer }: Layer): Layer => ({
  ...layer,
  layers: layers?.filter(({ art }) => !String(art).endsWith('-back')).map(bare),
});

/** For a place that is too narrow for the ribbon behind the figure. */
export const withoutRibbon = (puppet: Puppet): Puppet => ({
  ...puppet,
  animations: Object.fromEntries(
    Object.entries(puppet.animations ?? {}).map(([pose, one]) => [
      pose,
      { ...one, layers: one.layers?.map(bare) },
    ]),
  ),
});

/** As the names of a role's pictures begin. */
export const figureName = (roleId: number): string => (roleId === WHITE_LADY ? 'lady' : 'mascot');

for (const roleId of [MASCOT, WHITE_LADY]) {
  const { spine, sound } = RoleConfig.role[roleId]!;
  setPuppets([[spine, puppetOf(figureName(roleId))]]);
  // The editions are taken from `path`, so a text without a sound of its own edition is passed
  // over.
  for (const { tip, path } of [...sound.loginList, ...sound.hallList])
    setVoiceTexts(Object.keys(path).map(edition => [path[edition]!, tip[edition]!]));
}
