/*
 * Sends what the role screens ask of the server. Questions go through `ask`, which adds the script
 * number and the lobby id. The award claim uses the controller's `claim` with the same two values,
 * and dressing goes through the prop controller instead.
 */
import { GameConfig } from '#framework/config/gameConfig';
import { lobbyPropController } from '#lobby/base/props/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { WHITE_LADY } from './roleConfig';
import { ROLE_SCRIPT } from './roleReplies';

/** The mascot stores the reply; `answered` is called after that. */
const ask = (parameters: Record<string, number>, answered?: () => void): void =>
  lobbyAwardController.onReqLobbyAward(parameters, ROLE_SCRIPT, GameConfig.lobbyid, answered);

export const askForSkills = (): void => ask({ reqGetRoleSkillInfo: 1, roleId: WHITE_LADY });
export const askForSale = (answered?: () => void): void => ask({ reqRolePropSale: 1 }, answered);
export const askForAwardState = (): void => ask({ reqGetRoleInfo: 1, awardType: 1 });
export const askForVoices = (): void => ask({ reqRoleScale: 1, roleIdx: -1 });
/**
 * The callback is required here, whereas `ask` leaves it optional.
 */
export const claimAward = (answered: () => void): void =>
  lobbyAwardController.claim(
    { reqGetSkillAward: 1, awardType: 1 },
    ROLE_SCRIPT,
    GameConfig.lobbyid,
    answered,
  );
/** Skills are counted from 1 here. */
export const askForBonus = (roleId: number, skillId: number): void =>
  ask({ reqGetRoleSkillBonus: 1, roleId, skillId });

/**
 * The role's id fills both of the first two arguments, so changing one alone would break the pair.
 */
export const dressRole = (roleId: number): void => lobbyPropController.reqDress(roleId, roleId, 1);
