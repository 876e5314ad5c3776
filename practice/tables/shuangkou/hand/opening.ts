import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { ENUM_GAME_STEP as STEP } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { seatView } from '../rules/seatView';
import { counted, doubledFaces, gameStart, handCards, multiples, partnersHand, propsInPlay } from './news';
import type { Round } from './Round';

/** Calls `next` when it is over. */
export type Phase = (round: Round, next: () => void) => void;

/** `cutters` are the seats that have cut the cards. */
export const start =
  (cutters: number[]): Phase =>
  (round, next) => {
    const { company, hand, timers } = round;
    company.tellAll(
      new FW.msgStarted(),
      ...company.sitters.map(sitter => company.state(sitter)),
      gameStart(),
    );
    round.goTo(STEP.ZW_GAME_STEP_GAME_START);
    company.tellEach((seat, player) => [...propsInPlay(company, player), ...multiples(hand, seat)]);
    company.tellAll(new GL.msgMixCardsInfo({ count: cutters.length, seat: cutters }));
    timers.pause(0.8, next);
  };

export const dealCards: Phase = (round, next) => {
  const { acknowledgements, company, dealt, hand } = round;
  if (dealt.shown) {
    // The client paints this card as its deal begins.
    round.goTo(STEP.ZW_GAME_STEP_OPEN_CARD);
    company.tellAll(new GL.msgOpenCard({ ucCardID: dealt.shown.card, bPlayAni: true }));
  }
  round.goTo(STEP.ZW_GAME_STEP_TAKE_CARD);
  round.isDealt = true;
  company.tellEach(seat => [new GL.msgPlayerCardsEx(counted(hand.held[seat]))]);
  acknowledgements.await({ kind: 'shown', atMost: 6 }, () => {
    company.tellEach(seat => handCards(seatView(hand, seat)));
    next();
  });
};

export const revealPartners: Phase = ({ acknowledgements, company, dealt: { shown } }, next) => {
  if (!shown) return next();
  company.tellAll(
    new GL.msgOpenCardSeat({ sFirstSeat: shown.first, sSecondSeat: shown.second, bPlayAni: true }),
  );
  acknowledgements.await({ kind: 'shown', atMost: 3 }, next);
};

export const swapSeats: Phase = (round, next) => {
  const { acknowledgements, company, dealt, rules } = round;
  const [ucnowseat, ucotherseat] = dealt.swap ?? [];
  round.goTo(STEP.ZW_GAME_STEP_SWAP_SEAT);
  round.swapSeats();
  company.tellAll(new GL.msgSwapSeat({ ucnowseat, ucotherseat, bIsHuanWei: !!dealt.swap, bPlayAni: true }));
  acknowledgements.await({ kind: 'swapped', atLeast: 1, atMost: 3 }, () => {
    if (rules.nOpenCards) company.tellEach(seat => [partnersHand(seatView(round.hand, seat))]);
    next();
  });
};

export const showDoubledFaces: Phase = ({ company, hand, timers }, next) => {
  if (!hand.doubled.length) return next();
  company.tellAll(...doubledFaces(hand, 0));
  timers.pause(2, next);
};
