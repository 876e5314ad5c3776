import { type Answers, on } from '../../gateway/answers';
import type { Cancel } from '../../gateway/clock';
import type { Player } from '../../gateway/Player';
import type { Company } from './Company';
import type { Incoming, Outgoing } from './messageWith';

const Reply = { opened: 0, underWay: 1, justGo: 2 } as const;
/** The clients only close the vote's boxes at a result that they don't know. */
const Result = { silence: 0, agreed: 1, refused: 2, withdrawn: 3 } as const;
/** The games have different numbers for a no. */
const YES = 1;
/** Seconds. */
const COMPUTERS_AGREE = 1;
/** Whoever is back by then, as after a reload, still answers himself. */
const ABSENT_AGREE = 10;

export interface VoteRules {
  Request: Incoming;
  Reply: Outgoing<{ flag: number }>;
  Query: Outgoing<{ name: string }>;
  Vote: Incoming<{ flag: number }>;
  Result: Outgoing<{ flag: number; rejectPlayerName: string }>;
  silence: { seconds: number; agrees(): boolean };
  /** Before the first hand and after the last, everybody may just go. */
  isNeeded(): boolean;
  /** Whether the client itself has asked the player if he means it. */
  isConfirmed(): boolean;
  dismiss(): void;
}

interface Ballot {
  asker: Player;
  awaited: Set<Player>;
  haveComputersAgreed: boolean;
  timers: Cancel[];
}

/** The vote on ending a private table's game early. Computers and seats without a link agree. */
export class DismissVote {
  readonly answers: Answers;
  private ballot?: Ballot;
  /** They have yet to say whether they mean it. */
  private readonly doubtful = new Set<Player>();

  constructor(
    private readonly company: Company,
    private readonly game: VoteRules,
  ) {
    this.answers = [
      on(game.Request, (_, { player }) => void this.ask(player)),
      on(game.Vote, ({ flag }, { player }) => void this.vote(player, flag === YES)),
    ];
  }

  /** For a player who has come back: he is asked again, or sees that a vote is under way. */
  show(player: Player): void {
    const { ballot, company, game } = this;
    if (!ballot) return;
    const { asker, awaited } = ballot;
    const news = awaited.has(player)
      ? new game.Query({ name: asker.nickname })
      : new game.Reply({ flag: Reply.opened });
    company.tell(player, news);
  }

  /** Call it when a link is lost. */
  linkLost(): void {
    this.company.timers.after(ABSENT_AGREE, () => this.count());
  }

  /** When the game has ended in another way. */
  cancel(): void {
    // A vote shows everybody a box, but a player's doubt only his own.
    const concerned = this.ballot ? this.company.watching : [...this.doubtful];
    this.stop();
    for (const player of concerned) this.withdrawFrom(player);
  }

  private ask(asker: Player): void {
    const { company, game } = this;
    if (!company.table.isPrivate) return;
    if (!game.isNeeded()) return company.tell(asker, new game.Reply({ flag: Reply.justGo }));
    // The back key asks also while the vote's question is open.
    if (this.ballot?.awaited.has(asker)) return this.show(asker);
    if (this.ballot) return company.tell(asker, new game.Reply({ flag: Reply.underWay }));
    if (game.isConfirmed()) return this.open(asker);
    this.doubtful.add(asker);
    company.tell(asker, new game.Query({ name: asker.nickname }));
  }

  private open(asker: Player): void {
    const { game } = this;
    const { table, timers } = this.company;
    this.doubtful.clear();
    const ballot: Ballot = {
      asker,
      awaited: new Set(table.players.filter(player => player !== asker)),
      haveComputersAgreed: false,
      timers: [
        timers.pause(COMPUTERS_AGREE, () => {
          ballot.haveComputersAgreed = true;
          this.count();
        }),
        timers.after(game.silence.seconds, () =>
          this.close(game.silence.agrees() ? Result.agreed : Result.silence),
        ),
      ],
    };
    this.ballot = ballot;
    for (const player of table.players) this.show(player);
  }

  private vote(player: Player, agrees: boolean): void {
    if (this.doubtful.delete(player)) {
      if (agrees) this.open(player);
      else this.withdrawFrom(player);
      return;
    }
    if (!this.ballot?.awaited.delete(player)) return;
    if (agrees) this.count();
    else this.close(Result.refused, player.nickname);
  }

  private count(): void {
    const { ballot, company } = this;
    // Timers can be a millisecond early.
    const mayAnswer = (player: Player) =>
      company.isWatching(player) || Math.round(company.absence(player)) < ABSENT_AGREE;
    if (ballot?.haveComputersAgreed && ![...ballot.awaited].some(mayAnswer)) this.close(Result.agreed);
  }

  /** As if all had agreed. */
  agree(): void {
    this.close(Result.agreed);
  }

  private withdrawFrom(player: Player): void {
    this.company.tell(player, new this.game.Result({ flag: Result.withdrawn, rejectPlayerName: '' }));
  }

  private stop(): void {
    for (const cancel of this.ballot?.timers ?? []) cancel();
    this.ballot = undefined;
    this.doubtful.clear();
  }

  private close(flag: number, rejectPlayerName = ''): void {
    this.stop();
    this.company.tellAll(new this.game.Result({ flag, rejectPlayerName }));
    if (flag === Result.agreed) this.game.dismiss();
  }
}
