import { isDeepStrictEqual } from 'node:util';
import { expect } from 'vitest';
import type { Rect } from '#engine';
import { perSeat, SEATS } from '#games/mahjong/model/config/seats';
import { tile } from '#games/mahjong/model/tiles/tiles.fixture';
import type { MahjongTable } from '../practice/tables/mahjong/MahjongTable';
import type { Hand } from '../practice/tables/mahjong/rules/hand';
import { rightsOf } from '../practice/tables/mahjong/rules/rights';
import { tilesLeft } from '../practice/tables/mahjong/rules/wall';
import { TablePlayer, until } from './atTable';

/** Places in the list of rooms. A new guest may enter these two, which have the base score 3000. */
export const ROOMS = { whiteDragon: 1, turnedUp: 4 };

/** Paces of the world. */
export const QUICK = 0.05;
export const STANDSTILL = 100;

/** A player in front of the mahjong table. */
export class MahjongPlayer extends TablePlayer {
  /** The server's own record of the hand that runs, or of the last one. */
  get hand(): Hand | undefined {
    return this.round?.hand;
  }

  private get round() {
    return (this.table?.play as MahjongTable | undefined)?.round;
  }

  async entersRoom(place: number): Promise<void> {
    await this.player.taps('gameBtn4');
    await this.player.sees('roomItem');
    await this.tapsOneOf('roomItem', 'content', place);
    await this.player.isInScene('42092');
  }

  /** Taps the node at a place among those of its name, counted as one reads. */
  async tapsOneOf(name: string, parent: string, place: number): Promise<void> {
    const find = async () =>
      (await this.findsAll(name, parent)).sort((a, b) => a.y - b.y || a.x - b.x).at(place);
    await this.clicks((await until(() => this.resting(find)))!);
  }

  /** Raises a tile, which is counted from the left, or with -1 from the right. */
  async raises(place: number): Promise<void> {
    await until(() => this.round?.isInPlay && rightsOf(this.hand!, this.seat!).discards.length);
    await this.seesServersTable();
    // The hand takes no touch while a drawn tile is landing.
    await until(async () => {
      const tiles = await this.restingTiles();
      const lowest = Math.max(...tiles.map(({ y }) => y));
      if (tiles.at(place)!.y < lowest) return true;
      await this.clicks(tiles.at(place)!);
    });
  }

  /** `name`, such as "5z", is what the server must get. */
  async discards(place: number, name: string): Promise<void> {
    await this.raises(place);
    const { length } = this.hand!.history;
    await this.clicks((await this.restingTiles()).at(place)!);
    const move = await until(() => this.hand!.history.slice(length).find(({ is }) => is === 'discard'));
    expect(move).toEqual({ is: 'discard', seat: this.seat, tile: tile(name) });
  }

  /** Presses a seal, and waits until it is gone. */
  async claims(seal: 'chi' | 'peng' | 'gang' | 'hu' | 'guo'): Promise<void> {
    await this.player.taps(`btn_${seal}`);
    await this.player.seesNo(`btn_${seal}`);
  }

  async choosesInMenu(item: string): Promise<void> {
    await this.player.taps('menuBtn', item);
  }

  /** Every row on the screen has as many tiles as the server's. */
  async seesServersTable(): Promise<void> {
    const count = async (row: string) => (await this.findsAll('tile', row)).length;
    const differences = async () => {
      const rows = Object.entries(this.serversRows());
      const seen = await Promise.all(rows.map(([row]) => count(row)));
      return rows.filter(([, wanted], i) => seen[i] !== wanted);
    };
    await expect.poll(differences).toEqual([]);
  }

  /** Leaves from the result, and finds the server's gold in the lobby. */
  async leavesWith(gold: number, shownAs: string): Promise<void> {
    await this.player.sees('继续游戏');
    await this.player.taps('btnClose');
    await this.player.sees('startBtn');
    await this.player.taps('exitBtn');
    await this.isBackInLobby();
    await this.player.sees(shownAs);
    expect(this.account.gold).toBe(gold);
  }

  private serversRows(): Record<string, number> {
    const { seats, wall } = this.hand!;
    const rows = perSeat(view => {
      const { tiles, melds, discards } = seats[(this.seat! + view) % SEATS];
      return {
        [`handCardPos_${view}`]: tiles.length,
        [`tanCardPos_${view}`]: melds.flatMap(({ mahs }) => mahs).length,
        [`outCardPos_${view}`]: discards.length,
      };
    });
    return Object.assign({ wallCardPos: tilesLeft(wall) }, ...rows);
  }

  /** The own tiles from left to right. */
  private async restingTiles(): Promise<Rect[]> {
    const tiles = await this.resting(() => this.findsAll('tile', 'handCardPos_0'));
    return tiles.sort((a, b) => a.x - b.x);
  }

  /** What `look` sees once it has stayed the same for a moment and two frames. */
  private async resting<T>(look: () => Promise<T>): Promise<T> {
    const before = await look();
    await this.player.page.evaluate(async () => {
      await new Promise(done => setTimeout(done, 120));
      for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
    });
    return isDeepStrictEqual(before, await look()) ? before : this.resting(look);
  }

  private clicks({ x, y, width, height }: Rect): Promise<void> {
    return this.player.page.mouse.click(x + width / 2, y + height / 2);
  }
}
