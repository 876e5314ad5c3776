import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { Sex } from '#lobby/base/identity/sex';
import type { Message } from '#net/messages/Message';
import { answering, type Caller } from '../../gateway/answers';
import type { Player } from '../../gateway/Player';
import type { Sitter, Table } from '../../gateway/rooms/Table';
import type { Play } from '../../gateway/rooms/tableGames';
import { Company } from '../common/Company';
import { CompanyTable } from '../common/CompanyTable';
import { DismissVote } from '../common/DismissVote';
import { payProps } from '../common/looks';
import { Readiness } from '../common/Readiness';
import { ThrownProps } from '../common/ThrownProps';
import { Cuts } from './Cuts';
import { chat } from './chat';
import { GoldStakes } from './GoldStakes';
import { HandInPlay } from './hand/HandInPlay';
import { Round } from './hand/Round';
import { PrivateGame } from './PrivateGame';
import type { Leftovers } from './rules/deal';
import { leftovers } from './rules/hand';
import { type RoomRules, roomRules } from './rules/roomRules';
import { looks, seating } from './seating';
import type { Stakes } from './stakes';

/** By his sex the client knows in which of its voices, a man's and a woman's, a player calls out his plays. */
const voiceOf = ({ sex }: Sitter): number => Number(sex !== Sex.man);

/** One table of the card game, from its first player to its last. */
export class CardTable extends CompanyTable implements Play {
  /** While a hand runs. */
  current?: HandInPlay;

  private readonly rules: RoomRules;
  protected readonly company: Company;
  protected readonly stakes: Stakes;
  private readonly readiness: Readiness;
  protected readonly props: ThrownProps;
  protected readonly vote: DismissVote;
  private readonly cuts: Cuts;
  private readonly answer: ReturnType<typeof answering>;
  private last?: Leftovers;

  constructor(table: Table) {
    super();
    const rules = (this.rules = roomRules(table.room, table.rule));
    const company = (this.company = new Company(table, {
      sex: voiceOf,
      looks,
      money: sitter => this.stakes.money(sitter),
    }));
    const game = table.isPrivate ? new PrivateGame(company, rules) : undefined;
    this.stakes = game ?? new GoldStakes(company, rules);
    this.cuts = new Cuts(company, rules);
    this.readiness = new Readiness(company, {
      // Time enough to press "换桌".
      computersAfter: [1.5, 2.5],
      allows: () => !this.stakes.isOver,
      begin: () => this.beginHand(),
    });
    this.props = new ThrownProps(company, {
      Request: GL.msgReqUseProp,
      Reply: GL.msgRespUseProp,
      Paid: GL.msgPlayerUseProp,
      Owned: GL.msgPlayerUseProps,
    });
    this.vote = new DismissVote(company, {
      Request: GL.msgReqDismiss,
      Reply: GL.msgRespDismiss,
      Query: GL.msgQueryDismiss,
      Vote: GL.msgVoteOnDismiss,
      Result: GL.msgDismissResult,
      // Only in a hand with a time limit the game goes on without him.
      silence: { seconds: 30, agrees: () => !this.current || !rules.nPlayTimeLimit },
      isNeeded: () => this.stakes.binds,
      isConfirmed: () => false,
      dismiss: () => {
        this.current?.finish();
        game?.dismiss();
        this.readiness.review();
      },
    });
    const parts = [this.readiness, this.props, this.vote, this.cuts];
    this.answer = answering(chat(company), ...parts.map(({ answers }) => answers));
  }

  show(player: Player): void {
    const { company, rules, cuts } = this;
    company.admit(player);
    company.tell(player, ...seating(company, rules, player, cuts.freeFor(player)));
    this.propsChanged(player);
    this.stakes.show(player);
    company.repeatReplay(player);
    this.current?.resume(player);
    this.vote.show(player);
  }

  receive(message: Message, caller: Caller): void {
    if (!this.company.isWatching(caller.player)) return;
    this.current?.receive(message, caller);
    this.answer(message, caller);
  }

  lostLink(player: Player): void {
    this.company.lose(player);
    this.awaitReturn(player);
    this.current?.linkChanged(player);
    this.vote.linkLost();
  }

  release(player: Player, isForced: boolean): boolean {
    if (isForced) this.current?.escape(player);
    return !this.current && !this.stakes.binds;
  }

  left(player: Player): void {
    this.company.forget(player);
    this.cuts.left(player);
    this.stakes.left(player);
    this.readiness.review();
  }

  propsChanged(player: Player): void {
    this.company.tell(player, new GL.msgPayProp(payProps(player, this.company.table)));
  }

  override end(): void {
    super.end();
    this.current?.round.stop();
  }

  private beginHand(): void {
    const round = new Round(this.company, this.rules, this.last);
    this.props.newHand();
    this.current = new HandInPlay(round, this.stakes, () => {
      this.current = undefined;
      this.last = leftovers(round.hand);
      // With the result the clients take their cards for used up.
      for (const player of this.company.watching) this.propsChanged(player);
      if (!this.stakes.binds) this.vote.cancel();
      this.stakes.afterHand?.();
    });
    this.current.begin(this.cuts.take());
  }
}
