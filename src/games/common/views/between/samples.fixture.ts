import { UIEmit } from '#framework/uibus/uiEmit';
import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { RoomData } from '#session/rooms/index';
import { AdviceWindow } from './AdviceWindow';

type Game = '42038' | '42092';

const room = (game: Game, level: number) => RoomData.getRoomItemByVrLv(game, level)!;

export const adviceSample = (game: Game) =>
  sample(`${game}/downUpLayer`, {
    before: fillRooms,
    show: ({ view }) => view(AdviceWindow).open(room(game, 2)),
  });

export function noticeSample(game: Game, layer: 'upLayer' | 'downLayer') {
  const [to, from] = layer === 'upLayer' ? [2, 1] : [1, 2];
  const show = () => UIEmit.emit(layer, 'addScore', room(game, to), room(game, from));
  return sample(`${game}/downUpLayer`, { before: fillRooms, show, wait: 1200 });
}
