import { SESSION } from '#framework/util/session';
import type { Player } from './Player';
import { openSession } from './sessions';

/** What a page asks for as "ssid": a session of this player. */
export const ssidOf = (player: Player): string => SESSION.sessionEncode(openSession(player, ''));
