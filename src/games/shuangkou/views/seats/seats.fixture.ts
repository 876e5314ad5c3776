import { addLayer } from '#games/common/model/layers';
import { tell } from '../../model/bus';
import { table } from '../../model/table/table';

/** Shows everybody whom the model has seated. */
export function enterAll(): void {
  for (const player of table.seating.players)
    tell(['playerPanel', 'playerInfo'], 'playerEnter', player.localSeat, player);
}

/** Opens and fills what stands along the table's upper edge. */
export async function openSurroundings(): Promise<void> {
  await Promise.all((['tableLayer', 'menuLayer', 'extraInfoLayer'] as const).map(name => addLayer(name)));
  for (const event of ['setRoomTitle', 'setGameMode', 'gameStart', 'gameZhang', 'gameMut'] as const)
    tell('tableLayer', event);
  tell('menuLayer', 'showChangeBtn', true);
}
