import { secondsUntil } from '#framework/format/times';
import { recordedHead } from '#games/common/model/recordedHead';
import { UserData } from '#session/userData';
import { ENUM_GAME_STEP, ENUM_PLAYER_STATE } from '../gameDefine';
import { ENUM_GAME_MODE } from '../rules/cardRules';
import { ResultFlag } from './hand';
import type { AuditionResult } from './lasting';
import { type PlayerData, USUAL_AREA, userIdOf } from './PlayerData';
import type { RoomRules } from './room';
import { ruleWords } from './ruleWords';
import { OWN_SEAT, SEATS, type Seat } from './Seating';
import { HIDDEN, type OutCard } from './seatCards';
import { table } from './table';

const STEP = ENUM_GAME_STEP;

/** The `nBoxMode` of a private room. */
const PRIVATE = 1;

const NO_AUDITION: AuditionResult = { bSignUp: false, nChangeScore: 0, nMatchScore: 0, nMatchExtraScore: 0 };

/** The players of a private room's record, in the order of its scores. */
interface RecordedPlayers {
  numid?: readonly number[];
  areaid?: readonly (number | undefined)[];
}

const at = (seat: number): Seat => table.seating.at(seat);
const rules = (): RoomRules => table.room.gameConfig;
const isAt = (...steps: number[]): boolean => steps.includes(table.room.gameStep);

