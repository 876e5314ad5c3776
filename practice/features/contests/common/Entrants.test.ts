/*
 * Checks the saved entries, and the rankings built from them, against a plain sort of the same
 * scores. The first case fills a store on the disk, then asks both the world that wrote it and a
 * second one opened on the same file. The second case puts entries inside payments, one of which
 * fails.
 */
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { testFolder } from '../../../folder.fixture';
import type { Player } from '../../../gateway/Player';
import { seededRandom } from '../../../gateway/random';
import { NotSaved, Store } from '../../../gateway/store/Store';
import { testWorld } from '../../../gateway/world.fixture';
import { Board } from './board';
import { Entrants } from './Entrants';

const ROUNDS = 2;
/**
 * Their numbers lie above those of the players, so sorting by number puts a player before a rival
 * of the same score, as `Board` does.
 */
const rivals = [30, 20, 10].map((score, i) => ({ numid: 9_000_000 + i, nickname: 'rival', score }));

it('ranks as sorting would, also after a restart, and forgets old rounds', () => {
  const file = join(testFolder(), 'world.db');
  const random = seededRandom(1);
  const entrants = new Entrants('test', ROUNDS);
  const before = testWorld({ store: new Store(file) });
  const players = Array.from({ length: 40 }, (_, i) => before.players.known(`device ${i}`));
  /** By round and player. */
  const scores = [0, 1, 2].map(() => new Map<number, number>());
  for (let i = 0; i < 600; i++) {
    // 200 puts a round among 40 players must repeat some of them, and the later score has to
    // replace the earlier one.
    const [round, player, score] = [Math.floor(i / 200), random.pick(players), random.int(40)];
    entrants.put(player, { round, score });
    scores[round].set(player.numid, score);
  }
  before.store.close();

  const expected = (round: number) =>
    [...[...scores[round]].map(([numid, score]) => ({ numid, score })), ...rivals]
      .sort((a, b) => b.score - a.score || a.numid - b.numid)
      .map(({ numid }) => numid);
  // This world has to build its rankings from the file, while `before` still answers from those it
  // has kept up put by put.
  const after = testWorld({ store: new Store(file) });
  for (const world of [before, after])
    for (const round of [1, 2]) {
      const board = new Board(entrants.ranking(world, round), rivals);
      expect(board.top(100).map(({ numid }) => numid)).toEqual(expected(round));
      const places = players.map(player => board.placeOf(player));
      // `indexOf` gives -1 for one without a score in the round, which becomes 0 as in `placeOf`.
      expect(places).toEqual(players.map(({ numid }) => expected(round).indexOf(numid) + 1));
    }
  // Two rounds are kept, so the first put of round 2 has pushed out round 0, and a round that is
  // not kept gives an empty ranking.
  expect([before, after].map(world => entrants.ranking(world, 0).top(1))).toEqual([[], []]);
});

it('ranks nobody for an entry whose fee could not be saved', () => {
  const entrants = new Entrants('paid', ROUNDS);
  const { payments, players } = testWorld();
  const [poor, rich] = ['a', 'b'].map(device => players.known(device));
  const enter = (player: Player, isSaved: boolean) =>
    payments.answer(() => {
      payments.begin();
      entrants.put(player, { round: 1, score: 5 });
      // Thrown after the put: the answer falls back to false, the entry has to be taken back, and
      // the score that waits in `tell` must not reach the ranking.
      if (!isSaved) throw new NotSaved();
      return true;
    }, false);
  expect([enter(poor, false), enter(rich, true)]).toEqual([false, true]);
  expect([poor, rich].map(player => entrants.entryOf(player, 1)?.score)).toEqual([undefined, 5]);
  expect(entrants.ranking(rich.world, 1).top(2)).toEqual([{ numid: rich.numid, score: 5 }]);
});
