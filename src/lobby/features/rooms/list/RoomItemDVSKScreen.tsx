import { art } from '#kit';
import { RoomCard, RoomFacts, WayToGame } from './RoomCard';
import { roomItem_DVSK } from './roomItem_DVSK';

const frames = {
  spriteFrameBg: [1, 2, 3, 4, 5, 6].map(level => art(`level-${level}`)),
  spriteFrameBgEx: ['hall_DVSK:res/texture/rooms/double'],
};

export default (
  <RoomCard name="roomItem" component={roomItem_DVSK} frames={frames}>
    <RoomFacts signed />
    <WayToGame />
  </RoomCard>
);
