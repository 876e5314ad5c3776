import { fields, Node, Toggle } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { audiomanager } from '#framework/sound/audiomanager';
import { sound } from '#framework/sound/sound';
import { pfbm } from '#framework/ui/pfbm';
import { isAndroidMode } from '#framework/util/builds';
import { Closable } from '#framework/views/closable';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { openPermissions } from '../permissions';
import type { Agreement, AgreementPages } from './agreementPages';
import { beginWithMandarin, dialects, trialClip } from './dialects';
import { clearCache, switchAccount } from './upkeep';

export type Panel = 'setCertificateLayer' | 'setGamblingLayer' | 'setVersionLayer' | 'ZhuXiao';

/** Only the lobby can log a player out. */
export const isInLobby = (): boolean => getSceneName() === SceneName.hall;

/** What both variants of the settings do. */
export abstract class SettingsView extends fields(Closable, {
  Node_music: Toggle,
  Node_effect: Toggle,
  Button_LanguageList: [Toggle],
  BtnCertificate: Node,
  BtnThirdShare: Node,
}) {
  protected abstract readonly pages: AgreementPages;

  override hears() {
    return {
      closeCallback: (closed: () => void): void => {
        this.whenClosed = closed;
      },
    };
  }

  override onEnable(): void {
    beginWithMandarin();
    (this.Button_LanguageList[audiomanager.getDubs()] ?? this.Button_LanguageList[0]).isChecked = true;
    this.Node_music.isChecked = sound.getMusicOpen();
    this.Node_effect.isChecked = sound.getEffectsOpen();
    this.BtnCertificate.active = this.BtnThirdShare.active = isAndroidMode();
  }

  onBtnMusic(music: Toggle): void {
    if (music.isChecked === sound.getMusicOpen()) return;
    playClick();
    if (!music.isChecked) reportEvent(TK_ID.ZW_TK_EVENT_BTN_CLOSE_MUSIC, '点击关闭音乐');
    sound.switchMusic();
    // Without a track there was nothing to switch.
    music.isChecked = sound.getMusicOpen();
  }

  onBtnEffect({ isChecked }: Toggle): void {
    if (isChecked === sound.getEffectsOpen()) return;
    playClick();
    if (!isChecked) reportEvent(TK_ID.ZW_TK_EVENT_BTN_CLOSE_SOUND, '点击关闭配音');
    sound.switchSound();
  }

  onBtnChangeLanguage({ pressed }: Toggle, dialect: number): void {
    if (!pressed) return;
    playClick();
    audiomanager.setDubs(dialect);
    const { name, event } = dialects[dialect];
    if (event) reportEvent(event, `点击${name}`);
  }

  onBtnDialectTrial(_touch: unknown, dialect: number): void {
    sound.playEffect(trialClip(dialect), false, 'hall');
  }

  onBtnAgreement(_touch: unknown, agreement: Agreement): void {
    playClick();
    this.pages[agreement]();
  }

  onBtnPanel(_touch: unknown, panel: Panel): void {
    playClick();
    pfbm.async().ui(panel).show().playAnimation().autoTop();
  }

  onBtnClearCache(): void {
    playClick();
    clearCache();
  }

  onBtnSetting(): void {
    playClick();
    openPermissions();
  }

  onBtnChange(): void {
    playClick();
    switchAccount();
  }
}
