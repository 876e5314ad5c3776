import type { Player } from '../../practice/gateway/Player';
import { propsOf, WELFARE_COUPON } from '../../practice/gateway/props';
import { World } from '../../practice/gateway/World';
import type { Journal } from '../Journal';
import type { Page } from '../Page';
import type { Plan } from '../plan';
import { Curiosity } from '../player/Curiosity';
import { newDevice } from '../stage/Device';
import { newClient } from '../stage/newClient';
import { startServers } from '../stage/startServers';
import type { Time } from '../stage/time';
import { BadLine, BLOWS } from './BadLine';
import { Bank, MANNERS } from './Bank';
import { type Fault, isTold, judge, type Pursuit, storyOf } from './judge';
import { Ledger } from './Ledger';
import { mishaps } from './mishaps';
import type { Seen } from './Shopper';

const TO_LOBBY = [/^loading : .*checkToggle$/, /^loading .*(LoginBtn.*btn-gold|wxLoginBtn)$/];
/** Seconds in the lobby until he turns to what he wants. */
const ARRIVAL = 5;
/** Steps of the way there, at the most. */
const LONGEST_WAY = 300;
/** Seconds of peace after which nothing is left of any mishap. */
const PEACE = 65;
/** How many wishes one player has, at the most. */
const MOST_WISHES = 3;
const MOST_MISHAPS = 2;
/** Seconds until a mishap: most come while something is under way. */
const SOON = [0.5, 3, 10, 60];
/** How likely the line fails right when the servers have done what he wants. */
const BAD_LUCK = 0.5;
/** How likely he taps twice at once. */
const HASTE = 0.2;
/** How likely an impatient player taps again, each second in which the price looks as if nothing had happened. */
const IMPATIENCE = 0.4;
const MOST_TAPS = 4;
/** At the start of each wish. */
const PURSE = { gold: 286_500, diamonds: 388 };
const COUPONS = 860;
/** Words for a player who can't buy now. */
const BLOCKED = /正在发放中|太快了/;

/** A player who wants a few things, one after the other, while all goes wrong that can. */
export class Life {
  page!: Page;
  readonly line: BadLine;
  private readonly world: World;
  private readonly bank: Bank;
  private readonly network: ReturnType<typeof startServers>;
  private readonly device = newDevice();
  private player!: Player;
  private ledger!: Ledger;
  private wish = '';
  /** When he has first tapped its price. */
  private since = 0;
  private isImpatient = false;
  private taps = 0;
  /** What he has seen on earlier pages. */
  private readonly seen: Seen[] = [];
  readonly faults: Fault[] = [];
  wishes = 0;

