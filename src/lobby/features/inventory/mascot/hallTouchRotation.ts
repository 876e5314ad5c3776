/*
 * Stands the role in use in the lobby, lets it speak after login and after a game, and opens the
 * role screen on a tap. The last role is drawn at the start, and `changeUseRole` redraws the
 * figure later. Voices arrive as replies and are stored in `roleData`; `chooseLine` then turns one
 * into a path and `say` plays it.
 */
import { component, fields } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { getPreSceneName, isGameScene } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { Format } from '#framework/format/format';
import * as read from '#framework/format/read';
import { sound } from '#framework/sound/sound';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { UserData } from '#session/userData';
import { openRoles } from '../roles/openRoles';
import { MASCOT, RoleConfig } from '../roles/roleConfig';
import { roleData } from '../roles/roleData';
import { RoleFigure } from '../roles/roleFigure';
import { lastRole, takeWelcome } from '../roles/roleRecords';
import { RoleFlag, type RoleVoices, readVoices, type WeightedLine } from '../roles/roleReplies';
import { askForVoices } from '../roles/roleRequests';
import { occasionNow, pathOf, pickLine } from './pickLine';
import { RoleKeeper } from './roleKeeper';
import { withFlag } from './takeReplies';

/** The player may also come back from the shop (1) or the rooms (2). */
const FROM_GAME = 3;

/** In the collection edition the role in use stands in the lobby, greets the player and leads to the role screen. */
@activeUIEmit
@component('HallTouchRotation')
export class HallTouchRotation extends fields(RoleKeeper, { roleNode: RoleFigure }) {
  override start(): void {
    super.start();
    const last = lastRole();
    this.roleNode.show(last);
    // With an empty dress record nothing names the role in use, so the last one is taken, or
    // `MASCOT` if `RoleConfig` does not know it.
    if (!Object.keys(UserData.dressPropInfo).length)
      this.changeUseRole(RoleConfig.role[last] ? last : MASCOT);
  }

  override hears() {
    return {
      finishLoginConfig(): void {
        // Voices are asked for only when the player comes from the loading scene, not on a return
        // from elsewhere.
        if (getPreSceneName() === SceneName.loading) askForVoices();
      },
      backToHall(from: number): void {
        // Coming back from the shop or the rooms stays silent.
        if (from === FROM_GAME) say(chooseLine(roleData.getRoleHallSound(), 'hallSound'));
      },
    };
  }

  onGotoRole(): void {
    playClick();
    openRoles(roleData.useId);
    const { CLICK_HALL_CLICK } = THINKDATA_ANALYTICS_CONFIG;
    analyticsController.trackThinkDataInfo(CLICK_HALL_CLICK, { hall_event_click: '13:点击看板娘区域' });
  }

  protected override replies() {
    // Both replies are handled alike and differ only in their flag. A reply without voices starts
    // no welcome.
    const welcomeAt = (flag: number) =>
      withFlag(flag, read.optional(readVoices), voices => voices && this.welcome(voices));
    return {
      ...super.replies(),
      respSkLoginScale: welcomeAt(RoleFlag.loginVoices),
      respSkRoleScale: welcomeAt(RoleFlag.roleVoices),
    };
  }

  protected override onDress(): void {
    // A dress record that arrives during a game changes nothing here.
    if (!isGameScene()) super.onDress();
  }

  protected override changeUseRole(roleId: number): void {
    super.changeUseRole(roleId);
    // The base class takes the change in any case. The figure is touched only while this component
    // is still valid.
    if (this.isValid) this.roleNode.show(roleId);
  }

  private welcome(voices: RoleVoices[]): void {
    // Stored before a line is chosen, because `chooseLine` is given what `roleData` holds.
    roleData.setRoleSoundConfig(voices);
    // The register time is multiplied by 1000 to match the milliseconds of `Date.now()`.
    // `takeWelcome` comes last, so it is called only on the day of registration.
    const isNewcomer =
      Format.isSameDay(HallData.getUserRegisterTime(true) * 1000, Date.now()) && takeWelcome();
    const line = isNewcomer
      ? RoleConfig.sound.welcome(roleData.selectRoleId)
      : chooseLine(roleData.getRoleLoginSound(), 'loginSound');
    say(line);
    // Without a line to speak there is no greeting gesture either.
    if (line) this.roleNode.greet();
  }
}

function chooseLine(
  lines: WeightedLine[] | undefined,
  usual: 'hallSound' | 'loginSound',
): string | undefined {
  const { useId } = roleData;
  const line = pickLine(lines ?? [], occasionNow(), Math.random());
  // No line, or a role in use that `RoleConfig` does not know, ends the chain early with a falsy
  // value, and `say` then plays nothing.
  return line && RoleConfig.role[useId] && pathOf(useId, line, usual);
}

function say(path?: string): void {
  if (path) sound.playEffect(path, false, 'hall');
}

declare module '#framework/uibus/views' {
  interface Views {
    hallTouchRotation: HallTouchRotation;
  }
}
