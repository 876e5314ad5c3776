/** What the room server writes when it takes nobody else. */
const FULL = '服务器已经人满为患';

/** Flags of a refused join. With the first, only the server's text tells why. */
const Refusal = { explained: 1, inOtherRoom: 3, playing: 4 } as const;

export const isFull = (message = ''): boolean => message.includes(FULL);

/** What the player reads when a room server has refused him, by the flag of its answer. */
export function refusalText(flag: number, message = ''): string {
  if (flag === Refusal.inOtherRoom) return '您还在其他游戏房间中，请完成游戏后再试！';
  if (flag === Refusal.playing) return '已经在游戏中,请稍后再试！';
  if (flag === Refusal.explained && message.includes('不足')) return '您的金币已不足，请补充后再来~';
  return message || '进房失败，请稍后再试！';
}
