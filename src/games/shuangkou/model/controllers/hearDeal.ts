import { GLProtocol as GL } from '../messages/GLProtocol';
import { OWN_SEAT, PARTNER_SEAT } from '../table/Seating';
import { HIDDEN } from '../table/seatCards';
import { TableData } from '../table/TableData';
import { resetHand, setHandCards, setSwapSeat, table } from '../table/table';
import type { GameLink } from './gameEvents';

/** A replay that is moved within its hand plays the hand's start again, which must not begin a new one. */
export const keepsHand = (): boolean => TableData.isFupanMode() && TableData.isPlaying();

/** A player who is out watches his partner's cards, as soon as he has them. Tells whether he begins to. */
export function watchPartner(): boolean {
  const { hand } = table;
  const isOut = TableData.getSeatOrder(OWN_SEAT) !== undefined && TableData.getLastCardNum(OWN_SEAT) === 0;
  if (hand.bShowTeamCard || !isOut || TableData.isFupanMode() || !TableData.isPlaying()) return false;
  hand.bShowTeamCard = TableData.isKnown(PARTNER_SEAT);
  return hand.bShowTeamCard;
}

function beginHand(): void {
  resetHand();
  Object.assign(table.room, {
    bGameStart: true,
    showTalkBtn: true,
    showQiePaiBtn: false,
    isResultFilled: false,
    kickReason: GL.msgKickReason.ENUM.FLAG.KICK_REASON_NONE,
    startBy: 0,
  });
  table.lasting.bMatchChange = false;
}

/** From a hand's start to its first turn. */
export function hearDeal(link: GameLink): void {
  link.on(GL.msgGameStart, ({ bIsStart }) => {
    if (!keepsHand()) beginHand();
    link.HandleMsg('gameStart', bIsStart);
  });
  link.on(GL.msgGameStep, ({ iGameStep }) => {
    table.room.gameStep = iGameStep;
    link.HandleMsg('gameStep', iGameStep);
  });

  link.on(GL.msgRespMixCards, reply => link.HandleMsg('respMixCards', reply));
  link.on(GL.msgRespReportMixCost, reply => link.HandleMsg('respReportMixCost', reply));
  link.on(GL.msgMixCardsInfo, message => link.HandleMsg('mixCardsInfo', message));
  link.on(GL.msgSendAllCard, ({ ucCard }) => {
    table.hand.specfAllCards = ucCard.filter(card => card !== HIDDEN);
    link.HandleMsg('specfAllCard');
  });

  link.on(GL.msgPlayerCardsEx, ({ ucCards }) => {
    setHandCards(OWN_SEAT, ucCards);
    table.hand.deal.begin(() => link.HandleMsg('dealt'));
    link.HandleMsg('playerCardsEx');
  });
  link.on(GL.msgHandCard, ({ ucSeat, ucCards }) => {
    const seat = TableData.seatToLocal(ucSeat);
    setHandCards(seat, ucCards);
    if (watchPartner() && seat !== PARTNER_SEAT) link.HandleMsg('handCard', PARTNER_SEAT);
    link.HandleMsg('handCard', seat);
  });
  link.on(GL.msgDoubleBombCards, ({ ucCards, ucReconnect }) => {
    table.hand.doubleBombCards = ucCards;
    link.HandleMsg('doubleBombCards', ucReconnect === 1);
  });

  link.on(GL.msgOpenCard, message => {
    table.hand.openCardData = message;
    link.HandleMsg('openCard');
  });
  link.on(GL.msgOpenCardSeat, message => {
    const { bPlayAni, sFirstSeat, sSecondSeat } = message;
    table.hand.openCardSeat = { playAni: bPlayAni, firstSeat: sFirstSeat, secondSeat: sSecondSeat };
    link.HandleMsg('openCardSeat', message);
  });
  link.on(GL.msgSwapSeat, ({ ucnowseat, ucotherseat, bIsHuanWei, bPlayAni, bIsSwapSeatEnd }) => {
    if (bIsSwapSeatEnd) return;
    if (bIsHuanWei) setSwapSeat(ucnowseat, ucotherseat);
    link.HandleMsg('swapSeat', bIsHuanWei, bPlayAni);
  });
}