  constructor(
    readonly plan: Plan,
    readonly time: Time,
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

  get luck() {
    return this.plan.luck.player;
  }

  /** Until something is wrong: what follows a fault proves little. */
  async run(wanted?: string): Promise<void> {
    const { luck, line, bank } = this;
    await this.openPage();
    await this.enterLobby();
    this.player = this.world.players.numbered(this.page.numid)!;
    this.ledger = new Ledger(this.player);
    line.matters = reply => !!this.ledger.look(reply) || reply.endsWith('/order/mobile');
    bank.settled = () => this.ledger.look('the store');
    for (let left = 1 + luck.int(MOST_WISHES); left && !this.faults.length; left--) {
      const drawn = luck.pick(this.page.shopper.names);
      await this.pursue(wanted || drawn);
    }
    if (!this.faults.length) await this.buyAgain();
  }

  private async pursue(wish: string): Promise<void> {
    const { luck, line, bank, journal, time } = this;
    journal.note(`he wants ${wish}`);
    this.wish = wish;
    this.isImpatient = false;
    await this.fillPurse();
    await this.approach();
    await this.live(ARRIVAL);
    // Much is to be had once.
    if (!this.page.shopper.price(wish)) return this.journal.note(`no price: ${this.page.shopper.view(wish)}`);
    this.wishes++;
    const calm = !!process.env.CALM;
    bank.begin(calm ? 'pays' : luck.pick(MANNERS));
    if (!calm && luck() < BAD_LUCK) line.blows.push(luck.pick(BLOWS));
    this.since = time.exactly();
    this.isImpatient = !calm && luck() < 0.5;
    this.taps = 1;
    await this.page.shopper.buy(wish, () => true, !calm && luck() < HASTE);
    for (let left = calm ? 0 : luck.int(MOST_MISHAPS + 1); left; left--) {
      await this.live(luck() * luck.pick(SOON));
      // Whoever is at the store doesn't see the game.
      while (bank.isOpen) await this.live(1);
      const mishap = luck.pick(Object.keys(mishaps) as (keyof typeof mishaps)[]);
      journal.note(mishap);
      await mishaps[mishap](this);
    }
    line.blows.length = 0;
    for (let taps = -1; taps !== this.taps; await this.live(PEACE)) {
      taps = this.taps;
      while (bank.isBusy) await this.live(1);
    }
    this.judge();
  }

  private judge(): void {
    const { page, player, pursuit, journal } = this;
    journal.trace(`STORY of ${this.wish}\n${storyOf(pursuit)}`);
    for (const { what, details } of judge(pursuit)) this.blame(what, details);
    if (process.env.CALM && ![...pursuit.entries, ...pursuit.payments].length)
      this.blame('nothing came of it');
    for (const wait of page.shopper.waits) this.blame('something waits for good', wait);
    for (const wrong of page.isInLobby ? page.wrongInPurse(player) : []) this.blame('wrong purse', wrong);
  }

  private blame(what: string, details = ''): void {
    this.faults.push({ what, details: `${this.wish}: ${details}\n${storyOf(this.pursuit)}` });
  }

  /** What the judge gets to see. */
  private get pursuit(): Pursuit {
    const { ledger, bank, page, since, wish, player } = this;
    const isSince = ({ time }: { time: number }) => time >= since;
    return {
      since,
      player: player.numid,
      wish: page.shopper.wishOf(wish),
      entries: ledger.entries.filter(isSince),
      seen: [...this.seen, ...page.shopper.seen].filter(isSince),
      payments: bank.payments,
    };
  }

  /** What has arrived can be had again, unless it is sold once. */
  private async buyAgain(): Promise<void> {
    const { luck, wish, time } = this;
    const before = this.page.shopper.price(wish);
    await this.fillPurse();
    if (luck() < 0.5) await this.comeBack(luck() < 0.5);
    else this.page.shopper.closeScreens();
    await this.approach();
    const { page } = this;
    if (before === 'live' && !page.shopper.price(wish)) this.blame('still on offer, and sold');
    const since = time.exactly();
    await this.page.shopper.tapPrice(wish);
    await this.page.shopper.live(1);
    const words = page.shopper.seen.find(
      ({ time, text = '', box }) => time >= since && box !== 'waitingLayer' && BLOCKED.test(text),
    );
    if (words) this.blame('he can not buy what has arrived long ago', words.text);
  }

  async comeBack(isPageNew: boolean, away = 0): Promise<void> {
    if (isPageNew) this.closePage();
    else this.page.shopper.logOut();
    await this.time.pass(1 + away);
    if (isPageNew) await this.openPage();
    await this.enterLobby();
  }

  private async fillPurse(): Promise<void> {
    Object.assign(this.player, PURSE);
    propsOf(this.player).counted[WELFARE_COUPON] = COUPONS;
    this.ledger.skip();
    this.page.refreshPurse();
    await this.live(1);
  }

  /** Brings him to the price. What that changes on the servers is not in his books. */
  async approach(): Promise<void> {
    const { ledger, player, wish } = this;
    await this.page.shopper.approach(wish, player, () => ledger.skip()).catch(() => {});
  }

  /** Time passes for a player who reads each box and puts it away. */
  async live(seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left--) {
      const { page } = this;
      page.shopper.putAway();
      await page.shopper.live(Math.min(1, left));
      if (page.scene === 'loading') await this.enterLobby();
      else if (this.isImpatient && this.luck() < IMPATIENCE) await this.tapAgain();
    }
  }

  private async tapAgain(): Promise<void> {
    const { bank, page, wish, journal, since } = this;
    if (bank.isOpen || page.shopper.waits.length || page.shopper.price(wish) !== 'live') return;
    if (isTold(this.pursuit) || this.taps >= MOST_TAPS) return;
    this.taps++;
    journal.note('he taps again');
    await page.shopper.buy(wish, () => !bank.payments.some(({ begun, paid }) => begun >= since && paid));
  }

  async enterLobby(): Promise<void> {
    const { page } = this;
    for (let steps = 0; !page.isInLobby; steps++) {
      if (steps > LONGEST_WAY)
        throw new Error(`no way into the lobby: ${page.glance().map(({ name }) => name)}`);
      await page.traveller.step(TO_LOBBY);
    }
    await this.time.pass(ARRIVAL);
  }

  private async openPage(): Promise<void> {
    const { plan, time, journal, device, network, bank } = this;
    const { openPage } = await newClient();
    this.page = await openPage({ plan, time, journal, device, network, curiosity: new Curiosity() });
    Object.assign(globalThis.practiceStore!, { pay: bank.pay });
  }

  closePage(): void {
    this.seen.push(...this.page.shopper.seen);
    this.time.endPage();
    for (const cut of [...this.line.links]) cut();
  }

  dropLink(gate: 'lobby' | 'im'): void {
    this.player.links[gate]?.drop();
  }
}
