import { expect, it } from 'vitest';
import { Processid } from '../messages/Processid';
import { protocolManager } from '../messages/ProtocolManager';
import { ProtocolRegistry } from '../messages/ProtocolRegistry';
import { PacketCodec } from '../packet/PacketCodec';
import { HallRelayProtocol } from '../relay/messages/HallRelayProtocol';
import { GameProtocol } from './GameProtocol';

const { ReqProp, ReqSR, RespJoinRoom, XYID } = GameProtocol;

protocolManager.init('def');

it.each([Processid.game, Processid.game140])('raises what comes from process %i under process 1', from => {
  const answer = new RespJoinRoom({ flag: 2, msg_box: { text: [0xb7, 0xbf] } });
  answer.processid = from;
  const packet = new PacketCodec(protocolManager).encode(answer)!;
  expect(protocolManager.decode(packet, 'def')?.protocol).toMatchObject({
    processid: Processid.game,
    xyid: XYID.kRespJoinRoom,
    flag: 2,
    msg_box: { text: Uint8Array.of(0xb7, 0xbf) },
  });
});

it('asks for props and gold in the words of the callers', () => {
  const server = new ProtocolRegistry();
  server.addProtocol(GameProtocol);
  server.addProtocol({ ReqSR: HallRelayProtocol.ReqSR });
  const arrived = (request: object) =>
    new PacketCodec(server).decode(protocolManager.encode(request as never, 'def')!)?.protocol;
  expect(arrived(new ReqProp({ mode: 2 }))).toMatchObject({ first: 2 });
  expect(arrived(new ReqSR({ mode: 3 }))).toMatchObject({ mode: 3 });
  expect(arrived(new HallRelayProtocol.ReqSR())).toMatchObject({ mode: 1 });
});
