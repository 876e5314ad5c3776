import { ENUM_GAME_STEP } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Message } from '#net/messages/Message';
import { type Answers, on } from '../../../gateway/answers';
import type { Cancel } from '../../../gateway/clock';
import { Player } from '../../../gateway/Player';
import { chooseMove } from '../computer/chooseMove';
import { canChaoDi, chaoDi, type Hand, makeMove } from '../rules/hand';
import { linesOf } from '../rules/multiples';
import { seatView } from '../rules/seatView';
import { AutoPlay } from './AutoPlay';
import { chaoDiOffer, handCard, moveNews, power } from './news';
import type { Round } from './Round';

const { ZW_GAME_STEP_PLAY_CARD } = ENUM_GAME_STEP;

// All in seconds.
const CLOCK = { turn: 15, firstLead: 25, afterAutoPlay: 5, grace: 1, withoutLink: 60 };
/** Without a time limit the clock still shows whose turn it is, and is wound up long before it would warn. */
const UNLIMITED = { clock: 99, woundUpAfter: 60 };
const PAUSE = { move: 0.3, bomb: 1.2, lastPlay: 1, autoPlay: 1, forChaoDi: 4 };
const THINKING = [0.7, 1.6] as const;

/** The play: one turn after the other, until the rules say that the hand is over. */
export class Turns {
  readonly autoPlay: AutoPlay;
  readonly answers: Answers = [
    on(GL.msgOutCards, (move, { player }) => void this.takeMove(player, move)),
    on(GL.msgPlayerChaoDi, (_, { player }) => void this.takeChaoDi(player)),
    on(GL.msgTrust, ({ bTrust }, { player }) => void this.takeTrust(player, bTrust)),
  ];
  /** When the open turn's clock runs out. In the pause after a move there is none. */
  private deadline?: number;
  private cancelNext?: Cancel;

  constructor(
    private readonly round: Round,
    private readonly onEnd: () => void,
  ) {
    this.autoPlay = new AutoPlay(round.company);
  }

  begin(): void {
    const { round } = this;
    round.goTo(ZW_GAME_STEP_PLAY_CARD);
    round.company.tellEach(seat => chaoDiOffer(round.hand, seat));
    this.openTurn();
  }

  /** The clock comes first: a later one would replace the short one with which the client passes by itself. */
  turnNews(): Message[] {
    if (this.deadline === undefined) return [];
    const { hand } = this.round;
    const nTimeTotal = this.secondsAllowed;
    const left = Math.max(0, Math.ceil(this.deadline - this.now));
    return [
      new GL.msgClock({ nSeat: hand.onTurn, nTime: Math.max(0, nTimeTotal - left), nTimeTotal }),
      power(hand),
    ];
  }

  /** The player has lost his link, or is back. */
  linkChanged(player: Player): void {
    if (this.isOnTurn(player) && !this.autoPlay.has(this.round.hand.onTurn)) this.awaitMove();
  }

  private get now(): number {
    return this.round.company.world.clock.exactly();
  }

  private get secondsAllowed(): number {
    if (!this.round.rules.nPlayTimeLimit) return UNLIMITED.clock;
    return this.round.hand.moves.length ? CLOCK.turn : CLOCK.firstLead;
  }

  private isOnTurn(player: Player): boolean {
    return this.deadline !== undefined && this.round.company.seatOf(player) === this.round.hand.onTurn;
  }

  private openTurn(): void {
    this.startClock();
    this.round.company.tellAll(...this.turnNews());
    this.awaitMove();
  }

  private startClock(): void {
    const { company, hand, rules, timers } = this.round;
    this.deadline = this.now + this.secondsAllowed;
    if (rules.nPlayTimeLimit) return;
    timers.after(UNLIMITED.woundUpAfter, () => {
      if (hand !== this.round.hand) return;
      this.startClock();
      // Not the turn, which would begin his hints anew.
      company.tellAll(this.turnNews()[0]);
    });
  }

  /** Sets what happens unless a player moves first. */
  private awaitMove(): void {
    const { company, hand, timers } = this.round;
    const seat = hand.onTurn;
    const sitter = company.sitters[seat];
    const move = () => this.advance(makeMove(hand, seat, chooseMove(seatView(hand, seat)))!);
    this.cancelNext?.();
    if (!(sitter instanceof Player)) this.cancelNext = timers.pause(this.thinkingTime(), move);
    else if (this.autoPlay.has(seat)) this.cancelNext = timers.pause(PAUSE.autoPlay, move);
    else {
      const patience = this.patienceWith(sitter);
      if (patience !== undefined)
        this.cancelNext = timers.after(patience, () => this.takeTrust(sitter, true));
    }
  }

  private thinkingTime(): number {
    const { company, hand } = this.round;
    const mayEnd = company.watching.some(player => canChaoDi(hand, company.seatOf(player)));
    return company.world.random.between(...THINKING) + (mayEnd ? PAUSE.forChaoDi : 0);
  }

  /** Seconds until auto-play takes over, if it ever does. */
  private patienceWith(player: Player): number | undefined {
    const { company, rules } = this.round;
    if (rules.nPlayTimeLimit) return this.deadline! + CLOCK.grace - this.now;
    return company.isWatching(player)
      ? undefined
      : Math.max(CLOCK.turn, CLOCK.withoutLink - company.absence(player));
  }

  private takeMove(player: Player, { ucCards, sCardType, sTurn }: GL.msgOutCards): void {
    if (!this.isOnTurn(player)) return;
    const { company, hand } = this.round;
    const seat = hand.onTurn;
    const next = makeMove(hand, seat, { cards: ucCards, type: sCardType }, sTurn);
    if (next) this.advance(next);
    // His client has hidden its buttons.
    else company.tell(player, handCard(seatView(hand, seat), seat), ...this.turnNews());
  }

  private takeChaoDi(player: Player): void {
    const { company, hand, states, step } = this.round;
    const ended = step === ZW_GAME_STEP_PLAY_CARD && chaoDi(hand, company.seatOf(player));
    if (!ended) return;
    states.push(ended);
    this.onEnd();
  }

  private takeTrust(player: Player, isWanted: boolean): void {
    const { autoPlay, round } = this;
    const seat = round.company.seatOf(player);
    const mayBegin = round.step === ZW_GAME_STEP_PLAY_CARD && !round.hand.finished.includes(seat);
    if (isWanted === autoPlay.has(seat) || (isWanted && !mayBegin)) {
      round.company.tell(player, autoPlay.news(seat));
      return;
    }
    if (isWanted) autoPlay.switchOn(seat);
    else autoPlay.switchOff(seat);
    if (!this.isOnTurn(player)) return;
    if (!isWanted) {
      // With a clock that has run out he would lose the turn again at once.
      this.deadline = Math.max(this.deadline!, this.now + CLOCK.afterAutoPlay);
      round.company.tellAll(...this.turnNews());
    }
    this.awaitMove();
  }

  private advance(hand: Hand): void {
    const { company, states, timers } = this.round;
    this.cancelNext?.();
    this.deadline = undefined;
    states.push(hand);
    company.tellEach(seat => moveNews(seatView(hand, seat)));
    // He keeps nobody waiting any more, and watches his partner's cards.
    for (const seat of hand.finished) this.autoPlay.switchOff(seat);
    if (hand.end) timers.pause(PAUSE.lastPlay, this.onEnd);
    else timers.pause(linesOf(hand.moves.at(-1)!) ? PAUSE.bomb : PAUSE.move, () => this.openTurn());
  }
}
