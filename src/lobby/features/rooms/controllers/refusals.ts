/** What the room server writes when it takes nobody else. */
const FULL = '服务器已经人满为患';

export const isFull = (message = ''): boolean => message.includes(FULL);

/** What the player reads when a room server has refused him, by the flag of its answer. */
export function refusalText(flag: number, message = ''): string {
  if (flag === 3) return '您还在其他游戏房间中，请完成游戏后再试！';
  if (flag === 4) return '已经在游戏中,请稍后再试！';
  if (flag === 1 && message.includes('不足')) return '您的金币已不足，请补充后再来~';
  return message || '进房失败，请稍后再试！';
}
