import type { Player } from '../../practice/gateway/Player';
import { seededRandom } from '../../practice/gateway/random';
import { World } from '../../practice/gateway/World';
import type { Journal } from '../Journal';
import type { Page } from '../Page';
import type { Plan } from '../plan';
import { Curiosity } from '../player/Curiosity';
import { newDevice } from '../stage/Device';
import { newClient } from '../stage/newClient';
import { startServers } from '../stage/startServers';
import type { Time } from '../stage/time';
import { BadLine, type Blow } from './BadLine';
import { Bank, MANNERS } from './Bank';
import { judge, type Record_, storyOf } from './judge';
import { Ledger } from './Ledger';
import type { Seen } from './Shopper';

const TO_LOBBY = [/^loading : .*checkToggle$/, /^loading LoginBtn.*btn-gold$/];
const BLOWS: Blow[] = ['lost', 'lost', 'repeated', 'cut'];
/** Seconds: longer than any store takes, and than all that the client waits for. */
const SETTLED = 75;

/** Words for a player who can't buy now. */
const BLOCKED = /正在发放中|太快了/;

export class Life {
  private readonly world: World;
  private readonly line: BadLine;
  private readonly bank: Bank;
  private readonly network: ReturnType<typeof startServers>;
  private readonly device = newDevice();
  private page!: Page;
  blame: (what: string, details: string) => void = () => {};
  private ledger!: Ledger;
  /** What he has seen on earlier pages. */
  private readonly seen: Seen[] = [];

  constructor(
    private readonly plan: Plan,
    private readonly time: Time,
    private readonly journal: Journal,
  ) {
    this.world = new World({ ...plan.world, clock: time, options: { popups: false } });
    this.world.passwordCost = 2;
    this.line = new BadLine(time, plan.luck.line, journal.note);
    this.network = startServers(this.world, this.line);
    this.bank = new Bank(time, plan.luck.line, this.network.paid, journal.note);
    this.world.notices.loggingIn.on(({ player }) => {
      Object.assign(player, { account: player.account.replace(/^游客.*/, 'regular') });
    });
  }

  async run(wanted?: string): Promise<void> {
    const { journal, time, line, bank, plan } = this;
    const luck = plan.luck.player;
    await this.openPage();
    await this.enterLobby();
    this.ledger = new Ledger(this.player);
    line.matters = reply => !!this.ledger.look(reply) || reply.endsWith('/order/mobile');
    bank.settled = () => this.ledger.look('the store');
    const drawn = luck.pick(this.page.shopper.names);
    const wish = wanted ?? drawn;
    journal.note(`he wants ${wish}`);
    await this.approach(wish);
    if (!this.page.shopper.price(wish))
      return this.blame(`no price: ${wish}`, this.page.shopper.surroundings(wish));
    const since = time.exactly();
    const manner = luck.pick(MANNERS);
    bank.manners = [manner];
    if (luck() < 0.5) line.blows.push(luck.pick(BLOWS));
    await this.page.shopper.buy(wish);
    for (let acts = luck.int(4); acts; acts--) await this.act(wish, since);
    line.blows.length = 0;
    await this.live(SETTLED);
    while (bank.isBusy) await this.live(5);
    await this.live(SETTLED);
    this.judge(this.record(wish, since));
    await this.buyAgain(wish);
  }

  private async act(wish: string, since: number): Promise<void> {
    const { journal, plan, page, bank } = this;
    const luck = plan.luck.player;
    const wait = luck.pick([0, 0.5, 3, 8, 30]) * luck();
    await this.live(wait);
    const lot = luck();
    if (bank.isOpen) return;
    if (lot < 0.5) {
      if (page.shopper.price(wish) !== 'live' || page.shopper.isWaiting || this.isContent(wish, since))
        return;
      journal.note('he taps again');
      await page.shopper.buy(wish);
    } else if (lot < 0.85) {
      await this.comeBack(lot < 0.7);
      await this.approach(wish);
    } else {
      journal.note('he looks at it anew');
      await this.approach(wish);
    }
  }

