import * as GameProtocol from '#net/game/gameMessages';
import { Player } from '../Player';
import type { Sitter, Table } from './Table';
import { tableGames } from './tableGames';

const { PlayerStateInfo, RespUserInfo } = GameProtocol;

/** Where a player sits, for the lobby's code. */
export function seatInfo(table: Table, player: Player): GameProtocol.PlayerStateInfo {
  const { areaid, numid } = player;
  return new PlayerStateInfo({
    areaid,
    numid,
    table_id: table.number,
    sit_order: table.seats.indexOf(player),
  });
}

/** Who sits in a seat, and with which head. */
export function userInfo({ seats }: Table, sitter: Sitter): GameProtocol.RespUserInfo {
  const { areaid, gold, headid, nickname, numid } = sitter;
  const sdheadurl = sitter instanceof Player ? sitter.world.currentUrl(sitter.portraitUrl) : '';
  const ext = Buffer.from(JSON.stringify({ seat: seats.indexOf(sitter), nickname, gold, headid, sdheadurl }));
  return new RespUserInfo({ areaid, numid, ext });
}

/** The player's screen is ready for the table: he learns who is there, and then the game takes over. */
export function arrive(table: Table, player: Player, hasChangedTable = false): void {
  const link = player.links.lobby;
  if (!link) return;
  link.codec.gameId = tableGames.get(table.room.game)?.messages;
  for (const sitter of table.seats) if (sitter) link.send(userInfo(table, sitter));
  // At a private table the others have been waiting for him.
  for (const friend of table.players) if (friend !== player) friend.send(userInfo(table, player));
  table.begin();
  table.play?.show(player, hasChangedTable);
}
