import { type CardRules, ENUM_GAME_MODE, usualRules } from '#games/shuangkou/model/rules/cardRules';
import { shuangKouRules } from '#lobby/features/rooms/private/shuangKouRules';
import type { Room } from '../../../gateway/rooms/roomTable';

/** What holds at a table, under the names and with the values of the messages that tell it. */
export interface RoomRules extends CardRules {
  nBoxMode: number;
  /** The hands of a private room. */
  nMaxRound: number;
  /** The size of the dealt packets. */
  nDivided: number;
  nBoxModeBase: number;
  nBombMultiType: number;
  nBombGongType: number;
  nSwapSeat: number;
  nOpenCards: number;
  nNoShuffleCards: number;
  nPlayTimeLimit: number;
  nCanMix: number;
  nMixFee: number;
  nCanEscape: number;
  nSKMultType: number;
  bDoubleBomb: boolean;
  iBase: number;
  nServicePay: number;
  nMinStartJF: number;
}

/** The two bomb switches are off with a 2. */
const BOMBS = { ON: 1, OFF: 2 };
const BOX_MODE = { PRIVATE: 1, GOLD: 2 };

const { ZW_GAME_STEP_MWSK, ZW_GAME_STEP_SVSK, ZW_GAME_STEP_VQSK } = ENUM_GAME_MODE;

const plainGame = { nBombMultiType: BOMBS.OFF, nBombGongType: BOMBS.OFF, nSwapSeat: 0, nCanEscape: 0 };
const wildGame = { nBombMultiType: BOMBS.ON, nBombGongType: BOMBS.ON, nSwapSeat: 1, nCanEscape: 1 };

const games = new Map([
  [42059, { ...usualRules(ZW_GAME_STEP_MWSK), ...plainGame, nSKMultType: 0, bDoubleBomb: false }],
  [42061, { ...usualRules(ZW_GAME_STEP_SVSK), ...wildGame, nSKMultType: 1, bDoubleBomb: false }],
  [42038, { ...usualRules(ZW_GAME_STEP_VQSK), ...wildGame, nSKMultType: 0, bDoubleBomb: false }],
  [42228, { ...usualRules(ZW_GAME_STEP_VQSK), ...wildGame, nSKMultType: 0, bDoubleBomb: true }],
]);

export const CARD_GAMES: readonly number[] = [...games.keys()];

export const isPrivate = (rules: RoomRules): boolean => rules.nBoxMode === BOX_MODE.PRIVATE;
export const bombsMultiply = (rules: RoomRules): boolean => rules.nBombMultiType !== BOMBS.OFF;
export const bombsContribute = (rules: RoomRules): boolean => rules.nBombGongType !== BOMBS.OFF;

/** `ruleText` is what the owner of a private table has chosen. */
export function roomRules(
  room: Pick<Room, 'game' | 'base' | 'entry' | 'flag' | 'privateKind'>,
  ruleText = '',
): RoomRules {
  const game = games.get(room.game);
  if (!game) throw new Error(`${room.game} is no card game`);
  const gold: RoomRules = {
    ...game,
    nBoxMode: BOX_MODE.GOLD,
    nMaxRound: 0,
    nDivided: 3,
    nBoxModeBase: 0,
    nOpenCards: 0,
    nNoShuffleCards: 0,
    nPlayTimeLimit: 1,
    nCanMix: 1,
    nMixFee: room.base,
    // The audition promises 4-2-1 for the gold, too; the online match scores alike.
    nSKMultType: room.flag ? 1 : game.nSKMultType,
    iBase: room.base,
    nServicePay: room.base,
    nMinStartJF: room.entry[0],
  };
  return room.privateKind === undefined ? gold : privateRules(gold, ruleText);
}

const piecesOf = (ruleText: string): Map<string, number> =>
  new Map([...ruleText.matchAll(/\b(\w+)=(\d+)(?=;|$)/g)].map(([, name, value]) => [name, Number(value)]));

function privateRules(game: RoomRules, ruleText: string): RoomRules {
  const written = piecesOf(ruleText);
  const byDefault = piecesOf(shuangKouRules.write(shuangKouRules.byDefault, 0, ''));
  const chosen = (name: string, offered: (number | undefined)[]) =>
    offered.find(value => value === written.get(name)) ?? byDefault.get(name)!;
  const option = (name: string, group: string) =>
    chosen(
      name,
      shuangKouRules.groups[group].options.map(({ value }) => value),
    );
  const tick = (name: string) => chosen(name, [0, 1]);
  // In the game without wilds the client tells its player that bombs earn nothing, whatever he has ticked.
  const bombSwitch = (name: string) => (bombsMultiply(game) ? chosen(name, Object.values(BOMBS)) : BOMBS.OFF);
  const base = option('FixedBaseScore', 'baseScore');
  return {
    ...game,
    nBoxMode: BOX_MODE.PRIVATE,
    nGameMode: option('gametype', 'laizi'),
    nDivided: option('gamezhang', 'dealCard'),
    nMaxRound: option('MBR', 'round'),
    nBoxModeBase: base,
    iBase: base,
    nBombGongType: bombSwitch('SK_BGT'),
    nBombMultiType: bombSwitch('SK_BMT'),
    nSwapSeat: tick('HaveOpenCard'),
    nOpenCards: tick('HaveMingPai'),
    nNoShuffleCards: tick('MCNoS'),
    nPlayTimeLimit: tick('PTL'),
    nCanMix: 0,
    nMixFee: 0,
    nCanEscape: 0,
    nServicePay: 0,
    nMinStartJF: 0,
  };
}
