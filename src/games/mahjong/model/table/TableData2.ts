import { secondsUntil } from '#framework/format/times';
import { recordedHead } from '#games/common/model/recordedHead';
import { isReplay } from '#games/common/model/replay/isReplay';
import { NORMAL } from '../config/gameConfig';
import { getSummaryFanCntData } from '../rules/MahFan';
import { getHuSoundPath } from '../rules/winVoice';
import { emojiVoice, phraseVoice, spokenKey, voiceFile } from '../sounds/voices';
import { ENUM_JOKER_TYPE } from '../tiles/Constants';
import { WHITE_DRAGON } from '../tiles/tiles';
import { NO_SEAT, NO_TILE, newSeatTiles } from './hand';
import type { RoomRule } from './room';
import { table } from './table';

const USUAL_BASE_SCORE = 100;
const PROP_COST = 5;

const tilesOf = (seat: number) => table.hand.tiles[seat] ?? newSeatTiles();

const ofSeats = {
  getSelfSeat: () => table.seating.selfSeat,
  getRoomHostSeat: () => 0,
  seatToLocal: (seat: number) => table.seating.toLocal(seat),
  /** An empty seat gives the number back. */
  localToSeat: (local: number) => table.seating.atLocal(local)?.sitorder ?? local,
  getSelf: () => table.seating.selfPlayer,
  getPlayerByLocalSeat: (local: number) => table.seating.atLocal(local),
  getPlayerBySeat: (seat: number) => table.seating.at(seat),
  getPlayerByNumid: (numid: number) => table.seating.byNumid(numid),
  isInitScoreEnd: () => table.seating.seated.some(({ sr }) => Number(sr) <= 0),
};

const ofHand = {
  getGameStep: () => table.gameStep,
  getHandMahs: (seat: number) => tilesOf(seat).hand,
  getDanfangMahs: (seat: number) => tilesOf(seat).danfang,
  getOutMahs: (seat: number) => tilesOf(seat).out,
  getComMahs: (seat: number) => tilesOf(seat).melds,
  getPlayLmts: (seat: number) => tilesOf(seat).limits,
  getJustSeat: () => table.hand.justSeat,
  getJustPlayMah: () => table.hand.justPlayMah,
  getActState: () => table.hand.actState,
  getWallCnt: () => table.hand.wallCnt,
  getWallData: () => table.hand.wallData,
  getChips: () => table.hand.chip,
  getJokers: () => table.hand.jokers,
  getInstds: () => table.hand.instds,
  getJokerMah: () => table.hand.jokers[0] ?? (isReplay() ? NO_TILE : WHITE_DRAGON),
  getBaseSocre: () => table.hand.panData?.nBaseScore ?? USUAL_BASE_SCORE,
  getBanker: () => table.hand.panData?.nBanker ?? NO_SEAT,
  getLaoZhuang: () => table.hand.panData?.nLaoZhuang ?? 0,
  getTax: () => table.hand.tax,
  getTrustState: (local: number) => !!table.hand.trustState[local],
  /** Seconds in which the player has to go on to the next hand, or 0. */
  getStartLeftTime: () => secondsUntil(table.hand.startBy),
  getIStartAniEnd: () => table.hand.bShowStartAniEnd,
};

const ofOutcome = {
  getPlayerByServerSeatResult: (seat: number) => table.outcome.players[seat],
  getHuSeat: () => table.outcome.huSeat,
  getFanCntData: () => table.outcome.fanCnt,
  getSummaryFanCntData,
  getHuSoundPath: () => getHuSoundPath(table.outcome.fanCnt.fans),
  getResultData: () => table.outcome.result,
  getExtraBonus: () => table.outcome.extraBonus,
  getKickReason: () => table.outcome.kickReason,
};

const ofRoom = {
  getGameId: () => NORMAL.GAMEID,
  getRoomID: () => table.room.roomID,
  getRoomRlueEx: (): Partial<RoomRule> => table.room.roomRule ?? { nBoxMode: 0 },
  getJokerType: () => table.room.roomRule?.nJokerType ?? ENUM_JOKER_TYPE.TYPE_JOKER_BAI,
  getIsBoxMode: () => table.room.roomRule?.nBoxMode === 1,
  /** True where auto-play is forbidden. */
  getBoxModeEnTrust: (): boolean => ofRoom.getIsBoxMode() && table.room.roomRule?.nTrust === 0,
  getGameTimeInfo: () => table.room.gameTimeInfo,
  /** Finished games. */
  boxRoomGameCount: () => table.room.gameTimeInfo?.nCurGameTime ?? 0,
  /** The game of a private table is over. */
  isBoxLastRound(): boolean {
    const { roomRule, gameTimeInfo: games } = table.room;
    if (!roomRule || !games || !ofRoom.getIsBoxMode()) return false;
    if (roomRule.nInitScore > 0 && ofSeats.isInitScoreEnd()) return true;
    // Also when whoever has run out is gone.
    return games.nGameTime > 0 && games.nCurGameTime === games.nGameTime;
  },
  getCanEscape: () => table.room.canEscape,
  getScoreType: () => table.room.scoreType,
  getShowBtn: () => table.room.bShowBtn,
  getCBFCB: () => table.room.cbFcbList,
  getUsePayProp: () => table.room.usePayProp,
  isFupanMode: isReplay,
};

const ofLooks = {
  getPlayerURL: (seat: number) => table.looks.headURL[seat] ?? '',
  /** A replay has no head messages, only the `nFaceID` of each player's record. */
  getPlayerHeadInfo: (userId: number, nFaceID = 0) =>
    table.looks.headMap.get(userId) ?? recordedHead(userId, nFaceID),
  getHeadVip: (local: number) => table.looks.headVip[local] ?? [],
  getPlayerTipsType: (local: number): number | undefined => table.looks.cardTipsType[local],
  getPlayerRoleType: (local: number): number | undefined => table.looks.roleType[local],
  getProps: () => table.looks.props,
  getPropById: (id: number) => table.looks.props.find(prop => prop.id === id),
  getPropCost: () => PROP_COST,
};

const getDialectType = (seat: number): number => table.looks.dialectType[seat] ?? 0;

const ofVoices = {
  getDialectType,
  setDialectType(seat: number, kind: number): void {
    table.looks.dialectType[seat] = kind;
  },
  /** The file and its bundle; the path is empty where the voice has no word for the key. */
  getAutioSpeakPath: (seat: number, key: number) =>
    voiceFile(
      getDialectType(seat),
      getDialectType(ofSeats.getSelfSeat()),
      spokenKey(key, ofRoom.getJokerType(), ofHand.getJokerMah()),
    ),
  getQiaoPiHuaSpeakPath: (seat: number, phrase: number) => phraseVoice(getDialectType(seat), phrase),
  getQiaoEmojiPath: (seat: number, emoji: number) => emojiVoice(getDialectType(seat), emoji),
};

/** What the views and the rules ask of the table. A `seat` is the server's; lists are the stored ones, not copies. */
export const TableData2 = { ...ofSeats, ...ofHand, ...ofOutcome, ...ofRoom, ...ofLooks, ...ofVoices };
