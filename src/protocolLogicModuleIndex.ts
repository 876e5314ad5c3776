/**
 * The protocol layer in one import, for bundles that are written against it as a whole. Loading it registers the messages
 * of every service, and puts the layer and the message packages where scripts find them by name.
 */
import { featureModule as ProtocolLogicModule } from '#framework/featureModule';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { GameProtocol } from '#net/game/GameProtocol';
import { BaseGameProtocol } from '#net/messages/BaseGameProtocol';
import { BaseProtocol } from '#net/messages/BaseProtocol';
import { auth } from '#net/messages/catalogue/auth';
import { award_cli } from '#net/messages/catalogue/award_cli';
import { game_cli } from '#net/messages/catalogue/game_cli';
import { grade_rank_cli } from '#net/messages/catalogue/grade_rank_cli';
import { im_cli } from '#net/messages/catalogue/im_cli';
import { lobby_cli } from '#net/messages/catalogue/lobby_cli';
import { playerplace_cli } from '#net/messages/catalogue/playerplace_cli';
import { prop_cli } from '#net/messages/catalogue/prop_cli';
import { SRS } from '#net/messages/catalogue/SRS';
import { Processid, WsStatus } from '#net/messages/Processid';
import { ProtocolManager, protocolManager } from '#net/messages/ProtocolManager';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { ImProtocol } from '#net/services/ImProtocol';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { PropProtocol } from '#net/services/PropProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { ProtocolBistream } from '#net/streams/ProtocolBistream';
import { ProtocolBostream } from '#net/streams/ProtocolBostream';
import { QVLProtocol } from '#net/table/QVLProtocol';
import { RoomProtocol } from '#net/table/RoomProtocol';

const packages = {
  auth,
  award_cli,
  game_cli,
  grade_rank_cli,
  im_cli,
  lobby_cli,
  playerplace_cli,
  prop_cli,
  SRS,
};

const protocolLayer = {
  SrsProtocol,
  ToolProtocol,
  RoomProtocolEx: GameProtocol,
  GameProtocol,
  ImProtocol,
  QVLProtocol,
  PropProtocol,
  RoomProtocol,
  PlayerPlaceProtocol,
  Processid,
  ProtocolManager,
  PtoM: ProtocolManager,
  ProtocolBistream,
  ProtocolBostream,
  BaseGameProtocol,
  BaseProtocol,
};

ProtocolLogicModule.add({ protocolLayer, ...packages });

export {
  auth,
  award_cli,
  BaseGameProtocol,
  BaseProtocol,
  CustomProtocol,
  ExchangeProtocol,
  GameProtocol,
  game_cli,
  grade_rank_cli,
  HallRelayProtocol,
  ImProtocol,
  im_cli,
  lobby_cli,
  PlayerPlaceProtocol,
  Processid,
  PropProtocol,
  ProtocolBistream,
  ProtocolBostream,
  ProtocolLogicModule,
  ProtocolManager,
  ProtocolManager as PtoM,
  playerplace_cli,
  prop_cli,
  protocolLayer,
  protocolManager,
  QVLProtocol,
  RoomProtocol,
  SRS,
  SrsProtocol,
  ToolProtocol,
  WsStatus,
};
