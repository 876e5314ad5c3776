import { NORMAL } from '#games/shuangkou/model/gameDefine';
import { tableFeature } from '../common/tableFeature';
import { CardTable } from './CardTable';
import { CARD_GAMES } from './rules/roomRules';

/** The tables of the four card games. */
export const shuangKou = tableFeature({
  games: CARD_GAMES,
  messages: NORMAL.GAMEID,
  begin: table => new CardTable(table),
});
