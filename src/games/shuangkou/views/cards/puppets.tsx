import { moves, type Puppet } from '#engine';
import { CardFace } from './CardFace';
import { backPicture, CARD } from './cardArt';

const { go, after, pop, wave, fadeIn } = moves;

/** The shown card comes up face down, turns over and glows. */
export const revealOf = (card: number): Puppet => ({
  folder: '42038:res/texture/hand/',
  animations: {
    Liangpai: {
      seconds: 1.8,
      layers: [
        {
          scale: 0.6,
          until: 1800,
          layers: [
            {
              art: 'reveal-glow',
              scale: CARD.artScale,
              from: 300,
              move: [fadeIn(), wave('scale', 1, 1.08, 700)],
            },
            {
              art: backPicture(0),
              scale: CARD.artScale,
              until: 300,
              fade: 0,
              move: [pop(), after(200, go('scaleX', 1, 0, 100, 'quadIn'))],
            },
            { node: <CardFace card={card} />, from: 300, move: go('scaleX', 0, 1, 140) },
          ],
        },
      ],
    },
  },
});
