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

export const reply = (name: string, payload: object): string => `${name}|${JSON.stringify(payload)}`;

/** Some scripts leave out the braces. */
export const membersReply = (name: string, payload: object): string =>
  `${name}|${JSON.stringify(payload).slice(1, -1)}`;
