import { NORMAL } from '#games/mahjong/model/config/gameConfig';
import { tableFeature } from '../common/tableFeature';
import { MahjongTable } from './MahjongTable';

export const mahjong = tableFeature({
  games: [NORMAL.GAMEID],
  messages: NORMAL.GAMEID,
  begin: table => new MahjongTable(table),
});
