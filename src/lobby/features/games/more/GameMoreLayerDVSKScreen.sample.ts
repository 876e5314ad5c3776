import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { HallData } from '#lobby/base/data/hallData';
import { gameMoreLayer } from './gameMoreLayer';

export default sample('gameMoreLayer', {
  before: fillRooms,
  show: ({ view }) => view(gameMoreLayer).setMoreGameList(2, HallData.getGameListConfig().slice(2)),
});
