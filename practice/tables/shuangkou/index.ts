import { FWProtocol } from '#games/common/model/frame/FWProtocol';
import { NORMAL } from '#games/shuangkou/model/gameDefine';
import { GLProtocol } from '#games/shuangkou/model/messages/GLProtocol';
import { tableFeature } from '../common/tableFeature';
import { CardTable } from './CardTable';
import { CARD_GAMES } from './rules/roomRules';

/** The tables of the four card games. */
export const shuangKou = tableFeature({
  games: CARD_GAMES,
  messages: NORMAL.GAMEID,
  families: [FWProtocol, GLProtocol],
  begin: table => new CardTable(table),
});