  private async comeBack(toNewPage: boolean): Promise<void> {
    const { journal, time, page, plan } = this;
    const luck = plan.luck.player;
    journal.note(toNewPage ? 'he reloads' : 'he logs out and in');
    if (toNewPage) this.closePage();
    else page.shopper.leave();
    await time.pass(1 + luck.pick([1, 20, 200]) * luck());
    if (toNewPage) await this.openPage();
    await this.enterLobby();
  }

  /** He has what he wants, as far as he can see. */
  private isContent(wish: string, since: number): boolean {
    const { seen, entries, reward } = this.record(wish, since);
    const isTold = seen.some(({ awards, text }) => awards || text?.includes(reward ?? '恭喜'));
    const looksHimself = seen.some(({ text }) => text?.includes('查看余额'));
    return isTold || (looksHimself && entries.length > 0);
  }

  private record(wish: string, since: number): Record_ {
    const { ledger, bank, page } = this;
    const isSince = ({ time }: { time: number }) => time >= since;
    return {
      wish,
      since,
      ...page.shopper.sellerOf(wish),
      entries: ledger.entries.filter(isSince),
      seen: [...this.seen, ...page.shopper.seen].filter(isSince),
      payments: bank.payments,
      calm: SETTLED,
    };
  }

  private judge(record: Record_): void {
    const { page, player, journal } = this;
    const story = storyOf(record);
    journal.trace(`STORY ${record.wish}\n${story}`);
    const faults = judge(record);
    for (const reason of page.shopper.isBlocked) faults.push({ what: reason });
    for (const wrong of page.isInLobby ? page.wrongInPurse(player) : [])
      faults.push({ what: 'wrong purse', details: wrong });
    for (const { what, details = '' } of faults) this.blame(what, `${record.wish} ${details}\n${story}`);
  }

  /** What has arrived can be had again, unless it is sold once. */
  private async buyAgain(wish: string): Promise<void> {
    const { plan, page } = this;
    const luck = plan.luck.player;
    if (luck() < 0.5) await this.comeBack(luck() < 0.5);
    const since = this.time.exactly();
    await this.approach(wish);
    if (!page.shopper.price(wish)) return;
    await this.page.shopper.tapPrice(wish);
    await this.live(1);
    const words = this.page.shopper.seen.filter(
      ({ time, text = '', box }) => time >= since && box !== 'waitingLayer' && BLOCKED.test(text),
    );
    if (words.length) this.blame('blocked long after', `${wish}: ${words[0].text}`);
  }

  private async approach(wish: string): Promise<void> {
    const { journal, ledger, player } = this;
    const written = new Proxy(player, {
      get: (target, key) => Reflect.get(target, key, target),
      set: (target, key, value) => {
        ledger.look('?');
        Reflect.set(target, key, value, target);
        ledger.skip();
        return true;
      },
    });
    try {
      await this.page.shopper.approach(wish, written);
    } catch (error) {
      this.blame(`no way to ${wish}`, String(error));
    }
    await this.page.shopper.live(1);
  }

  /** Time passes for a player who reads each box and puts it away. */
  private async live(seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left -= 1) {
      await this.page.shopper.live(Math.min(1, left));
      if (this.page.shopper.isReading) await this.page.traveller.step([]);
      if (this.page.scene === 'loading') await this.enterLobby();
    }
  }

  private async enterLobby(): Promise<void> {
    for (let steps = 0; !this.page.isInLobby; steps++) {
      if (steps > 100) throw new Error('no way into the lobby');
      await this.page.traveller.step(TO_LOBBY);
    }
    await this.time.pass(2);
  }

  private async openPage(): Promise<void> {
    const { plan, time, journal, device, network, bank } = this;
    const { openPage } = await newClient();
    const curiosity = new Curiosity();
    this.page = await openPage({ plan, time, journal, device, network, curiosity });
    globalThis.practiceStore = bank;
  }

  closePage(): void {
    this.seen.push(...this.page.shopper.seen);
    this.time.endPage();
    for (const cut of [...this.line.links]) cut();
  }

  private get player(): Player {
    return this.world.players.numbered(this.page.numid)!;
  }
}
