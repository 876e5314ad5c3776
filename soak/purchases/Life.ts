import { deriveAtOnce } from '../../practice/gateway/login/deriveKey';
import type { Player } from '../../practice/gateway/Player';
import { propsOf, WELFARE_COUPON } from '../../practice/gateway/props';
import { World } from '../../practice/gateway/World';
import type { Journal } from '../Journal';
import type { Page } from '../Page';
import type { Order, Plan } from '../plan';
import { Curiosity } from '../player/Curiosity';
import { newDevice } from '../stage/Device';
import { CALM } from '../stage/Line';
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
/** Steps of the way there, at the most. */
const LONGEST_WAY = 300;
/** Seconds until he turns to what he wants, wherever he has come to. */
const ARRIVAL = 5;
/** Seconds of peace after which nothing is left of any mishap. */
const PEACE = 65;

/** What one player wants, one after the other. */
const MOST_WISHES = 3;
/** At the start of each wish. */
const PURSE = { gold: 286_500, diamonds: 388 };
const COUPONS = 860;

const MOST_MISHAPS = 2;
/** Seconds until a mishap: most come while something is under way. */
const SOON = [0.5, 3, 10, 60];
/** How likely the line fails right when the servers have done what he wants. */
const BAD_LUCK = 0.5;
/** Seconds that a message takes at the most. */
const WAYS = [undefined, undefined, undefined, 0.5, 2];

/** How likely he taps twice at once. */
const HASTE = 0.2;
/** How likely an impatient player taps again, each second in which the price looks as if nothing had happened. */
const IMPATIENCE = 0.4;
const MOST_TAPS = 4;

/** Requests that do something for him, and leave his belongings as they are for now. */
const DEEDS = /order\/mobile|imgreview|skluckybox\/lottery/;
/** Words for a player who can't buy now. */
const BLOCKED = /正在发放中|太快了/;
/** On the way to something else days can pass. */
const OVER = /活动已结束/;

/** Seconds that it takes to read something. */
const READING = 1.5;
const isJustBefore = (time: number, end: number): boolean => time <= end && time > end - READING;

/** A player who wants a few things while all goes wrong that can. */
export class Life {
  page!: Page;
  readonly line: BadLine;
  readonly faults: Fault[] = [];
  wishes = 0;
  private readonly world: World;
  private readonly bank: Bank;
  private readonly network: ReturnType<typeof startServers>;
  private readonly device = newDevice();
  private player!: Player;
  private ledger!: Ledger;
  /** What he has seen on earlier pages. */
  private readonly seen: Seen[] = [];

  /** What he wants now, and what he has got meanwhile. */
  private wanted: string[] = [];
  /** When he has first tapped its price. */
  private since = 0;
  private taps = 0;
  private distracted = Infinity;
  /** When he has left the lobby. */
  private readonly left: number[] = [];
  private isImpatient = false;

