import { replayParts } from '#games/common/model/replay/transfer';
import { stepOf, writeReplay } from '#games/common/model/replay/writeReplay';
import type { BaseGameProtocol } from '#net/messages/BaseGameProtocol';
import type { Message } from '#net/messages/Message';
import type { Company } from './Company';

/** The messages that carry a replay of these game messages to a player. */
export function replayFile({ sitters, table, world }: Company, steps: readonly Message[]): Message[] {
  const file = writeReplay(
    table.room.game,
    steps.map(step => stepOf(step as BaseGameProtocol)),
    {
      strRoomName: table.room.name,
      wDeskId: table.number,
      dwGameTime: world.clock.now(),
      InitSeatInfo: sitters.map(({ nickname }, st) => ({ st, strUserName: nickname })),
    },
  );
  return replayParts(file);
}
