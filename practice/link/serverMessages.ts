import { FWProtocol } from '#games/common/model/frame/FWProtocol';
import { FWProtocol2 } from '#games/common/model/frame/FWProtocol2';
import { GAME_ID_STR as MAHJONG } from '#games/mahjong/model/config/gameConfig';
import { GLProtocol2 } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 } from '#games/mahjong/model/messages/QVLProtocol2';
import { GAME_ID_STR as CARDS } from '#games/shuangkou/model/gameConfig';
import { GLProtocol } from '#games/shuangkou/model/messages/GLProtocol';
import * as SrsProtocol from '#net/connection/srsMessages';
import * as GameProtocol from '#net/game/gameMessages';
import { ProtocolRegistry } from '#net/messages/ProtocolRegistry';
import * as HallRelayProtocol from '#net/relay/messages/relayMessages';
import * as CustomProtocol from '#net/services/customMessages';
import * as ExchangeProtocol from '#net/services/exchangeMessages';
import * as ImProtocol from '#net/services/imMessages';
import * as PlayerPlaceProtocol from '#net/services/playerPlaceMessages';
import * as PropProtocol from '#net/services/propMessages';
import * as ToolProtocol from '#net/services/toolMessages';

/** The messages that a server can read: every service's, and those of the games. */
export const serverMessages = new ProtocolRegistry();

const services = [
  CustomProtocol,
  ExchangeProtocol,
  ImProtocol,
  PlayerPlaceProtocol,
  PropProtocol,
  ToolProtocol,
];
for (const family of [SrsProtocol, GameProtocol, ...services]) serverMessages.addProtocol(family);

// Clients ask for their money with a hand-written body on every link.
serverMessages.addProtocol({ processid: HallRelayProtocol.processid, ReqSR: HallRelayProtocol.ReqSR });
serverMessages.addProtocolCef(HallRelayProtocol);

for (const family of [FWProtocol, GLProtocol]) serverMessages.addGameProtocol(family, CARDS);
for (const family of [FWProtocol2, QVLProtocol2, GLProtocol2])
  serverMessages.addGameProtocol(family, MAHJONG);
