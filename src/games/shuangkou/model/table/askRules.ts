import { ENUM_GAME_MODE } from '../rules/cardRules';
import type { RoomRules } from './room';
import { table } from './table';

/** The `nBoxMode` of a private room. */
const PRIVATE = 1;
/** The `nBombMultiType` or `nBombGongType` of a room where bombs earn nothing. */
export const BOMBS_OFF = 2;

export const MODE_WORDS: Readonly<Record<number, string | undefined>> = {
  [ENUM_GAME_MODE.ZW_GAME_STEP_MWSK]: 'Mesrin',
  [ENUM_GAME_MODE.ZW_GAME_STEP_SVSK]: 'Sarvo',
  [ENUM_GAME_MODE.ZW_GAME_STEP_VQSK]: 'Fenka',
};

const rules = (): RoomRules => table.room.gameConfig;
const isOn = (value = 0): boolean => value > 0;

function ruleString(rules: RoomRules): string {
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

/** The room, its rules and its stakes. */
export const askRules = {
  /** 0 until the server has named the table. */
  getGameId: (): number => table.room.gameID,
  /** The game that the player has joined. */
  getPlayerGameID: (): number => table.room.playerGameConfig?.nGameID || table.room.gameID,
  isFupanMode: (): boolean => table.lasting.isFupan,
  isBoxMode: (): boolean => rules().nBoxMode === PRIVATE,
  isAuditionGameRoom: (): boolean => table.lasting.bAuditionRoom,
  isAuditionGameRoomTV: (): boolean => table.lasting.bAuditionRoomTV,
  isContestRoom: (): boolean => table.lasting.bAuditionRoom || table.lasting.bAuditionRoomTV,

  getGameConfig: rules,
  getRuleString: (): string => ruleString(rules()),
  getGameMode: (): number => rules().nGameMode ?? ENUM_GAME_MODE.ZW_GAME_STEP_VQSK,
  /** No joker is wild. */
  isClassic: (): boolean => rules().nGameMode === ENUM_GAME_MODE.ZW_GAME_STEP_MWSK,
  getTWZMode: (): number => rules().nTWZ ?? 0,
  getSixJunksMode: (): number => rules().n6JunksLimit ?? 0,
  getSarvoLianZha: (): boolean => rules().nSarvoLianZha === 1,
  getLianZhaBuDai: (): boolean => table.lasting.lianZhaBuDai,
  getIsOpenCard: (): boolean => rules().nOpenCards === 1,
  getIsDoubleBomb: (): boolean => table.room.playerGameConfig?.bDoubleBomb ?? false,
  getCanEscape: (): boolean => rules().nCanEscape === 1,
  getEnableRememberCard: (): boolean => table.room.enableRememberCard,

  getCanMix: (): number => rules().nCanMix ?? 0,
  getMixFee: (): number => rules().nMixFee ?? 0,
  getFreeMixCardCount: (): number => table.lasting.freeMixCardCount,

  getBase: (): number => table.lasting.baseScore,
  /** What a double, a single and a flat win count. */
  getSKMulValue: (): number[] => [rules().nSKMultType === 1 ? 4 : 3, 2, 1],
  getGameMut: () => table.lasting.gameMut,
  getGameZhang: () => table.lasting.gameZhang,

  getProps: () => table.lasting.props,
  getPropById: (id: number) => table.lasting.props.find(prop => prop.id === id) ?? null,
  getTicketActInfo: () => table.room.ticketActInfo,
};
