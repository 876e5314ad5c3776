import { ENUM_GAME_STEP } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Message } from '#net/messages/Message';
import type { Player } from '../../../gateway/Player';
import type { Hand } from '../rules/hand';
import { SEATS } from '../rules/seats';
import { type SeatView, seatView, trickMoves } from '../rules/seatView';
import { gameZhang } from '../seating';
import * as news from './news';
import type { Round } from './Round';

/** The hand so far, for a player who has come back and has just been seated. */
export function handSoFar({ company, dealt, hand, isDealt, rules, step }: Round, player: Player): Message[] {
  const view = seatView(hand, company.seatOf(player));
  const isDealing = step === ENUM_GAME_STEP.ZW_GAME_STEP_TAKE_CARD;
  const isPlaying = step === ENUM_GAME_STEP.ZW_GAME_STEP_PLAY_CARD;
  return [
    news.gameStart(),
    gameZhang(rules),
    // Before the step: in play a client waits for a doubled bomb to bring the next multiple.
    ...news.multiples(view, view.seat),
    news.gameStep(step),
    // Its holders may yet be shown with it.
    ...(isDealing && dealt.shown ? [new GL.msgOpenCard({ ucCardID: dealt.shown.card })] : []),
    ...(isDealt ? cardsSoFar(view) : []),
    ...(isDealt ? news.doubledFaces(view, 1) : []),
    ...(isPlaying ? news.chaoDiOffer(view, view.seat) : []),
  ];
}

const cardsSoFar = (view: SeatView): Message[] => [
  // The hands come after these plays, which the client would take out of them once more.
  ...trickMoves(view).map(move => news.outCards(view, move, true)),
  ...news.handCards(view),
  allOutRecord(view),
  ...view.finished.map(seat => news.winOrder(view, seat)),
  // He is shown them only when his client knows that he is out.
  ...(view.finished.includes(view.seat) ? [news.partnersHand(view)] : []),
];

/** With the passes, as a client has them that was there all along. */
function allOutRecord({ moves }: Hand): Message {
  const bySeat = SEATS.map(seat => moves.filter(move => move.seat === seat));
  return new GL.msgAllOutRecord({
    sOutRecordCount: bySeat.map(own => own.length),
    sOutRecorfCardsType: bySeat.map(own => own.map(({ type }) => type)),
    ucOutRecordCardsCount: bySeat.map(own => own.map(({ cards }) => cards.length)),
    ucOutRecordCards: bySeat.map(own => own.map(({ cards }) => cards)),
  });
}
