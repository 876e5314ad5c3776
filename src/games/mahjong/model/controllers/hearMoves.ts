import { isSeat, perSeat } from '../config/seats';
import { turnCombTCom } from '../messages/melds';
import { QVLProtocol2 as ML } from '../messages/QVLProtocol2';
import { bindsTheSeats } from '../rules/binding';
import { MahActionData } from '../rules/MahActionData';
import { NO_SEAT, NO_TILE, newHand } from '../table/hand';
import { makeMeld } from '../table/melding';
import { discard, draw, layHand } from '../table/moves';
import { newOutcome } from '../table/outcome';
import { SpecfData } from '../table/SpecfData';
import { TableData2 } from '../table/TableData2';
import { table } from '../table/table';
import { ENUM_GAME_STEP } from '../tiles/Constants';
import { ENUM_MS_VALUE } from '../tiles/tiles';
import type { MoveEvents, On, Raise } from './gameEvents';

const { MV_BACK } = ENUM_MS_VALUE;
const { seatToLocal } = TableData2;

/** The course of a hand: its start, steps, rights and clocks. */
export function hearCourse(on: On, raise: Raise<MoveEvents>): void {
  on(ML.msgStartGame, message => {
    table.hand = newHand();
    table.outcome = { ...newOutcome(), players: perSeat(TableData2.getPlayerBySeat) };
    raise('startGame', message);
  });
  on(ML.msgEndGame, () => raise('endGame'));
  on(ML.msgRelinkEnter, message => raise('relinkEnter', message));
  on(ML.msgGameStep, ({ nStepID }) => {
    table.gameStep = nStepID;
    raise('gameStep', nStepID);
  });
  on(ML.msgTrust, ({ nSeat, nFlag }) => {
    const local = seatToLocal(nSeat);
    if (table.gameStep < ENUM_GAME_STEP.GAME_STEP_WIN_LOST) table.hand.trustState[local] = nFlag === 1;
    raise('trust', local, nFlag === 1);
  });
  on(ML.msgPower, ({ nSeat, nPower }) => raise('setPower', seatToLocal(nSeat), nPower));
  on(ML.msgClock, ({ nSeat, nTime }) => {
    if (nTime) raise('clock', seatToLocal(nSeat), nTime);
  });
  on(ML.msgHu, ({ nSeat }) => {
    table.outcome.huSeat = nSeat;
    raise('hu', seatToLocal(nSeat));
  });
  on(ML.msgFanCnt, ({ nSeat, nCount, Fans }) => {
    table.outcome.fanCnt = { nSeat, nCount, fans: Fans };
  });
}

/** What lays the table, at the deal and for a player who comes back. */
export function hearDeal(on: On, raise: Raise<MoveEvents>): void {
  on(ML.msgPanData, message => {
    table.hand.panData = message;
    raise('panData');
  });
  on(ML.msgWallMah, message => {
    table.hand.wallCnt = message.nWallCnt;
    table.hand.wallData = message;
    raise('wallMah');
  });
  on(ML.msgThrowChip, message => {
    if (table.gameStep === ENUM_GAME_STEP.GAME_STEP_PLAY_MAH) return;
    table.hand.chip = message;
    raise('throwChip');
  });
  on(ML.msgPlayerMah, message => {
    layHand(table.hand.tiles[message.nSeat], message.nHands, message.nDanFang, message.tCombs);
    raise('playerMah', message);
  });
  on(ML.msgPlayerBack, message => {
    const { nSeat, nHandCount, nDFCount, tCombs } = message;
    layHand(table.hand.tiles[nSeat], Array(nHandCount).fill(MV_BACK), nDFCount ? MV_BACK : NO_TILE, tCombs);
    raise('playerBack', message);
  });
  on(ML.msgJoker, message => {
    table.hand.jokers = message.nJokers;
    table.hand.instds = message.nInstds;
    MahActionData.initJokerGroup();
    raise('joker', message);
  });
  on(ML.msgTakeFirst, () => raise('takeFirst'));
  on(ML.msgOutMah, message => {
    table.hand.tiles[message.nSeat].out = [...message.nMahs];
    raise('outMah', message);
  });
  on(ML.msgTurnData, ({ nJustSeat, nJustPlayed, nStates }) => {
    // Without them, the replacement for a kong would be taken from the wall's head.
    table.hand.actState = [...nStates];
    table.hand.justSeat = isSeat(nJustSeat) ? nJustSeat : NO_SEAT;
    table.hand.justPlayMah = nJustPlayed;
  });
  on(ML.msgSpecfData, ({ nMahs }) => SpecfData.setSpecfMahs(nMahs));
  on(ML.msgSpecfPower, message => raise('specfPower', message));
  on(ML.msgSpecfEnd, message => raise('specfEnd', message));
}

export function hearTurns(on: On, raise: Raise<MoveEvents>): void {
  on(ML.msgTake, message => {
    // A replay may hold a draw twice: as the viewer saw it, and face up.
    if (TableData2.isFupanMode() && message.nMah === MV_BACK) return;
    draw(table.hand, message.nSeat, message.nMah);
    raise('takeMah', message);
  });
  on(ML.msgPlay, message => {
    discard(table.hand, message.nSeat, message.nMah);
    raise('playMah', message);
    table.hand.tiles[message.nSeat].danfang = NO_TILE;
  });
  on(ML.msgAction, ({ nSeat, tCombs }) => {
    const meld = turnCombTCom(tCombs!);
    const isShown = makeMeld(table.hand, nSeat, meld);
    // The player is not told of those that he fed himself.
    const isFed = meld.from !== table.seating.selfSeat;
    const isThird = isFed && bindsTheSeats(TableData2.getComMahs(nSeat), meld, table.room.roomRule);
    raise('action', nSeat, meld, isShown, isThird);
  });
  on(ML.msgPlayLmts, ({ nSeat, nMahs }) => {
    table.hand.tiles[nSeat].limits = nMahs;
    raise('playLmts', nSeat, nMahs);
  });
}
