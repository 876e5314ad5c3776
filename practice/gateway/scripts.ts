import type { Reader, Sent } from '#framework/format/read';
import type { Player } from './Player';
import type { World } from './World';

export interface ScriptRequest {
  /** The text of the parameters; most scripts need only what `parameters` holds. */
  data: string;
  parameters: Readonly<Record<string, string | number>>;
  gameid: number;
  player: Player;
  world: World;
}

/**
 * Answers "name|payload". Clients cut at every "|", so the payload can't hold one. Where features share a request
 * type, each answers nothing to what is not its own.
 */
export type Script = (request: ScriptRequest) => string | undefined;

/** A feature's scripts, by request type. */
export type Scripts = Readonly<Record<number, Script>>;

/** For a client that reads a reply with `R` first, and with `Rest` what `R` leaves for later. */
export type Then<R, Rest> = Reader<
  unknown,
  {
    [Field in keyof Sent<R>]: unknown extends Sent<R>[Field] ? Sent<Rest> | undefined : Sent<R>[Field];
  }
>;

/** The reply to a client that reads it with `R`: `reply<typeof readGift>('respGift', { … })`. */
export const reply = <R = never>(name: string, payload?: Sent<R>): string =>
  `${name}|${JSON.stringify(payload ?? {})}`;

/** Some scripts leave out the braces. */
export const membersReply = <R = never>(name: string, payload: Sent<R>): string =>
  `${name}|${JSON.stringify(payload).slice(1, -1)}`;
