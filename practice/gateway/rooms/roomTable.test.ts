import { expect, it } from 'vitest';
import { RoomFlag, RoomModeType } from '#session/rooms/roomCodes';
import { testWorld } from '../world.fixture';
import { type Room, roomTable } from './roomTable';

const goldRooms = roomTable
  .flatMap(({ rooms }) => rooms)
  .filter(({ mode, flag }) => mode !== RoomModeType.RM_ROOM_BOX && flag !== RoomFlag.onlineMatch);
const takes = ({ entry: [least, most = Infinity] }: Room, gold: number) => gold >= least && gold <= most;

it('seats a newcomer in the first room of each game', () => {
  const { gold } = testWorld().players.known('new', 'new');
  expect(goldRooms.filter(room => room.level === 0 && !takes(room, gold))).toEqual([]);
});

it('leads whoever outgrows a room to one where he can lose a hundred stakes', () => {
  const harsh = goldRooms.flatMap(({ game, group, name, entry: [, most = Infinity] }) => {
    const others = goldRooms.filter(room => room.game === game && room.group === group);
    // The table moves him to the dearest that takes him.
    const next = others.filter(room => takes(room, most + 1)).at(-1);
    return next && most < 100 * next.base ? [`${game}: from ${name} to ${next.name}`] : [];
  });
  expect(harsh).toEqual([]);
});
