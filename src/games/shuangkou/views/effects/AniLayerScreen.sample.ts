import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { table } from '../../model/table/table';
import { fillPlaces } from './effects.fixture';

const announcement = (show: () => void) => sample('42038/aniLayer', { before: fillPlaces, show, wait: 700 });

export default announcement(() => {
  table.hand.mixCardsSeat = 0;
  tell('aniLayer', 'playPayAni', true);
  tell('aniLayer', 'playMixCardsAni', () => {});
});

export const partners = announcement(() => {
  table.hand.openCardSeat = { playAni: true, firstSeat: 0, secondSeat: 3 };
  tell('aniLayer', 'playOpenCardSeat');
});

export const doubling = announcement(() => tell('aniLayer', 'playDoubleBombAni', 3, 2));
