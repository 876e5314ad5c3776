import type { Feature } from '../../gateway/Feature';
import type { Player } from '../../gateway/Player';
import { roomTable } from '../../gateway/rooms/roomTable';
import { openSession } from '../../gateway/sessions';
import { refused } from '../../gateway/web/forPlayer';

/** The server that keeps his seat, or else that of the game's room that is advised for his gold. */
function serverFor(player: Player, game: number): number | undefined {
  const held = player.world.rooms.tableOf(player);
  if (held) return held.room.game === game ? held.server : undefined;
  const rooms = roomTable
    .flatMap(({ rooms }) => rooms)
    .filter(room => room.game === game && room.privateKind === undefined);
  const { gold } = player;
  return rooms.find(({ advised: [from, to = gold] }) => from <= gold && gold <= to)?.servers[0];
}

/** The desktop shell's own lobby: it logs the guest of a device in, and names player and room for a table's page. */
export const desktop: Feature = {
  pages: {
    'POST /desktop/enter'(fields, { players, rooms }) {
      const device = fields.get('device');
      const game = Number(fields.get('game'));
      if (!device || !roomTable.some(each => each.game === game)) return;
      const player = players.known(`device ${device}`);
      const rid = serverFor(player, game);
      if (!rid)
        return refused(rooms.tableOf(player) ? '您还在其他游戏房间中，请完成游戏后再试！' : '您的金币不足！');
      const { areaid, numid } = player;
      const ssid = Buffer.from(openSession(player, device)).toString('hex');
      return { userid: numid, ssid, areaid, numid, rid };
    },
  },
};
