/*
 * Sends broken bodies through PacketCodec.decode for the message classes of each family and checks
 * that decoding neither throws nor yields an outsized result. Each class gets 600 bodies: two of
 * three are random, the third is a sound body cut short. Classes with a cmdid travel inside
 * RespGameCliProtocol, the others directly under their own process and xyid. What decodes is
 * packed again and becomes the next sound body to cut.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import * as srs from '../connection/srsMessages';
import * as game from '../game/gameMessages';
import { gameMessage, i32, i64, list, protobufMessages } from '../messages/declare';
import { HandWritten } from '../messages/HandWritten';
import type { GameMessageClass, Message, MessageClass } from '../messages/Message';
import { CarrierId, Processid } from '../messages/Processid';
import { type Family, ProtocolRegistry } from '../messages/ProtocolRegistry';
import * as samples from '../messages/samples.fixture';
import * as relay from '../relay/messages/relayMessages';
import * as custom from '../services/customMessages';
import * as exchange from '../services/exchangeMessages';
import * as im from '../services/imMessages';
import * as place from '../services/playerPlaceMessages';
import * as prop from '../services/propMessages';
import * as tool from '../services/toolMessages';
import { LONGEST_BODY } from '../streams/ProtocolBistream';
import { ProtocolBostream } from '../streams/ProtocolBostream';
import * as mahjong from '../table/mahjongMessages';
import * as room from '../table/roomMessages';
import { PacketCodec } from './PacketCodec';
import { PacketFlag, PacketHeadLength, writeHead } from './packetHead';

const carriers = protobufMessages(
  { Carrier: { cmd_id: [1, 'int32'], message: [2, 'bytes'] } },
  Processid.game140,
);

class RespGameCliProtocol extends carriers('Carrier', CarrierId.toClient) {}

/**
 * One count governs both lists, so a damaged nPropTypeCount inflates them together.
 */
const props = {
  msgHeadProps: class extends gameMessage(2016, {
    nSeat: i32,
    nPropTypeCount: i32,
    nPropID: list(i32, 'nPropTypeCount'),
    nPropCount: list(i64, 'nPropTypeCount'),
  }) {},
};

/** The carriers are unpacked on the way and never delivered themselves. */
const without = ({ RespGameCliProtocol: _, ...family }: Family): Family => family;

/** Every family whose messages a server can send. */
const families: Family[] = [
  samples,
  props,
  srs,
  without(game),
  without(relay),
  tool,
  prop,
  place,
  custom,
  im,
  exchange,
  room,
  mahjong,
];

/** Bytes of any length below the given one, the same in every run; small and extreme ones make the worst counts. */
function randomBytes(): (below: number) => Uint8Array {
  let state = 1;
  const next = (below: number) => {
    // Math.imul keeps the low 32 bits and >>> 0 makes them unsigned, so the quotient below stays
    // under 1 and the result under `below`.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * below);
  };
  // All four candidates are computed before one is picked, so each byte is 0, 0 to 3, 255 or
  // anything, with about equal chance.
  return below => Uint8Array.from({ length: next(below) }, () => [0, next(4), 0xff, next(256)][next(4)]);
}

function packetOf(processid: number, xyid: number, body: Uint8Array): Uint8Array {
  const packet = new Uint8Array(PacketHeadLength.base + body.length);
  // With no flag set the body goes in as plain bytes; five of them make a packet of 17.
  writeHead(packet, { flag: PacketFlag.none, length: body.length, xyid, processid, appid: 0 });
  packet.set(body, PacketHeadLength.base);
  return packet;
}

/** A registry for each family: the ids of the desktop shell's are those of the game service. */
function codecFor(family: Family): PacketCodec {
  const registry = new ProtocolRegistry();
  registry.addProtocol({ RespGameCliProtocol });
  registry.addProtocol(family);
  registry.addGameProtocol(family, 1);
  registry.setCurGameId(1);
  return new PacketCodec(registry);
}

const classes = families.flatMap(family => {
  const codec = codecFor(family);
  return Object.entries(family)
    .filter(([, type]) => typeof type === 'function')
    .map(([name, type]) => [name, type as MessageClass & GameMessageClass, codec] as const);
});

// Dropped bodies are expected here in great numbers, and their log lines would bury the test
// report.
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

/** Written with room for what damage may have made of it. */
const bodyOf = (message: Message): Uint8Array =>
  message instanceof HandWritten
    ? message.bostream(new ProtocolBostream(2 * LONGEST_BODY)).getBuff()
    : message.pack();

it.each(classes.filter(([, type]) => type.xyid || type.cmdid))('%s outlives any body', (_, type, codec) => {
  const random = randomBytes();
  /** A sound one, which is then cut off anywhere. */
  let whole = new Uint8Array(0);
  // Counts what was decoded; without it the test would also pass if every body were dropped.
  let read = 0;
  let largest = 0;
  for (let i = 0; i < 600; i++) {
    // The cut is shorter than `whole` unless that is still empty: random(10) has 0 to 9 bytes, and
    // only its length is used.
    const body = i % 3 ? random(i) : whole.subarray(0, random(whole.length).length);
    const packet = type.cmdid
      ? packetOf(
          Processid.game,
          CarrierId.toClient,
          new RespGameCliProtocol({ cmd_id: type.cmdid, message: body }).pack(),
        )
      : packetOf(type.processid!, type.xyid, body);
    const received = codec.decode(packet);
    if (!received) continue;
    read++;
    if (i % 3) whole = Uint8Array.from(bodyOf(received.protocol));
    largest = Math.max(largest, JSON.stringify(received.protocol).length);
  }
  expect(read).toBeGreaterThan(0);
  // A damaged count may claim billions of entries; the bound fails if a list is built to that
  // claim and not to the few hundred bytes present.
  expect(largest).toBeLessThan(400_000);
});
