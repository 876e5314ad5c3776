import type { Player } from '../../../gateway/Player';
import { PlayerLists } from '../../../gateway/PlayerLists';
import { passingStateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { keepNewest } from '../../../keepNewest';
import { Ranking, type Standing } from './Ranking';

/** What a player has done in one round of a contest, such as a month. Later rounds have higher numbers. */
export interface Entry {
  round: number;
  /** By which he is ranked. */
  score: number;
}

/** The players of a contest. What each has done in its latest rounds is saved with him, and who leads is in memory. */
export class Entrants<Own extends Entry> {
  private readonly lists: PlayerLists<Own>;

  private readonly rankingsIn = passingStateOf((world: World) => {
    const standings = new Map<number, Standing[]>();
    for (const [numid, { round, score }] of this.lists.all(world)) {
      if (!standings.has(round)) standings.set(round, []);
      standings.get(round)!.push({ numid, score });
    }
    const rounds = [...standings].sort(([a], [b]) => a - b).slice(-this.roundsKept);
    return new Map(rounds.map(([round, players]) => [round, new Ranking(players)]));
  });

  constructor(
    name: string,
    private readonly roundsKept: number,
  ) {
    this.lists = new PlayerLists(name);
  }

  /** Reads what all have done. With many that takes a moment, so it is the thing to do before the first player comes. */
  load(world: World): void {
    this.rankingsIn(world);
  }

  /** Nothing for one who has not taken part. */
  entryOf(player: Player, round: number): Readonly<Own> | undefined {
    return this.lists.of(player).find(entry => entry.round === round);
  }

  /** Puts his entry in the place of the one that he has had in its round. */
  put(player: Player, entry: Own): void {
    const rankings = this.rankingsIn(player.world);
    const entries = this.lists.of(player);
    const known = entries.findIndex(({ round }) => round === entry.round);
    if (known < 0) entries.push(entry);
    else entries[known] = entry;
    keepNewest(entries, this.roundsKept);
    // In a payment this waits until that is on the disk.
    player.world.payments.tell(() => {
      const { round, score } = entry;
      if (!rankings.has(round)) rankings.set(round, new Ranking());
      keepNewest(rankings, this.roundsKept);
      rankings.get(round)?.set(player.numid, score);
    });
  }

  ranking(world: World, round: number): Ranking {
    return this.rankingsIn(world).get(round) ?? new Ranking();
  }
}
