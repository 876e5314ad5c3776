import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { BTN } from '#games/common/model/frame/frameValues';
import { GLProtocol2 as GL, SCORE_TYPE } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { ENUM_GAME_STEP } from '#games/mahjong/model/tiles/Constants';
import type { Message } from '#net/messages/Message';
import type { Player } from '../../gateway/Player';
import type { Sitter } from '../../gateway/rooms/Table';
import type { Company } from '../common/Company';
import { dressProps, headProps, payProps } from '../common/looks';
import { avatar, voice } from './chat';
import type { Stakes } from './stakes/Stakes';

export const startButton = (isShown = true): Message =>
  new FW.msgShowBtn({ nBtns: isShown ? BTN.BTN_START : 0 });

const handOver = (): Message => new ML.msgGameStep({ nStepID: ENUM_GAME_STEP.GAME_STEP_END_GAME });

/**
 * A client that has just sat down presses its start button by itself, unless a game has ended there. The owner of a
 * private table is to press it when his friends have come, for then computers take the free seats.
 */
export const firstStart = ({ table }: Company, player: Player): Message[] => {
  const { isPrivate, owner, seats } = table;
  const mayAwaitFriends = isPrivate && player === owner && seats.includes(undefined);
  return mayAwaitFriends ? [handOver(), startButton()] : [startButton(seats.includes(owner))];
};

export const cardsOwned = (company: Company, player: Player): Message =>
  new GL.msgPayProp(payProps(player, company.table));

export const dress = (sitter: Sitter, seat: number): Message[] => [
  new GL.msgHeadProps(headProps(sitter, seat)),
  new GL.msgPlayerDressProps(dressProps(sitter, seat)),
];

export const appearance = (sitter: Sitter, seat: number): Message[] => [
  voice(sitter, seat),
  ...dress(sitter, seat),
  ...avatar(sitter, seat),
];

const scoreType = ({ rule }: Stakes): Message =>
  new GL.msgPlayerScoreType({ nScoreType: rule.nBoxMode ? SCORE_TYPE.Score : SCORE_TYPE.Dou });

/** These sitters, as a client needs them to show their seats. */
export const presenting = (company: Company, sitters: readonly Sitter[]): Message[] => [
  ...sitters.flatMap(sitter => [...company.entrance(sitter), ...appearance(sitter, company.seatOf(sitter))]),
  ...company.lostLinks(sitters),
];

/** The table and who sits at it. Without the rule first, the client would take a private score for his gold. */
export const seating = (company: Company, stakes: Stakes, player: Player): Message[] => [
  company.tableData(),
  // Before the first hand the client offers the room's number for friends, who could not join any more.
  ...(stakes.isBinding && !company.isPlaying ? [handOver()] : []),
  new GL.msgRoomRuleExx(stakes.rule),
  new GL.msgGameConfig({ nCanEscape: 1 }),
  scoreType(stakes),
  ...presenting(company, company.sittersFor(player)),
  ...stakes.standings(),
  cardsOwned(company, player),
];

/** The same in a replay, where the players come first, and a message that the viewer stops at is left out. */
export const replaySeating = (company: Company, stakes: Stakes, player: Player): Message[] => [
  company.tableData(),
  ...company.sittersFor(player).flatMap(sitter => company.entrance(sitter)),
  new GL.msgRoomRuleExx(stakes.rule),
  scoreType(stakes),
  ...company.sitters.map(voice),
  ...stakes.standings(),
];