  constructor(
    private readonly plan: Plan,
    private readonly time: Time,
    private readonly journal: Journal,
    private readonly order: Order,
  ) {
    this.world = new World({ ...plan.world, clock: time, options: { popups: true } });
    this.world.deriveKey = deriveAtOnce;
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
  async run(): Promise<void> {
    const { line, bank } = this;
    await this.openPage();
    await this.enterLobby();
    this.player = this.world.players.numbered(this.page.numid)!;
    this.ledger = new Ledger(this.player);
    line.matters = reply => !!this.ledger.look(reply) || DEEDS.test(reply);
    bank.settled = () => void this.ledger.look('the store');
    for (const wish of this.chooseWishes()) if (!this.faults.length) await this.pursue(wish);
    if (!this.faults.length) await this.buyAgain();
  }

  /** In calm lives they take turns. */
  private chooseWishes(): string[] {
    const { luck, order, page } = this;
    const { names } = page.shopper;
    if (order.wish) return [order.wish];
    if (order.isCalm) return [names[order.seed % names.length]];
    return luck.shuffle(names).slice(0, 1 + luck.int(MOST_WISHES));
  }

  private async pursue(wish: string): Promise<void> {
    const { bank, line, journal } = this;
    journal.note(`he wants ${wish}`);
    this.wanted = [wish];
    this.isImpatient = false;
    this.distracted = Infinity;
    await this.fillPurse();
    await this.approach(wish, true);
    await this.page.shopper.live(2);
    // Much is to be had once.
    if (!this.page.shopper.price(wish)) {
      if (this.order.isCalm) this.blame(`no way to ${wish}`, this.page.shopper.view());
      return;
    }
    this.wishes++;
    this.since = this.time.exactly();
    this.taps = 1;
    if (this.order.isCalm) await this.page.shopper.buy(wish);
    else await this.buyInTrouble();
    line.calmDown();
    // A lost order can reach the store late.
    const soFar = () =>
      `${this.taps} taps, ${bank.payments.filter(({ isSettled }) => isSettled).length} payments`;
    for (let known = ''; known !== soFar() || bank.isBusy; await this.live(PEACE)) {
      while (bank.isBusy) await this.live(1);
      known = soFar();
    }
    // A hasty finger can hit another way to log in, and then he is somebody else.
    if (this.page.numid !== this.player.numid) {
      await this.comeBack(false);
      await this.live(PEACE);
    }
    // What has caught his eye may cover what has come, as a web game does.
    if (this.distracted < Infinity) {
      this.page.shopper.closeScreens();
      await this.live(ARRIVAL);
    }
    this.judge();
  }

  private async buyInTrouble(): Promise<void> {
    const { luck, bank, line, journal } = this;
    line.weather = { ...CALM, longestWay: luck.pick(WAYS) };
    bank.begin(luck.pick(MANNERS));
    if (luck() < BAD_LUCK) line.strike(luck.pick(BLOWS));
    this.isImpatient = luck() < 0.5;
    await this.page.shopper.buy(this.wanted[0], luck() < HASTE);
    for (let left = luck.int(MOST_MISHAPS + 1); left; left--) {
      await this.live(luck() * luck.pick(SOON));
      // Whoever is at the store doesn't see the game.
      while (bank.isOpen) await this.live(1);
      const [name, happens] = luck.pick(Object.entries(mishaps));
      journal.note(name);
      await happens(this);
    }
  }

  private judge(): void {
    const { page, player, pursuit, journal, order } = this;
    journal.trace(`STORY of ${this.wanted}\n${storyOf(pursuit)}`);
    // What was in sight for a moment may be told again, or not.
    const { seen } = pursuit;
    const glimpses = seen.filter(({ time }) => this.left.some(left => isJustBefore(time, left)));
    const views = glimpses.reduce(
      (views, glimpse) => views.flatMap(view => [view, view.filter(one => one !== glimpse)]),
      [seen],
    );
    const verdicts = views.map(view => judge({ ...pursuit, seen: view }));
    const [fair] = verdicts.sort((a, b) => a.length - b.length);
    for (const { what, details } of fair) this.blame(what, details);
    if (order.isCalm && !pursuit.entries.length) this.blame('nothing came of it');
    for (const wait of page.shopper.waits) this.blame('something waits for good', wait);
    for (const wrong of page.isInLobby ? page.wrongInPurse(player) : []) this.blame('wrong purse', wrong);
  }

  private blame(what: string, details = ''): void {
    this.faults.push({ what, details: `${this.wanted}: ${details}\n${storyOf(this.pursuit)}` });
  }

  /** What the judge gets to see. */
  private get pursuit(): Pursuit {
    const { ledger, bank, page, since, wanted, player, distracted } = this;
    const isSince = ({ time }: { time: number }) => time >= since;
    return {
      since,
      player: player.numid,
      distracted,
      wishes: wanted.map(name => ({ name, ...page.shopper.wishOf(name) })),
      entries: ledger.entries.filter(isSince),
      seen: [...this.seen, ...page.shopper.seen].filter(one => isSince(one) && !one.isCovered),
      payments: bank.payments.filter(({ begun }) => begun >= since),
    };
  }

  /** What has arrived can be had again, unless it is sold once. Then no screen offers it any more. */
  private async buyAgain(): Promise<void> {
    const { luck, time } = this;
    const [wish] = this.wanted;
    this.isImpatient = false;
    const before = this.page.shopper.price(wish);
    await this.fillPurse();
    if (luck() < 0.5) await this.comeBack(luck() < 0.5);
    else this.page.shopper.closeScreens();
    await this.approach();
    await this.page.shopper.live(2);
    const { shopper } = this.page;
    const isOver = shopper.seen.some(({ text = '' }) => OVER.test(text));
    if (before === 'live' && !shopper.price(wish) && !isOver)
      this.blame('still on offer, and sold', shopper.view());
    const since = time.exactly();
    await shopper.tapPrice(wish);
    await shopper.live(1);
    const words = shopper.seen.find(
      ({ time, text = '', isWait }) => time >= since && !isWait && BLOCKED.test(text),
    );
    if (words) this.blame('he can not buy what has arrived long ago', words.text);
  }

  /** Something else catches his eye. */
  async buyMeanwhile(): Promise<void> {
    const { luck, page } = this;
    const other = luck.pick(page.shopper.names.filter(name => !this.wanted.includes(name)));
    this.isImpatient = false;
    this.distracted = Math.min(this.distracted, this.time.exactly());
    page.shopper.closeScreens();
    await this.approach(other, true);
    if (!page.shopper.price(other)) return;
    this.journal.note(`he buys ${other}`);
    this.wanted.push(other);
    await page.shopper.buy(other);
  }

  async comeBack(isPageNew: boolean, away = 0): Promise<void> {
    this.left.push(this.time.exactly());
    if (isPageNew) this.closePage();
    else this.page.shopper.logOut();
    await this.time.pass(1 + away);
    if (isPageNew) await this.openPage();
    await this.enterLobby();
  }

  /** It is the judge's gift, and not in the books. */
  private async fillPurse(): Promise<void> {
    Object.assign(this.player, PURSE);
    propsOf(this.player).counted[WELFARE_COUPON] = COUPONS;
    this.ledger.skip();
    this.page.refreshPurse();
    await this.live(1);
  }

  /** Brings him to the price. */
  async approach(wish = this.wanted[0], isFirst = false): Promise<void> {
    const { ledger, player, page } = this;
    await page.shopper.approach(wish, player, isFirst, () => ledger.skip()).catch(() => {});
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
    const { bank, page, journal, pursuit, player } = this;
    const [wish] = this.wanted;
    // Somebody else wants nothing.
    if (page.numid !== player.numid) return;
    if (bank.isOpen || page.shopper.waits.length || page.shopper.price(wish) !== 'live') return;
    if (isTold(pursuit) || this.taps >= MOST_TAPS) return;
    this.taps++;
    journal.note('he taps again');
    page.shopper.hasPaid = pursuit.payments.some(({ paid }) => paid);
    await page.shopper.buy(wish);
  }

  async enterLobby(): Promise<void> {
    const { page } = this;
    for (let steps = 0; !page.isInLobby; steps++) {
      if (steps > LONGEST_WAY) throw new Error('no way into the lobby');
      await page.traveller.step(TO_LOBBY);
    }
    await page.shopper.live(ARRIVAL);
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
