import { GLProtocol as GL } from '../messages/GLProtocol';
import { OWN_SEAT, PARTNER_SEAT } from '../table/Seating';
import { setOutCard } from '../table/seatCards';
import { TableData } from '../table/TableData';
import { table } from '../table/table';
import type { GameLink } from './gameEvents';
import { watchPartner } from './hearDeal';

const { seatToLocal } = TableData;

/** Turns, plays and what they do to the stakes. */
export function hearPlay(link: GameLink): void {
  link.on(GL.msgPower, ({ sTurn, sPowerSeat, sPrePowerSeat }) => {
    table.hand.power = { trun: sTurn, powerSeat: sPowerSeat, prePowerSeat: sPrePowerSeat };
    link.HandleMsg('power');
  });
  link.on(GL.msgClock, ({ nSeat, nTime, nTimeTotal }, cameAt) => {
    if (!nTime && !nTimeTotal) return;
    const seat = seatToLocal(nSeat);
    const waitsForStart = seat === OWN_SEAT && TableData.isBetweenHands();
    table.room.startBy = waitsForStart ? cameAt + (nTimeTotal - nTime) * 1000 : 0;
    // The server's clock has run on while the deal held this back.
    const waited = Math.round((Date.now() - cameAt) / 1000);
    link.HandleMsg('clock', seat, new GL.msgClock({ nSeat, nTime: nTime + waited, nTimeTotal }));
  });
  link.on(GL.msgPlayerCardsCheck, ({ nSeat, ucCards }) => {
    table.seating.on(nSeat).cards.checkHandCards = ucCards;
  });
  link.on(GL.msgOutCards, play => {
    const seat = seatToLocal(play.sSeat);
    const { doubleBombMult } = table.hand;
    table.hand.bChaoDi = false;
    setOutCard(table.seating.at(seat).cards, play, doubleBombMult[seat]?.[play.sCardType]);
    doubleBombMult[seat] = undefined;
    link.HandleMsg('outCards', seat);
  });
  link.on(GL.msgAllOutRecord, ({ ucOutRecordCards }) => {
    for (const [seat, plays] of ucOutRecordCards.entries()) table.seating.on(seat).cards.groupOutCard = plays;
    link.HandleMsg('allOutRecord');
  });
  link.on(GL.msgWinOrder, ({ ucSeat, ucOrder }) => {
    const seat = seatToLocal(ucSeat);
    table.hand.seatOrder[seat] = ucOrder;
    if (watchPartner()) link.HandleMsg('handCard', PARTNER_SEAT);
    link.HandleMsg('winOrder', seat, ucOrder);
  });
  link.on(GL.msgCanChaoDi, () => {
    table.hand.bChaoDi = true;
    link.HandleMsg('showChaoDi', true);
  });
  link.on(GL.msgTrust, ({ sTrustSeat, bTrust, sTrustTime }) => {
    const seat = seatToLocal(sTrustSeat);
    if (seat === OWN_SEAT) table.hand.trustTime = sTrustTime;
    link.HandleMsg('trust', seat, bTrust);
  });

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