/** The table as the views and the rules know it. A seat is a local one unless it is called `serverSeat`. */
export const TableData = {
  // Seats and players.
  seatToLocal: (serverSeat: number): number => table.seating.seatToLocal(serverSeat),
  localToSeatEx: (seat: number): number => table.seating.localToSeat(seat),
  /** The own server seat. */
  getSelfSeat: (): number => table.seating.selfSeat,
  /** An empty record when the player has no seat. */
  getSelf: (): PlayerData => at(OWN_SEAT).player,
  isSelfPlaying: (): boolean => at(OWN_SEAT).player.playState === ENUM_PLAYER_STATE.ZW_PLAYER_STATE_PLAYING,
  getPlayerByLocalSeat: (seat: number): PlayerData => at(seat).player,
  getPlayerBySeat: (serverSeat: number): PlayerData | undefined =>
    table.seating.players.find(({ sitorder }) => sitorder === serverSeat),
  /** He has opened this private room. */
  isHost({ numid, areaid }: PlayerData): boolean {
    const host = table.room.boxRoomHost;
    return numid > 0 && host?.nNumid === numid && host.nAreadID === areaid;
  },
  isOffline: (player: PlayerData): boolean => table.room.offline.has(userIdOf(player)),
  getPlayerSex: (seat: number): number => at(seat).player.sex,
  /** The props that the player wears on his head; they follow him from seat to seat. */
  getHeadVip: (seat: number): number[] => table.lasting.headVip.get(userIdOf(at(seat).player)) ?? [],
  /** A replay has no head messages, only the number in each player's record. */
  getPlayerHeadInfo(userId: number) {
    const headid = table.seating.players.find(player => userIdOf(player) === userId)?.faceId ?? 0;
    return table.lasting.headMap.get(userId) ?? recordedHead(userId, headid);
  },
  getPlayerCardType: (seat: number): number => at(seat).cardBackType,
  getPlayerTipsType: (seat: number): number | null => at(seat).tipsType,
  getPlayerRoleType: (seat: number): number | null => at(seat).roleType,
  /** Where a seat's player stands in the lists of a record. */
  getLocalByFupanSeat(seat: number, record: RecordedPlayers): number | null {
    const { areaid, numid } = seat === OWN_SEAT ? UserData : at(seat).player;
    if (!Number(numid)) return null;
    const isHe = (recorded: number, i: number) =>
      Number(recorded) === Number(numid) && Number(record.areaid?.[i] ?? USUAL_AREA) === Number(areaid);
    const index = record.numid?.findIndex(isHe) ?? -1;
    return index < 0 ? null : index;
  },

  // The running hand.
  getGameStep: (): number => table.room.gameStep,
  isPlaying: (): boolean => isAt(STEP.ZW_GAME_STEP_PLAY_CARD),
  /** The hand has been played, or somebody has escaped. */
  isSettled: (): boolean => isAt(STEP.ZW_GAME_STEP_WIN_LOST, STEP.ZW_GAME_STEP_ESCAPE_WIN_LOST),
  isBetweenHands: (): boolean => isAt(STEP.ZW_GAME_STEP_NONE) || TableData.isSettled(),
  getIsGameStart: (): boolean => table.room.bGameStart,
  isDealing: (): boolean => table.hand.deal.isRunning,
  getHandCards: (seat: number): number[] => at(seat).cards.handCards,
  getLastCardNum: (seat: number): number => at(seat).cards.handCards.length,
  /** The hand holds no hidden card. */
  isShowCard: (seat: number): boolean => !at(seat).cards.handCards.includes(HIDDEN),
  /** The player has the seat's cards before him. */
  isKnown: (seat: number): boolean => TableData.getLastCardNum(seat) > 0 && TableData.isShowCard(seat),
  getOutCards: (seat: number): OutCard => at(seat).cards.outCard,
  getGroupOutCard: (seat: number): number[][] => at(seat).cards.groupOutCard,
  /** Of all four seats. */
  getAllOutCard: (): number[] => SEATS.flatMap(seat => at(seat).cards.groupOutCard.flat()),
  getPower: () => table.hand.power,
  getChaoDiFlag: (): boolean => table.hand.bChaoDi,
  /** The first place is 0; nothing while the seat still plays. */
  getSeatOrder: (seat: number): number | undefined => table.hand.seatOrder[seat],
  getShowTeamCard: (): boolean => table.hand.bShowTeamCard,
  getTrustTime: (): number => table.hand.trustTime,
  getMixCardsSeat: (): number => table.hand.mixCardsSeat,
  getOpenCardData: () => table.hand.openCardData,
  getOpenCardSeat: () => table.hand.openCardSeat,
  getSpecfAllCards: (): number[] => table.hand.specfAllCards,
  getDoubleBombCards: (): number[] => table.hand.doubleBombCards,
  get swapSeatInfo() {
    return table.hand.swapSeatInfo;
  },

  // Its result, and the way to the next one.
  get winLostResult() {
    return table.lasting.winLostResult;
  },
  getResultFilled: (): boolean => table.room.isResultFilled,
  getResultPlayer: () => table.lasting.resultPlayer,
  getWinLostExtraMut: (): number[] => table.hand.winLostExtra?.nMut ?? [],
  getWinLostExtraDouble: (): number[] => table.hand.winLostExtra?.nDouble ?? [],
  getExtraBonus: () => table.hand.extraBonus,
  getUsePayProp: () => table.lasting.usePayProp,
  /** One of `ResultFlag`, or 0. */
  getResultFlag: (seat: number): number =>
    table.hand.resultYxbd[table.seating.localToSeat(seat)] === 1
      ? ResultFlag.wonBigWithSmall
      : (table.hand.resultFlag[seat] ?? 0),
  getTrustPunishment: (serverSeat: number): number => table.hand.trustPunishment[serverSeat] ?? 0,
  getTrustChastise: (seat: number): number => table.hand.trustChastise[seat] ?? 0,
  getAuditionResult: (seat: number): AuditionResult => table.lasting.auditionResult[seat] ?? NO_AUDITION,
  getAbnormalFlag: (): boolean => table.hand.abnormalFlag,
  /** Seconds in which the player has to go on, or 0. */
  getStartLeftTime: (): number => secondsUntil(table.room.startBy),
  getKickReason: (): number => table.room.kickReason,
  /** He has read that he has lost his seat for not starting in time. */
  isOvertime: (): boolean => table.room.isOvertime,
  getMatchChange: (): boolean => table.lasting.bMatchChange,
  /** The cut can be asked for. */
  getQiePaiBtnFlag: (): boolean => table.room.showQiePaiBtn,
  getTalkBtnFlag: (): boolean => table.room.showTalkBtn,

  // The room, its rules and its stakes.
  get roomID() {
    return table.room.roomID;
  },
  get tableID() {
    return table.room.tableID;
  },
  /** Which of the games that share the table this is; 0 until the server has named it. */
  getGameId: (): number => table.room.gameID,
  /** The game that the player has joined. */
  getPlayerGameID: (): number => table.room.playerGameConfig?.nGameID || table.room.gameID,
  isFupanMode: (): boolean => table.lasting.isFupan,
  isBoxMode: (): boolean => rules().nBoxMode === PRIVATE,
  isAuditionGameRoom: (): boolean => table.lasting.bAuditionRoom,
  isAuditionGameRoomTV: (): boolean => table.lasting.bAuditionRoomTV,
  isContestRoom: (): boolean => table.lasting.bAuditionRoom || table.lasting.bAuditionRoomTV,
  get boxRecordList() {
    return table.room.boxRecordList;
  },
  getGameConfig: rules,
  getRuleString: (): string => ruleWords(rules()),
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
  get trustPunishTime() {
    return table.lasting.trustPunishTime;
  },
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
