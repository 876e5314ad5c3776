import { GLProtocol as GL } from '../messages/GLProtocol';
import { SEATS } from '../table/Seating';
import { table } from '../table/table';
import type { GameLink } from './gameEvents';

/** A hand's end. All that the result screen shows besides comes before `msgWinLost`. */
export function hearResults(link: GameLink): void {
  link.on(GL.msgWinLostExtra, message => {
    table.hand.winLostExtra = message;
  });
  link.on(GL.msgResultYxbd, ({ nYXBD }) => {
    table.hand.resultYxbd = nYXBD;
  });
  link.on(GL.msgExtraBonus, message => {
    table.hand.extraBonus = message;
  });
  link.on(GL.msgUsePayProp, ({ nUseNoPayProp, nUseDoublePayProp }) => {
    table.lasting.usePayProp = SEATS.map(seat => ({
      nUseNoPayProp: nUseNoPayProp[seat],
      nUseDoublePayProp: nUseDoublePayProp[seat],
    }));
    link.HandleMsg('usePayProp');
  });
  link.on(GL.msgTrustPunishment, message => link.HandleMsg('trustPunishment', message));
  link.on(GL.msgGameMatchInfo, message => {
    for (const seat of SEATS) {
      table.lasting.auditionResult[table.seating.seatToLocal(seat)] = {
        bSignUp: message.bSignUp[seat],
        nChangeScore: message.nChangeScore[seat],
        nMatchScore: message.nMatchScore[seat],
        nMatchExtraScore: message.nMatchExtraScore[seat],
      };
    }
    link.HandleMsg('gameMatchInfo', message);
  });
  link.on(GL.msgWinLost, result => {
    Object.assign(table.room, { bGameStart: false, showQiePaiBtn: true });
    table.lasting.winLostResult = result;
    link.HandleMsg('winlost', result);
  });
  link.on(GL.msgGameEnd, () => {
    Object.assign(table.room, { bGameStart: false, showTalkBtn: false });
    for (const seat of table.seating.seats) seat.roleType = null;
  });
  link.on(GL.msgKickReason, message => link.HandleMsg('kickReason', message));
}

export function hearPrivateRoom(link: GameLink): void {
  link.on(GL.msgBoxRoomHost, host => {
    table.room.boxRoomHost = host;
    link.HandleMsg('boxRoomHost');
  });
  link.on(GL.msgBoxRecordList, rounds => {
    table.room.boxRecordList = rounds;
    link.HandleMsg(rounds.nCurRound === rounds.nMaxRound ? 'showBoxRecordResult' : 'roundInfo');
  });
  link.on(GL.msgQueryDismiss, message => link.HandleMsg('queryDismiss', message));
  link.on(GL.msgRespDismiss, reply => link.HandleMsg('respDismiss', reply));
  link.on(GL.msgDismissResult, message => link.HandleMsg('dismissResult', message));
}
