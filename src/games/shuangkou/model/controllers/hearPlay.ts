import { GLProtocol as GL } from '../messages/GLProtocol';
import { setOutCard } from '../table/seatCards';
import { TableData } from '../table/TableData';
import { table } from '../table/table';
import type { GameLink } from './gameEvents';

const { seatToLocal } = TableData;

/** Turns, plays and what they do to the stakes. */
export function hearPlay(link: GameLink): void {
  link.on(GL.msgPower, ({ sTurn, sPowerSeat, sPrePowerSeat }) => {
    table.hand.power = { trun: sTurn, powerSeat: sPowerSeat, prePowerSeat: sPrePowerSeat };
    link.HandleMsg('power');
  });
  link.on(GL.msgClock, clock => {
    if (clock.nTime || clock.nTimeTotal) link.HandleMsg('clock', seatToLocal(clock.nSeat), clock);
  });
  link.on(GL.msgPlayerCardsCheck, ({ nSeat, ucCards }) => {
    table.seating.on(nSeat).cards.checkHandCards = ucCards;
  });
  link.on(GL.msgOutCards, play => {
    const seat = seatToLocal(play.sSeat);
    setOutCard(table.seating.at(seat).cards, play);
    link.HandleMsg('outCards', seat);
  });
  link.on(GL.msgAllOutRecord, ({ ucOutRecordCards }) => {
    for (const [seat, plays] of ucOutRecordCards.entries()) table.seating.on(seat).cards.groupOutCard = plays;
    link.HandleMsg('allOutRecord');
  });
  link.on(GL.msgWinOrder, ({ ucSeat, ucOrder }) => {
    const seat = seatToLocal(ucSeat);
    table.hand.seatOrder[seat] = ucOrder;
    link.HandleMsg('winOrder', seat, ucOrder);
  });
  link.on(GL.msgCanChaoDi, () => link.HandleMsg('showChaoDi', true));
  link.on(GL.msgTrust, ({ sTrustSeat, bTrust }) => link.HandleMsg('trust', seatToLocal(sTrustSeat), bTrust));

  link.on(GL.msgDoubleBombMult, ({ sSeat, sCardType, unDoubleMult }) => {
    (table.hand.doubleBombMult[seatToLocal(sSeat)] ??= {})[sCardType] = unDoubleMult;
  });
  link.on(GL.msgGameMut, ({ iWinTime, iLostTime, iGong, iDouble }) => {
    table.lasting.gameMut = { winTime: iWinTime, loseTime: iLostTime, gone: iGong, double: iDouble };
    link.HandleMsg('gameMut');
  });
  link.on(GL.msgGameGong, message => link.HandleMsg('gameGone', message));
  link.on(GL.msgBombBonus, message => link.HandleMsg('bombBonus', message));
}

export function hearTalkAndProps(link: GameLink): void {
  link.on(GL.msgQiaoPiHua, ({ sSeat, sIndex }) => link.HandleMsg('qiaoPiHua', seatToLocal(sSeat), sIndex));
  link.on(GL.msgChatMsg, message => link.HandleMsg('chatMsg', message));
  link.on(GL.msgRespUseProp, reply => link.HandleMsg('respUseProp', reply));
  link.on(GL.msgPlayerUseProp, message => link.HandleMsg('logicPlayerUseProp', message));
  link.on(GL.msgPlayerUseProps, message => link.HandleMsg('playerUserProps', message));
}
