import { deriveAtOnce } from '../practice/gateway/login/deriveKey';
import { World } from '../practice/gateway/World';
import type { Journal } from './Journal';
import type { Page } from './Page';
import type { Order, Plan } from './plan';
import { Curiosity } from './player/Curiosity';
import { AT_TABLES, HOMESICK, MOODS, type Mood } from './player/moods';
import type { Report } from './report';
import { newDevice } from './stage/Device';
import { CALM, FAITHFUL, Line, LONGEST_DELAY, WEATHERS, type Weather } from './stage/Line';
import { newClient } from './stage/newClient';
import { isFaithful } from './stage/openLink';
import { startServers } from './stage/startServers';
import type { Time } from './stage/time';
import { heldTable } from './tables/heldTable';
import { misread } from './tables/Reading';

/** Taps between two looks at the purse. Each round has its own mood, and its own weather on the line. */
const ROUND = 250;
/** Seconds: longer than any wait layer's own limit, and than all tries to reconnect. */
const LONGEST_WAIT = 120;
/** How likely he waits when he is asked to, rather than tapping on. */
const PATIENCE = 0.5;
/** How likely a round ends with the way to the lobby. */
const HOMESICKNESS = 0.4;
/** How likely he has lost his gold on another device when his purse is looked at. */
const RUIN = 0.25;
/** Taps in which he must have found the lobby, once nothing goes wrong any more. */
const WAY_BACK = 1000;
/** How likely the system kills the page after a tap, half of the time while he looks at another app. */
const KILLING = 0.001;
/** Seconds until he opens the client again. */
const AWAY = 60;
/** Seconds in which a table that rests has shown all that it has to. */
const SETTLED = 10;

/** A player in front of the client, page after page, and an eye on both. */
export class Sitting {
  protected readonly world: World;
  protected readonly line: Line;
  private readonly network: ReturnType<typeof startServers>;
  private readonly device = newDevice();
  private readonly curiosity = new Curiosity();
  protected page!: Page;
  private mood: Mood = {};
  private readonly reached = new Set<string>();
  private readonly hands: Record<string, number> = {};
  private readonly counts = {
    pages: 0,
    killed: 0,
    hidden: 0,
    purses: 0,
    tables: 0,
    'tables between hands': 0,
  };
  private lastTable = '';
  private readonly accounts = new Set<number>();

  constructor(
    protected readonly plan: Plan,
    protected readonly time: Time,
    protected readonly journal: Journal,
  ) {
    this.world = new World({ ...plan.world, clock: time });
    this.world.deriveKey = deriveAtOnce;
    this.line = new Line(time, plan.luck.line, journal.note);
    this.network = startServers(this.world, this.line);
    this.world.notices.loggingIn.on(({ player }) => {
      this.accounts.add(player.numid);
      Object.assign(player, { account: player.account.replace(/^游客.*/, plan.guestsAre) });
    });
    this.world.notices.handEnded.on(({ game, ranAway, player }) => {
      const isWatched = !ranAway && player === this.player && !this.page.isInLobby;
      if (isWatched) this.hands[game] = (this.hands[game] ?? 0) + 1;
    });
  }

  async run({ taps, atTables }: Order): Promise<Report> {
    const { line, journal, plan } = this;
    const [all, weathers] = atTables ? [AT_TABLES, FAITHFUL] : [MOODS, WEATHERS];
    const moods = plan.host === 'desktop' ? all.filter(({ longsFor }) => longsFor === plan.shellGame) : all;
    await this.openPage();
    while (journal.taps < taps) {
      if (journal.taps % ROUND === 0) await this.beginRound(moods, weathers);
      if (plan.luck.line() < line.weather.risk / 4) line.cut();
      if (plan.luck.line() < KILLING) await this.killPage();
      await this.step();
    }
    await this.comeHome();
    return this.report();
  }

  protected async openPage(): Promise<void> {
    const { plan, time, journal, device, network, curiosity } = this;
    this.counts.pages++;
    const { openPage } = await newClient();
    this.page = await openPage({ plan, time, journal, device, network, curiosity });
    this.page.monkey.mood = this.mood;
  }

  /** The client hears nothing of its end, and begins anew with what the device has kept. */
  private async killPage(): Promise<void> {
    const { plan, time, journal, counts } = this;
    if (plan.luck.player() < 0.5) {
      this.page.hide();
      await time.pass(plan.luck.player.between(1, AWAY));
    }
    journal.note('the system kills the page');
    counts.killed++;
    this.closePage();
    await time.pass(plan.luck.player() ** 3 * AWAY);
    await this.openPage();
  }

