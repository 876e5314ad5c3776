import { type Layer, type Move, moves, type Puppet, type PuppetAnimation, scatter } from '#engine';
import { art } from '#kit';
import { offerArt, shopArt } from '#lobby/base/offer/index';
import { cardArt } from './awardLook';
import { type TableKey, TableKeyString } from './monthConfig';

const { fadeIn, hops, pop, spin, wave } = moves;

/** The mascot at rest, by the card and by whether it is held. */
export const animationWating = [
  ['animation1', 'animation3'],
  ['animation2', 'animation4'],
];

/** From one card to the other, by whether each is held. */
export const animationPlaying = (left: TableKey, wasHeld: number, isHeld: number): string =>
  `animation1_${1 + left + 2 * isHeld + 4 * wasHeld}`;

export const animationBuy = ['animation1', 'animation2'];

const figure = (move: Move): Layer[] => [{ art: offerArt('mascot'), pivot: [0, -310], move }];

const resting: PuppetAnimation = { seconds: 3.2, layers: figure(wave('scaleY', 1, 1.012, 3200)) };
const hopping: PuppetAnimation = { seconds: 0.32, events: { add_img: 30 }, layers: figure(hops([36], 320)) };

export const mascot: Puppet = {
  animations: Object.fromEntries([
    ...animationWating.flat().map(name => [name, resting]),
    ...[1, 2, 3, 4, 5, 6, 7, 8].map(number => [`animation1_${number}`, hopping]),
  ]),
};

const arrival = (card: string): PuppetAnimation => ({
  seconds: 1,
  layers: [
    { art: art('rays'), scale: 1.4, move: [fadeIn(), spin(8000)] },
    {
      art: cardArt(`card-${card}`),
      scale: 1.25,
      move: [pop(0.2, 420), { angle: { 0: -24, 420: [0, 'backOut'] } }],
    },
    ...scatter({ art: shopArt('sparkle'), from: 200 }, { count: 16, reach: 440, ms: 800, fall: 40 }),
  ],
});

export const purchase: Puppet = {
  animations: Object.fromEntries(animationBuy.map((name, card) => [name, arrival(TableKeyString[card])])),
};
