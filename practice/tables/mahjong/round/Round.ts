import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { ENUM_GAME_STEP as Step } from '#games/mahjong/model/tiles/Constants';
import type { Message } from '#net/messages/Message';
import { answering, type Caller, on } from '../../../gateway/answers';
import type { Player } from '../../../gateway/Player';
import type { Company } from '../../common/Company';
import { replayFile } from '../../common/replayFile';
import { computerMove } from '../computer/computerMove';
import { fixedDealsOf } from '../fixedDeals';
import { type Hand, type Move, newHand } from '../rules/hand';
import { seatView } from '../rules/seatView';
import { replaySeating } from '../seating';
import type { BreakOff, Stakes } from '../stakes/Stakes';
import { tellEnd } from './ending';
import { dealTiles, start, throwDice } from './opening';
import { Picker } from './Picker';
import { resumption } from './resuming';
import { Stage } from './Stage';
import { Turns } from './Turns';

/** The moments at which a player who is waiting for it can be shown the table. */
interface Moments {
  playBegins(): void;
  ended(): void;
}

const asComputer = (hand: Hand, seat: number): Move => computerMove(seatView(hand, seat));

/** One hand on the wire, from its start to its replay. */
export class Round {
  readonly receive: (message: Message, caller: Caller) => void;
  private readonly stage: Stage;
  private readonly picker: Picker;
  private readonly turns: Turns;
  /** How each player's replay begins: with the table as it is before the hand. */
  private readonly leadIns: Map<Player, Message[]>;

  constructor(
    private readonly company: Company,
    private readonly stakes: Stakes,
    private readonly moments: Moments,
  ) {
    const { world, table } = company;
    const dealership = stakes.beginHand();
    const fixed = fixedDealsOf(world).shift();
    const stage = new Stage(
      company,
      newHand(stakes.rule, fixed?.dealership ?? dealership, world.random, fixed?.tiles),
    );
    this.stage = stage;
    this.picker = new Picker(stage);
    this.turns = new Turns(stage, fixed?.choose ?? asComputer, () => this.finish());
    this.leadIns = new Map(table.players.map(player => [player, replaySeating(company, stakes, player)]));

    // The seat is the sender's, whatever his message says.
    const move = ({ player }: Caller, move: Move) =>
      void (this.isInPlay && this.turns.move(company.seatOf(player), move));
    this.receive = answering(this.picker.answers, [
      on(ML.msgPlay, ({ nMah }, caller) => move(caller, { is: 'discard', tile: nMah })),
      on(ML.msgAction, ({ tCombs }, caller) =>
        move(caller, { is: 'meld', meld: { flag: tCombs?.nFlag ?? 0, mahs: tCombs?.nMahs ?? [] } }),
      ),
      on(ML.msgCancel, (_, caller) => move(caller, { is: 'pass' })),
      on(ML.msgHu, (_, caller) => move(caller, { is: 'win' })),
      on(ML.msgTrust, ({ nFlag }, { player }) => void this.turns.trust(company.seatOf(player), nFlag === 1)),
      on(ML.msgEndWait, ({ nStepID }, { player }) => {
        if (nStepID !== Step.GAME_STEP_SPECF_MAH) stage.waits.take(player, nStepID);
      }),
    ]);
  }

  get hand(): Hand {
    return this.stage.hand;
  }

  get isInPlay(): boolean {
    return this.stage.step === Step.GAME_STEP_PLAY_MAH;
  }

  begin(): void {
    const { stage, stakes } = this;
    start(stage);
    this.company.tellAll(...stakes.notices());
    this.picker.beforeDeal(() => throwDice(stage, () => dealTiles(stage, () => this.play())));
  }

  /** He sees no animation to its end. */
  excuse(player: Player): void {
    this.stage.waits.excuse(player);
  }

  /** Only while the hand is in play. */
  resume(player: Player): void {
    const { company, stage, turns } = this;
    const seat = company.seatOf(player);
    company.tell(player, ...resumption(stage, seat, turns.autoPlay.messages));
    this.picker.inPlay(player);
    turns.standStill(seat);
  }

  finish(breakOff?: BreakOff): void {
    const { company, stage } = this;
    this.stop();
    this.turns.end();
    company.isPlaying = false;
    tellEnd(stage, this.stakes.settle(stage.hand, breakOff), breakOff);
    for (const [player, leadIn] of this.leadIns)
      company.giveReplay(player, replayFile(company, [...leadIn, ...stage.recorded]));
    this.moments.ended();
  }

  stop(): void {
    this.stage.timers.cancel();
    this.stage.waits.cancel();
  }

  private play(): void {
    this.stage.enter(Step.GAME_STEP_PLAY_MAH);
    for (const player of this.company.watching) this.picker.inPlay(player);
    this.moments.playBegins();
    this.turns.begin();
  }
}
