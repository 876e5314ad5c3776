import { sound } from '#framework/sound/sound';
import type { Timers } from '#games/common/model/Timers';
import { UserData } from '#session/userData';
import { tell } from '../bus';

export function eventHide(): void {
  UserData.isBackground = true;
  sound.stopMusic();
  sound.stopAllEffects();
  sound.setAllOpen(false);
  tell(['dealCard', 'aniLayer', 'baseLayer'], 'eventHide');
}

export function eventShow(timers: Timers): void {
  UserData.isBackground = false;
  tell(['dealCard', 'aniLayer'], 'eventShow');
  timers.after(0, () => {
    sound.setAllOpen(true);
    sound.resumeMusic();
  });
}
