import { Component, component, fields, Toggle, ToggleGroup } from '#engine';
import { sound } from '#framework/sound/sound';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { tell } from '../../model/bus';
import { playPress } from '../../model/sounds/play';
import { CLICKS, outCardType, storeOutCardType } from '../hand/outCardType';
import { loadMandarin } from './mandarinPack';
import { LANGUAGE, storedLanguage, storedVoice, storeLanguage, storeVoice, VOICE } from './voiceChoice';

const chosen = (group: ToggleGroup): number => group.toggles.findIndex(({ isChecked }) => isChecked);

function choose(group: ToggleGroup, index: number): void {
  (group.toggles[index] ?? group.toggles[0]).isChecked = true;
}

/** Music, effects, the voice in which the player speaks, and how he discards. A toggle's place is its stored value. */
@component('SettingsPage_42092')
export class SettingsPage extends fields(Component, {
  music: Toggle,
  effect: Toggle,
  toggleContainer_language: ToggleGroup,
  toggleContainer_sex: ToggleGroup,
  outCardTypeToggleGroup: ToggleGroup,
}) {
  showStored(): void {
    storeVoice(storedVoice());
    storeLanguage(storedLanguage());
    choose(this.toggleContainer_sex, storedVoice());
    choose(this.toggleContainer_language, UserData.audioLanguage);
    this.music.isChecked = sound.getMusicOpen();
    this.effect.isChecked = sound.getEffectsOpen();

    this.outCardTypeToggleGroup.toggles[CLICKS.single].interactable = protocolManager.desktopShell;
    choose(this.outCardTypeToggleGroup, outCardType());
  }

  onBtnMusic(): void {
    if (this.music.isChecked === sound.getMusicOpen()) return;
    playPress();
    sound.switchMusic();
    this.music.isChecked = sound.getMusicOpen();
  }

  onBtnEffect(): void {
    if (this.effect.isChecked === sound.getEffectsOpen()) return;
    playPress();
    sound.switchSound();
  }

  onBtnSex(): void {
    playPress();
    storeVoice(chosen(this.toggleContainer_sex));
  }

  onBtnLanguage({ pressed }: Toggle): void {
    const language = chosen(this.toggleContainer_language);
    playPress();
    storeLanguage(language);
    if (language === LANGUAGE.dialect) this.showSecondVoices(true);
    else loadMandarin(pressed, isReady => this.onMandarinLoaded(isReady));
  }

  onOutCardType({ pressed }: Toggle): void {
    if (!pressed) return;
    storeOutCardType(chosen(this.outCardTypeToggleGroup));
    tell('dealCard', 'initOutCardType');
  }

  /** By now the player may have left, or chosen the dialect again. */
  private onMandarinLoaded(isReady: boolean): void {
    if (!this.isValid || chosen(this.toggleContainer_language) !== LANGUAGE.mandarin) return;
    if (isReady) this.setLanguageDef();
    else choose(this.toggleContainer_language, LANGUAGE.dialect);
  }

  /** Mandarin has one voice of each sex. */
  private setLanguageDef(): void {
    choose(this.toggleContainer_sex, chosen(this.toggleContainer_sex) % VOICE.secondWoman);
    this.showSecondVoices(false);
  }

  private showSecondVoices(isShown: boolean): void {
    for (const { node } of this.toggleContainer_sex.toggles.slice(VOICE.secondWoman)) node.active = isShown;
  }
}
