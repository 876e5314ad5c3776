import { type Layer, moves, type Puppet } from '#engine';
import { art } from '#kit';
import { GAME_ID_STR } from '../../model/gameConfig';
import { SEAT_PLACES } from '../seats/places';
import { centreArt, effectArt } from '../tableArt';

const { after, fadeIn, go, hops, pop } = moves;
const folder = effectArt();

/** The fee is taken above the pile, which may be dealing already. */
export const FEE_PLACE: [number, number] = [30, 238];
const POUCH: [number, number] = [-112, 2];

const band = (width: number, until: number): Layer => ({
  art: centreArt('notice'),
  size: [width, 72],
  until,
  move: [fadeIn(150), go('scaleX', 0.4, 1, 200)],
});

const coins = SEAT_PLACES.map(({ head: [x, y] }): Layer => {
  const from = { x: x - FEE_PLACE[0] - POUCH[0], y: y - FEE_PLACE[1] - POUCH[1] };
  const move = [go('x', from.x, 0, 400, 'quadInOut'), go('y', from.y, 24, 400)];
  return { art: art('icon-coin'), size: [40, 40], at: POUCH, until: 440, fade: 60, move };
});

export const fee: Puppet = {
  folder,
  layers: [
    band(440, 1600),
    ...coins,
    { art: 'fee-pouch', at: POUCH, scale: 0.66, until: 1600, move: [pop(), after(400, hops([12, 5], 160))] },
  ],
  animations: { duijufei: { seconds: 1.6, events: { add_img0: 25, add_img: 87.5 } } },
};

const DECK = `${GAME_ID_STR}:res/texture/buttons/cut-deck`;

export const cut: Puppet = {
  folder,
  layers: [
    band(620, 1200),
    {
      at: [0, 104],
      until: 1200,
      move: pop(),
      layers: [
        // The upper half is lifted off, and comes back as this one, underneath.
        { art: DECK, from: 600, move: [go('x', 70, 0, 250, 'quadInOut'), go('y', 66, 0, 250, 'quadInOut')] },
        { art: DECK, move: after(600, go('y', 0, 16, 250)) },
        {
          art: DECK,
          at: [0, 16],
          until: 600,
          fade: 0,
          move: after(350, { ...go('x', 0, 70, 250), ...go('y', 0, 50, 250) }),
        },
        { art: 'cut-slash', at: [0, 4], from: 150, until: 480, move: go('x', -150, 70, 200) },
      ],
    },
  ],
  animations: { animation: { seconds: 1.2 } },
};
