/*
 * Gathers the protocol classes, streams and catalogues under fixed names and hands them to
 * ProtocolLogicModule. This happens as a side effect of loading, so the module has to be imported
 * before other code looks the names up. The keys are what such code relies on: renaming one breaks
 * callers that no import here reveals.
 */
import { SrsProtocol } from './connection/SrsProtocol';
import { GameProtocol } from './game/GameProtocol';
import { BaseGameProtocol } from './messages/BaseGameProtocol';
import { BaseProtocol } from './messages/BaseProtocol';
import { auth } from './messages/catalogue/auth';
import { award_cli } from './messages/catalogue/award_cli';
import { game_cli } from './messages/catalogue/game_cli';
import { grade_rank_cli } from './messages/catalogue/grade_rank_cli';
import { im_cli } from './messages/catalogue/im_cli';
import { lobby_cli } from './messages/catalogue/lobby_cli';
import { playerplace_cli } from './messages/catalogue/playerplace_cli';
import { prop_cli } from './messages/catalogue/prop_cli';
import { SRS } from './messages/catalogue/SRS';
import { Processid } from './messages/Processid';
import { ProtocolManager, PtoM } from './messages/ProtocolManager';
import { ProtocolLogicModule } from './protocolLogicModel';
import { ImProtocol } from './services/ImProtocol';
import { PlayerPlaceProtocol } from './services/PlayerPlaceProtocol';
import { PropProtocol } from './services/PropProtocol';
import { ToolProtocol } from './services/ToolProtocol';
import { ProtocolBistream } from './streams/ProtocolBistream';
import { ProtocolBostream } from './streams/ProtocolBostream';
import { QVLProtocol } from './table/QVLProtocol';
import { RoomProtocol } from './table/RoomProtocol';

/** The protocol layer by name, for code that is loaded later and shares no module with the client. */
export const protocolLayer = {
  SrsProtocol,
  ToolProtocol,
  GameProtocol,
  /** Its older name. */
  RoomProtocolEx: GameProtocol,
  ImProtocol,
  PropProtocol,
  PlayerPlaceProtocol,
  RoomProtocol,
  QVLProtocol,
  Processid,
  ProtocolManager,
  PtoM,
  ProtocolBistream,
  ProtocolBostream,
  BaseGameProtocol,
  BaseProtocol,
};

/**
 * These catalogues stay outside protocolLayer, each under its own name.
 */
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

// The layer goes in as one nested object, while the catalogues are spread beside it. SRS is thus a
// key at the top level and not one of protocolLayer; a catalogue named protocolLayer would replace
// the layer, since the spread comes last.
ProtocolLogicModule.add({ protocolLayer, ...packages });
