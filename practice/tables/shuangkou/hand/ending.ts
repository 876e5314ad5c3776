import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { EndGameType } from '#games/common/model/frame/frameValues';
import { ENUM_GAME_STEP as STEP } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Message } from '#net/messages/Message';
import { extraBonus, usedPayProps } from '../../common/house';
import { replayFile } from '../../common/replayFile';
import { type Score, scoreOf } from '../rules/score';
import { SEATS } from '../rules/seats';
import type { Settlement, Stakes } from '../stakes';
import { gameMut } from './news';
import type { Round } from './Round';
import { replaySteps } from './replay';

const { endGameType_Forc, endGameType_Normal } = EndGameType;

/** Pays for a hand that has ended, and tells the result. `trustMs` is each seat's longest time on auto-play. */
export function conclude(round: Round, stakes: Stakes, trustMs: readonly number[]): void {
  const { company, hand } = round;
  const score = scoreOf(hand, trustMs);
  const hasEscaped = score.sEscapeSeat >= 0;
  // A replay shows the money with which the hand was played.
  const replays = new Map(company.table.players.map(player => [player, replaySteps(round, player)]));
  round.goTo(hasEscaped ? STEP.ZW_GAME_STEP_ESCAPE_WIN_LOST : STEP.ZW_GAME_STEP_WIN_LOST);
  const settled = stakes.settle(hand, score);
  company.tellEach(seat => [
    gameMut(hand, seat),
    ...details(score, settled),
    winLost(score, settled, settled.iScore),
    ...settled.news,
  ]);
  for (const [player, steps] of replays)
    company.giveReplay(player, replayFile(company, [...steps, winLost(score, settled, settled.replayScore)]));
  close(round, hasEscaped ? endGameType_Forc : endGameType_Normal);
}

/** Ends a hand that does not count. */
export function annul(round: Round): void {
  round.goTo(STEP.ZW_GAME_STEP_WIN_LOST);
  close(round, endGameType_Forc);
}

function close({ company }: Round, nReserved: number): void {
  company.isPlaying = false;
  company.tellAll(new GL.msgGameEnd({ bIsGameEnd: true }), new FW.msgEnding({ nReserved }));
  company.tellEach((_, player) => company.sittersFor(player).flatMap(sitter => company.record(sitter)));
}

/** The result screen reads these when the result itself comes. */
const details = (
  { nMut, nDouble, penalised, nPunishment }: Score,
  { nYXBD, bonuses }: Settlement,
): Message[] => [
  new GL.msgWinLostExtra({ nMut, nDouble }),
  new GL.msgResultYxbd({ nYXBD }),
  new GL.msgExtraBonus(extraBonus(bonuses)),
  new GL.msgUsePayProp(usedPayProps(bonuses)),
  new GL.msgTrustPunishment({ nCount: penalised.length, seats: penalised, nPunishment }),
];

const winLost = (
  { sEndType, sGong, sWinOrder, sChaoDiSeat, sEscapeSeat, sWinMut, penalised }: Score,
  { bonuses }: Settlement,
  iScore: number[],
): Message =>
  new GL.msgWinLost({
    sEndType,
    sGong,
    iScore,
    sWinOrder,
    sChaoDiSeat,
    sEscapeSeat,
    sWinMut,
    bTrust: SEATS.map(seat => penalised.includes(seat)),
    bDoule: bonuses.map(({ winDoubled }) => winDoubled > 0),
  });
