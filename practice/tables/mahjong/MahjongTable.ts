import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { SHOWMETHOD } from '#games/common/model/frame/frameValues';
import { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import type { Message } from '#net/messages/Message';
import { RoomModeType } from '#session/rooms/roomCodes';
import { answering, type Caller } from '../../gateway/answers';
import type { Player } from '../../gateway/Player';
import type { Table } from '../../gateway/rooms/Table';
import type { Play } from '../../gateway/rooms/tableGames';
import { Company } from '../common/Company';
import { CompanyTable } from '../common/CompanyTable';
import { DismissVote } from '../common/DismissVote';
import { dismissOne } from '../common/leaving';
import { Readiness } from '../common/Readiness';
import { ThrownProps } from '../common/ThrownProps';
import { chat } from './chat';
import { Round } from './round/Round';
import { appearance, cardsOwned, dress, firstStart, presenting, seating, startButton } from './seating';
import { GoldRoom } from './stakes/GoldRoom';
import { PrivateGame } from './stakes/PrivateGame';
import type { BreakOff, Stakes } from './stakes/Stakes';

/** Seconds for which a lineup room seems to look for other players. */
const LINEUP = 1.5;

/** A mahjong table from hand to hand: who comes, who goes, and when the next hand begins. */
export class MahjongTable extends CompanyTable implements Play {
  /** The hand that runs, or the last one. */
  round?: Round;
  protected readonly company: Company;
  protected readonly stakes: Stakes;
  private readonly readiness: Readiness;
  protected readonly vote: DismissVote;
  protected readonly props: ThrownProps;
  private readonly answer: Play['receive'];
  /** Their screens are ready, but they are shown the table a little later. */
  private readonly arriving = new Set<Player>();

  constructor(table: Table) {
    super();
    const company = new Company(table, { money: sitter => this.stakes.money(sitter), looks: appearance });
    this.company = company;
    this.stakes = table.isPrivate ? new PrivateGame(company) : new GoldRoom(company);
    this.readiness = new Readiness(company, {
      computersAfter: [0.3, 1],
      allows: player => this.stakes.allows(player),
      refuse: player => this.stakes.refuse?.(player),
      begin: () => this.newRound().begin(),
    });
    this.vote = new DismissVote(company, {
      Request: GL.msgReqDismiss,
      Reply: GL.msgRespDismiss,
      Query: GL.msgQueryDismiss,
      Vote: GL.msgVoteOnDismiss,
      Result: GL.msgDismissResult,
      silence: { seconds: 60, agrees: () => true },
      isNeeded: () => this.stakes.isBinding,
      isConfirmed: () => company.isPlaying,
      dismiss: () => this.breakOff({}),
    });
    this.props = new ThrownProps(company, {
      Request: GL.msgReqUsePropNew,
      Reply: GL.msgRespUsePropNew,
      Paid: GL.msgPlayerUsePropNew,
      Owned: GL.msgPlayerUseProps,
    });
    this.answer = answering(this.readiness.answers, this.vote.answers, this.props.answers, chat(company));
  }

  show(player: Player, hasChangedTable: boolean): void {
    const { company, arriving } = this;
    this.hideFrom(player);
    arriving.add(player);
    if (company.isPlaying) {
      if (this.round?.isInPlay) this.admitArrivals();
    } else if (this.isLineup) {
      company.timers.pause(LINEUP, () => company.isPlaying || this.admitArrivals(hasChangedTable));
    } else this.admitArrivals(hasChangedTable);
  }

  receive(message: Message, caller: Caller): void {
    if (!this.company.isWatching(caller.player)) return;
    this.answer(message, caller);
    if (this.company.isPlaying) this.round?.receive(message, caller);
  }

  lostLink(player: Player): void {
    this.hideFrom(player);
    this.awaitReturn(player);
    this.vote.linkLost();
  }

  release(player: Player, isForced: boolean): boolean {
    if (!this.stakes.isBinding) return true;
    if (isForced) this.breakOff({ runaway: this.company.seatOf(player) });
    return isForced;
  }

  left(player: Player): void {
    const { company } = this;
    this.arriving.delete(player);
    company.forget(player);
    this.stakes.left?.(player);
    company.tellAll(company.farewell(player));
    // In a lineup room a client takes any leave for the table's end, and empties the seats of those who stay.
    if (this.isLineup)
      company.tellEach((_, stayer) => presenting(company, company.sittersFor(stayer).slice(1)));
    this.readiness.review();
  }

  makeRoom(): void {
    // Before the first hand the clients would take a computer's leaving for the end of the game.
    if (!this.stakes.isOver) return;
    dismissOne(this.company);
    this.readiness.review();
  }

  propsChanged(player: Player): void {
    const { company } = this;
    company.tellAll(...dress(player, company.seatOf(player)));
    company.tell(player, cardsOwned(company, player));
  }

  override end(): void {
    super.end();
    this.round?.stop();
  }

  private get isLineup(): boolean {
    return this.company.table.room.mode === RoomModeType.RM_ROOM_LINEUP;
  }

  private hideFrom(player: Player): void {
    this.arriving.delete(player);
    this.company.lose(player);
    this.round?.excuse(player);
  }

  private admitArrivals(makeReady = false): void {
    const { company, stakes, round } = this;
    for (const player of this.arriving) {
      this.arriving.delete(player);
      const sitsDown = !company.absence(player);
      // While the owner had no seat, the others had no way to another game.
      if (stakes.isOver && player === company.table.owner && sitsDown) company.tellAll(startButton());
      company.admit(player);
      company.tell(player, ...seating(company, stakes, player));
      if (company.isPlaying) round?.resume(player);
      else {
        company.tell(player, ...firstStart(company, player));
        stakes.showLimit?.(player);
        company.repeatReplay(player);
      }
      this.vote.show(player);
      if (makeReady) this.readiness.take(player);
    }
  }

  private newRound(): Round {
    this.props.newHand();
    this.round = new Round(this.company, this.stakes, {
      playBegins: () => this.admitArrivals(),
      ended: () => {
        if (!this.stakes.isBinding) this.vote.cancel();
        this.admitArrivals();
      },
    });
    return this.round;
  }

  private breakOff(how: BreakOff): void {
    const { company } = this;
    if (company.isPlaying) return this.round?.finish(how);
    this.stakes.dismiss?.();
    this.vote.cancel();
    if (how.runaway === undefined) return;
    // No hand's result tells of him.
    const szText = `玩家${company.table.seats[how.runaway]?.nickname}已经退出游戏，对局结束。`;
    const notice = new FW.msgMessageBox({ nShowMethod: SHOWMETHOD.SM_FLOAT, szText });
    company.tellEach(seat => (seat === how.runaway ? [] : [notice]));
  }
}
