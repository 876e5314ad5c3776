import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { type Answers, on } from '../../gateway/answers';
import { Player } from '../../gateway/Player';
import { EMOTION_PACK, hasDress, VOICE_PACK } from '../../gateway/props';
import type { Sitter } from '../../gateway/rooms/Table';
import type { Company } from '../common/Company';

/** The phrases and emotions by their numbers on the wire. The mascot's need a pack. */
const SETS: [from: number, to: number, pack?: number][] = [
  [0, 17],
  [100, 116],
  [200, 217],
  [300, 314],
  [320, 327, VOICE_PACK],
  [400, 413],
  [420, 431, EMOTION_PACK],
];

/** Emotions that are a friendly answer to anything. */
const ANSWERS = [404, 405, 409, 410, 412];
const ANSWER_CHANCE = 0.3;
/** Seconds between two things that one seat says. */
const BREATH = 1;

const maySay = (player: Player, index: number): boolean =>
  SETS.some(([from, to, pack]) => index >= from && index <= to && (!pack || hasDress(player, pack)));

export function chat(company: Company): Answers {
  const { timers, world } = company;
  const lastSaid = new WeakMap<Sitter, number>();

  function say(sitter: Sitter, sIndex: number): boolean {
    const now = world.clock.exactly();
    const last = lastSaid.get(sitter);
    if (last !== undefined && now - last < BREATH) return false;
    lastSaid.set(sitter, now);
    company.tellAll(new GL.msgQiaoPiHua({ sSeat: company.seatOf(sitter), sIndex }));
    return true;
  }

  function answer(): void {
    const computers = company.sitters.filter(sitter => !(sitter instanceof Player));
    if (computers.length) say(world.random.pick(computers), world.random.pick(ANSWERS));
  }

  return [
    on(GL.msgQiaoPiHua, ({ sIndex }, { player }) => {
      const isSaid = maySay(player, sIndex) && say(player, sIndex);
      if (isSaid && world.random() < ANSWER_CHANCE) timers.pause(world.random.between(1.5, 3), answer);
    }),
  ];
}
