import { expect } from 'vitest';
import type { Rect } from '#engine';
import type { World } from '../practice/gateway/World';
import type { CardTable } from '../practice/tables/shuangkou/CardTable';
import type { Hand } from '../practice/tables/shuangkou/rules/hand';
import { TablePlayer, until } from './atTable';

/** A pace at which the computers never get ready, so that no hand binds the player to his table. */
export const BEFORE_ANY_HAND = 1000;

/** A player in front of the card table. */
export class CardPlayer extends TablePlayer {
  /** The server's own record, while a hand runs. */
  get hand(): Hand | undefined {
    return (this.table?.play as CardTable | undefined)?.current?.round.hand;
  }

  /** From left to right. */
  cardsAt(anchor = 'HandCardsPos0'): Promise<Rect[]> {
    return this.findsAll('card', anchor);
  }

  async seesCards(count: number, anchor = 'HandCardsPos0'): Promise<void> {
    await this.player.page.waitForFunction(
      ([name, wanted]) => window.inspector.findAll('card', name).length === wanted,
      [anchor, count] as const,
    );
  }

  /** As many cards as the server has for him, though it may be playing them in his place. */
  async seesOwnHand(): Promise<void> {
    await until(async () => (await this.cardsAt()).length === this.hand?.held[this.seat!].length);
  }

  /** A finger goes over the own cards, which are counted from the left, or with -1 from the right. */
  async slides(from: number, to: number): Promise<void> {
    const cards = await this.cardsAt();
    const [start, end] = [from, to].map(index => cards.at(index)!);
    const { mouse } = this.player.page;
    await mouse.move(start.x + start.width / 10, start.y + start.height / 2);
    await mouse.down();
    await mouse.move(end.x + end.width / 10, end.y + end.height / 2);
    await mouse.up();
  }

  tapsCard(index: number): Promise<void> {
    return this.slides(index, index);
  }

  /** Of a list whose last items are scrolled out of sight. */
  async tapsFirst(item: string, list: string): Promise<void> {
    await this.player.sees(item);
    const [box] = await this.findsAll(item, list);
    await this.tapsAt(box);
  }

  /** Presses a button of the bar, and waits until the server has taken the move. */
  async moves(button: '出牌' | '不出'): Promise<void> {
    const turn = this.hand?.turn;
    await this.player.page.waitForFunction(
      wanted => !window.inspector.find(wanted) || window.inspector.taker(wanted),
      button,
    );
    const box = await this.finds(button);
    // Where nothing beats the table, the client may have passed by itself.
    if (box) await this.tapsAt(box);
    await until(() => !box || this.hand?.turn !== turn);
  }

  async playsOutByHints(): Promise<void> {
    while (this.hand) {
      await until(() => !this.hand || this.hand.onTurn === this.seat);
      if (await this.finds('btnTip')) {
        await this.player.taps('提示');
        await this.moves('出牌');
      } else if (await this.finds('noPassTips')) await this.moves('不出');
    }
  }

  /** His hand and his buttons are those of a turn with so many cards. */
  async isOnTurnWith(count: number): Promise<void> {
    await this.player.sees('btnTip');
    await this.seesCards(count);
    expect([this.hand?.onTurn, this.hand?.held[this.seat!].length]).toEqual([this.seat, count]);
  }

  private tapsAt({ x, y, width, height }: Rect): Promise<void> {
    return this.player.page.mouse.click(x + width / 2, y + height / 2);
  }

  private finds(name: string): Promise<Rect | null> {
    return this.player.page.evaluate(wanted => window.inspector.find(wanted), name);
  }
}

/** A new guest in the lobby. His window has a quarter of the usual pixels, which software draws much faster. */
export async function newCardPlayer(world: World): Promise<CardPlayer> {
  const guest = await CardPlayer.inLobby(world);
  const { page } = guest.player;
  await page.setViewportSize({ width: 667, height: 375 });
  await page.evaluate(() => new Promise(requestAnimationFrame));
  return guest;
}
