import { SrsProtocol } from '#net/connection/SrsProtocol';
import { GameProtocol } from '#net/game/GameProtocol';
import { ProtocolRegistry } from '#net/messages/ProtocolRegistry';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { ImProtocol } from '#net/services/ImProtocol';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { PropProtocol } from '#net/services/PropProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';

/** The messages that a server can read: every service's, and those of the games that it adds. */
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
serverMessages.addProtocol({ ReqSR: HallRelayProtocol.ReqSR });
