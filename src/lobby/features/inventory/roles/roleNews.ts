import { skillsOf } from './roleConfig';
import { roleData } from './roleData';
import { hasPlayedAll, hasReadStory } from './roleRecords';

export const hasNewLines = (roleId: number): boolean =>
  !hasPlayedAll(roleId, roleData.getAllSoundList(roleId));

const hasGift = (roleId: number): boolean =>
  skillsOf(roleId).some(({ isGetAward }) => isGetAward) && !roleData.getAwardState(roleId);

/** Whether there is something to claim, to hear or to read of a role, owned or not. */
export const hasNews = (roleId: number): boolean =>
  hasGift(roleId) || hasNewLines(roleId) || !hasReadStory(roleId);
