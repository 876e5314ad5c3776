/** Players wait in line to be matched. */
const LINEUP = 220;
const NORMAL = 4;

/** The rooms that the desktop shell can name. */
const RoomListConfig: readonly { roomId: number; roommode: number }[] = [
  { roomId: 1000706508, roommode: LINEUP },
  { roomId: 1000706513, roommode: LINEUP },
  { roomId: 1000706545, roommode: LINEUP },
  { roomId: 1000706564, roommode: NORMAL },
  { roomId: 1000706565, roommode: LINEUP },
  { roomId: 1000706566, roommode: LINEUP },
  { roomId: 1000706567, roommode: LINEUP },
  { roomId: 1000706568, roommode: NORMAL },
  { roomId: 1000706569, roommode: LINEUP },
  { roomId: 1000706570, roommode: LINEUP },
  { roomId: 1000706571, roommode: LINEUP },
  { roomId: 1000706583, roommode: LINEUP },
  { roomId: 1000706584, roommode: LINEUP },
  { roomId: 1000706585, roommode: NORMAL },
  { roomId: 1000706586, roommode: LINEUP },
];

export const isLineupRoom = (id: number): boolean =>
  RoomListConfig.some(({ roomId, roommode }) => roomId === id && roommode === LINEUP);
