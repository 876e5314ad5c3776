import { ENUM_GAME_MODE } from '../rules/cardRules';
import type { RoomRules } from './room';

/** The `nBombMultiType` or `nBombGongType` of a room where bombs earn nothing. */
export const BOMBS_OFF = 2;

export const MODE_WORDS: Readonly<Record<number, string | undefined>> = {
  [ENUM_GAME_MODE.ZW_GAME_STEP_MWSK]: 'Mesrin',
  [ENUM_GAME_MODE.ZW_GAME_STEP_SVSK]: 'Sarvo',
  [ENUM_GAME_MODE.ZW_GAME_STEP_VQSK]: 'Fenka',
};

const isOn = (value = 0): boolean => value > 0;

/** A private room's rules, as its players read them. */
export function ruleWords(rules: RoomRules): string {
  const words = [
    rules.nGameMode !== undefined && MODE_WORDS[rules.nGameMode],
    isOn(rules.nDivided) && `${rules.nDivided}张分`,
    rules.nBombMultiType !== BOMBS_OFF && '炸弹翻倍',
    rules.nBombGongType !== BOMBS_OFF && '炸弹贡献',
    isOn(rules.nSwapSeat) && '换搭档',
    isOn(rules.nOpenCards) && '双明',
    isOn(rules.nNoShuffleCards) && '不洗牌',
    isOn(rules.nPlayTimeLimit) && '出牌限制',
  ];
  return words.filter(Boolean).join(',');
}
