import { UserData } from '#session/userData';

/** The head of a player whom only his record shows, as in a replay. It has no picture's address, but the own is known. */
export function recordedHead(userId: number, headid: number): { headid: number; headUrl: string } {
  const { AI_HEAD_ID, THIRD_HEAD_ID, aiHeadUrl, headUrl } = UserData;
  const own: Record<number, string | undefined> = { [AI_HEAD_ID]: aiHeadUrl, [THIRD_HEAD_ID]: headUrl };
  return { headid, headUrl: (userId === UserData.getSelfUserID() && own[headid]) || '' };
}
