/*
 * Measures how many packets a second one codec writes and another reads, and prints that rate as a
 * share of what a cipher reaches alone on the same packed body.
 */
import './quiet';

import { ProtocolRegistry } from '#net/messages/ProtocolRegistry';
import { Encrytion } from '#net/packet/Encrytion';
import { PacketCodec } from '#net/packet/PacketCodec';
import { ToolProtocol } from '#net/services/ToolProtocol';

/** Packets of about 1 kB a second, written and read, beside the bare cipher on the same bytes. */
const registry = new ProtocolRegistry();
registry.addProtocol(ToolProtocol);
const server = new PacketCodec(registry, new Encrytion(), 'server');
const client = new PacketCodec(registry, new Encrytion());
const cipher = new Encrytion();
const reply = new ToolProtocol.RespAwardInfo({
  error_code: 0,
  msg: `SkLobbyStore|${'0123456789'.repeat(100)}`,
});
const body = reply.pack() as Uint8Array;

/**
 * The first 2000 runs go untimed, to warm up the code. The clock is read once per 100 runs, and
 * the rate divides by the time really spent.
 */
function perSecond(run: () => void): number {
  for (let i = 0; i < 2000; i++) run();
  const start = performance.now();
  let times = 0;
  while (performance.now() - start < 1000) for (let i = 0; i < 100; i++, times++) run();
  return (times / (performance.now() - start)) * 1000;
}

const packets = perSecond(() => {
  if (!client.decode(server.encode(reply) as Uint8Array)) throw new Error('the packet was not read');
});
const bare = perSecond(() => void cipher.decrypt(cipher.encrypt(body)));
/**
 * 30,000 packets against 40,000 bare runs a second give 75.
 */
const share = Math.round((packets / bare) * 100);
console.info(
  `packets of ${body.length} bytes: ${Math.round(packets)} a second written and read, ${share} % of the bare cipher`,
);
