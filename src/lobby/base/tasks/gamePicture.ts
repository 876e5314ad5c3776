import { GameIDList } from '../data/gameIDList';

const PICTURES: Readonly<Record<number, string>> = {
  [GameIDList.VQSK]: 'cup-cards',
  [GameIDList.TPMJ]: 'tiles',
};

/** What stands before a task that is done by playing this game, or any game. */
export const gamePicture = (gameid = 0): string =>
  `hall:res/texture/parts/${PICTURES[gameid] ?? 'three-cards'}`;
