import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Cards } from '#games/shuangkou/model/rules/cardCode';
import type { Message } from '#net/messages/Message';
import type { Player } from '../../../gateway/Player';
import type { Company } from '../../common/Company';
import { dressProps, payProps } from '../../common/looks';
import { canChaoDi, type Hand, type Move } from '../rules/hand';
import { balances, lastBombEffect, multiplesFor } from '../rules/multiples';
import { isPrivate } from '../rules/roomRules';
import { partnerOf } from '../rules/seats';
import type { SeatView } from '../rules/seatView';

// How a hand is put into messages. Whatever holds cards in hand is made from a seat's view, which has no secrets.

export const counted = (ucCards: Cards) => ({ ucCount: ucCards.length, ucCards });

export const gameStep = (iGameStep: number): Message => new GL.msgGameStep({ iGameStep });

export const gameStart = (): Message => new GL.msgGameStart({ bIsStart: true });

export const handCard = ({ held }: SeatView, ucSeat: number): Message =>
  new GL.msgHandCard({ ucSeat, ...counted(held[ucSeat]), bIsShow: held[ucSeat].every(Boolean) });

export const handCards = (view: SeatView): Message[] => view.held.map((_, seat) => handCard(view, seat));

export const partnersHand = (view: SeatView): Message => handCard(view, partnerOf(view.seat));

export const power = ({ onTurn, toBeat, turn }: Hand): Message =>
  new GL.msgPower({ sPowerSeat: onTurn, sPrePowerSeat: toBeat?.seat ?? onTurn, sTurn: turn });

/** `move` is one of the hand's own. */
export const outCards = ({ moves }: Hand, move: Move, bIsReconntce = false): Message =>
  new GL.msgOutCards({
    ...counted(move.cards),
    sSeat: move.seat,
    sCardType: move.type,
    sTurn: moves.indexOf(move) + 1,
    bIsReconntce,
  });

export const winOrder = ({ finished }: Hand, ucSeat: number): Message =>
  new GL.msgWinOrder({ ucSeat, ucOrder: finished.indexOf(ucSeat) });

export const gameMut = (hand: Hand, seat: number): Message => new GL.msgGameMut(multiplesFor(hand, seat));

export const multiples = (hand: Hand, sSeat: number): Message[] => [
  gameMut(hand, sSeat),
  new GL.msgGameGong({ sSeat, iGongXian: balances(hand)[sSeat] }),
];

export const doubledFaces = ({ doubled }: Hand, ucReconnect: number): Message[] =>
  doubled.length
    ? [new GL.msgDoubleBombCards({ ucCardCount: doubled.length, ucCards: doubled, ucReconnect })]
    : [];

export const chaoDiOffer = (hand: Hand, sSeat: number): Message[] =>
  canChaoDi(hand, sSeat) ? [new GL.msgCanChaoDi({ bCanChaodi: true, sSeat })] : [];

/** What all four wear, and the player's own cards against a loss and for a double win. */
export const propsInPlay = (company: Company, player: Player): Message[] => [
  ...company.sitters.map((sitter, seat) => new GL.msgPlayerDressProps(dressProps(sitter, seat))),
  new GL.msgPayProp(payProps(player, company.table)),
];

/** The move that has just been made. */
export function moveNews(view: SeatView): Message[] {
  const move = view.moves.at(-1)!;
  const isOwn = move.seat === view.seat;
  const isOut = view.finished.includes(move.seat);
  // Before every play of his: the client would take the cards of an older one for its hand.
  const check = new GL.msgPlayerCardsCheck({ nSeat: view.seat, ...counted(view.held[view.seat]) });
  return [
    ...(isOwn && move.cards.length ? [check] : []),
    ...bombNews(view, move),
    outCards(view, move),
    ...(isOut ? [winOrder(view, move.seat)] : []),
    ...(isOut && isOwn ? [partnersHand(view)] : []),
  ];
}

export function bombNews(view: SeatView, { seat, type }: Move): Message[] {
  const effect = lastBombEffect(view);
  if (!effect) return [];
  const { nBonus, unDoubleMult } = effect;
  return [
    new GL.msgDoubleBombMult({ sSeat: seat, sCardType: type, unDoubleMult }),
    ...multiples(view, view.seat),
    ...(nBonus[seat] && !isPrivate(view.rules) ? [new GL.msgBombBonus({ nBonus })] : []),
  ];
}
