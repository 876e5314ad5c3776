import { FWProtocol2 } from '#games/common/model/frame/FWProtocol2';
import { NORMAL } from '#games/mahjong/model/config/gameConfig';
import { GLProtocol2 } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 } from '#games/mahjong/model/messages/QVLProtocol2';
import { tableFeature } from '../common/tableFeature';
import { MahjongTable } from './MahjongTable';

export const mahjong = tableFeature({
  games: [NORMAL.GAMEID],
  messages: NORMAL.GAMEID,
  families: [FWProtocol2, QVLProtocol2, GLProtocol2],
  begin: table => new MahjongTable(table),
});