  protected closePage(): void {
    const { page, time, line, counts } = this;
    for (const ui of page.reached) this.reached.add(ui);
    counts.hidden += page.timesHidden;
    time.endPage();
    for (const cut of [...line.links]) cut();
  }

  private async beginRound(moods: readonly Mood[], weathers: readonly Weather[]): Promise<void> {
    const { luck } = this.plan;
    if (luck.player() < HOMESICKNESS) await this.comeHome();
    else await this.checkPurse();
    this.line.weather = luck.line.pick(weathers);
    this.fallInto(luck.player.pick(moods));
  }

  private fallInto(mood: Mood): void {
    this.mood = this.page.monkey.mood = mood;
    if (mood.longsFor) this.curiosity.longFor(mood.longsFor);
  }

  private async step(): Promise<void> {
    const { journal, page, plan } = this;
    journal.taps++;
    await page.act();
    if (page.hasEnded) {
      journal.note('the client has ended');
      this.closePage();
      await this.openPage();
    }
    if (plan.luck.player() < PATIENCE) await this.page.sitOutWait(LONGEST_WAIT);
    await this.checkTable();
  }

  /** On a sound line there is a way to the lobby from everywhere but the desktop window. */
  private async comeHome(): Promise<void> {
    if (this.plan.host === 'desktop') return;
    this.line.weather = CALM;
    this.fallInto(HOMESICK);
    for (let taps = 0; !(await this.checkPurse()); taps++) {
      if (taps > WAY_BACK) return this.journal.fault(`no way to the lobby from ${this.page.scene}`);
      await this.step();
    }
  }

  /** False when there is nothing to compare: he is not in the lobby, or his purse changes under the look. */
  private async checkPurse(): Promise<boolean> {
    if (!this.playerInLobby()) return false;
    this.line.weather = CALM;
    await this.time.pass(LONGEST_DELAY);
    await this.page.sitOutWait(LONGEST_WAIT);
    const player = this.playerInLobby();
    if (!player) return false;
    // Left to himself he buys gold until no offer for the poor can find him.
    if (this.plan.luck.player() < RUIN) player.gold = this.plan.luck.player.pick([0, 620, 5000]);
    const purse = () => `${player.gold} ${player.diamonds}`;
    const asked = purse();
    this.page.refreshPurse();
    await this.time.pass(1);
    if (this.playerInLobby() !== player || purse() !== asked) return false;
    for (const wrong of this.page.wrongInPurse(player)) this.journal.fault('wrong purse', wrong);
    this.counts.purses++;
    return true;
  }

  /** While the table rests, its screen says what the server holds. A message that was lost may leave it wrong. */
  private async checkTable(): Promise<void> {
    const first = this.heldTable();
    if (!first) return;
    const begin = this.time.exactly();
    for (let since = begin; ; await this.time.pass(0.5)) {
      const [shown, held] = [this.page.shownTable(), this.heldTable()];
      if (!shown || held !== first) return;
      const wrong = misread(shown, JSON.parse(held));
      const now = this.time.exactly();
      // On a slow line there is always a heartbeat under way.
      if (this.line.busyUntil > now && now < begin + LONGEST_WAIT) since = now;
      if (wrong.length && now < since + SETTLED) continue;
      if (wrong.length) this.journal.fault(`wrong table in ${this.page.scene}`, wrong.join('\n'));
      else if (held !== this.lastTable)
        this.counts[JSON.parse(held).cards ? 'tables' : 'tables between hands']++;
      this.lastTable = held;
      return;
    }
  }

  private heldTable(): string | undefined {
    const { player } = this;
    const table = player && this.world.rooms.tableOf(player);
    const link = player?.links.lobby;
    if (!table || !link || !isFaithful(link)) return;
    const held = heldTable(table, player);
    return held && JSON.stringify(held);
  }

  /** While he has a seat, the table may still change his gold. */
  private playerInLobby() {
    const isThere = this.page.isInLobby && this.player?.links.lobby && !this.isSeated();
    return isThere ? this.player : undefined;
  }

  protected isSeated(): boolean {
    return !!this.player && !!this.world.rooms.tableOf(this.player);
  }

  protected get player() {
    return this.world.players.numbered(this.page.numid);
  }

  protected async report(): Promise<Report> {
    const { journal, hands, line, counts } = this;
    const uis = await this.page.uis();
    this.closePage();
    const { taps, faults, fingerprint } = journal;
    return {
      taps,
      faults,
      fingerprint,
      seconds: performance.now() / 1000,
      hands,
      mishaps: line.mishaps,
      counts: { accounts: this.accounts.size, ...counts },
      reached: [...this.reached],
      uis,
    };
  }
}
