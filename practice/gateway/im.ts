import type { HorseData } from '#lobby/base/marquee/runHorseController';
import * as ImProtocol from '#net/services/imMessages';
import type { Player } from './Player';
import type { World } from './World';

/** Tells a player something unasked, if he has an IM link. */
export const pushIm = (player: Player, msg: string): void =>
  player.send(new ImProtocol.PublistIM({ msg }), 'im');

/** A name as it stands out in the marquee. Players choose their names, so these can't bring markup along. */
export const highlighted = (name: string): string => `<color=#FFC94D>${name.replace(/[<>]/g, '')}</color>`;

/** A line for one player's marquee. */
export const pushNews = (player: Player, line: HorseData): void =>
  pushIm(player, JSON.stringify({ imType: 'RUNHORSE', ...line }));

/** A line for the marquee of everybody who is there. */
export function announce(world: World, line: HorseData): void {
  for (const player of world.players.present) pushNews(player, line);
}
