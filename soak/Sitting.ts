import { bundles } from 'virtual:bundles';
import { getScene, missingPictures, startLoop } from '#engine';
import { SceneName } from '#framework/config/sceneName';
import { refreshPurse } from '#lobby/base/purchase/index';
import { UserData } from '#session/userData';
import { World } from '../practice/gateway/World';
import { brokenTexts, lastingWaits, wrongInPurse } from './checks';
import type { Journal } from './Journal';
import type { Plan } from './plan';
import { look, type Target } from './player/look';
import { Monkey } from './player/Monkey';
import { HOMESICK, MOODS } from './player/moods';
import type { Report } from './report';
import { Line, LONGEST_DELAY } from './stage/Line';
import { startClient } from './stage/startClient';
import { startServers } from './stage/startServers';
import type { Time } from './stage/time';

/** Taps between two looks at the purse. Each round has its own mood, and its own risk for the replies. */
const ROUND = 250;
const RISKS = [0, 0, 0.002, 0.01, 0.04, 0.1];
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

/** One start of the client with the monkey in front of it, and an eye on both. */
export class Sitting {
  private readonly world: World;
  private readonly line: Line;
  private readonly monkey: Monkey;
  private readonly reached = new Set<string>();
  private readonly hands: Record<string, number> = {};
  private purseChecks = 0;

  constructor(
    private readonly plan: Plan,
    private readonly time: Time,
    private readonly journal: Journal,
  ) {
    this.world = new World({ ...plan.world, clock: time });
    this.line = new Line(time, plan.luck.line, journal.note);
    this.monkey = new Monkey(time, plan.luck.player, () => this.glance(), journal.note);
    this.world.notices.loggingIn.on(({ player }) => {
      Object.assign(player, { account: player.account.replace(/^游客.*/, plan.guestsAre) });
    });
    this.world.notices.handEnded.on(({ game, ranAway, player }) => {
      const isWatched = !ranAway && player === this.player && getScene()?.name !== SceneName.hall;
      if (isWatched) this.hands[game] = (this.hands[game] ?? 0) + 1;
    });
  }

  async run(taps: number): Promise<Report> {
    const { line, journal, plan } = this;
    startServers(this.world, line);
    await startClient(plan, this.time);
    while (journal.taps < taps) {
      if (journal.taps % ROUND === 0) await this.beginRound();
      if (plan.luck.line() < line.risk / 4) line.cut();
      await this.step();
    }
    await this.comeHome();
    for (const picture of missingPictures) journal.fault(`no picture ${picture}`);
    return this.report();
  }

  private async beginRound(): Promise<void> {
    if (this.plan.luck.player() < HOMESICKNESS) await this.comeHome();
    else await this.checkPurse();
    this.line.risk = this.plan.luck.line.pick(RISKS);
    this.monkey.fallInto(this.plan.luck.player.pick(MOODS));
  }

  private glance(): Target[] {
    const { targets, uis } = look(this.plan.luck.player);
    for (const ui of uis) this.reached.add(ui);
    for (const text of brokenTexts()) this.journal.fault(`broken text in ${text}`);
    return targets;
  }

  private async step(): Promise<void> {
    this.journal.taps++;
    await this.monkey.act();
    // He may have ended the app.
    startLoop();
    if (this.plan.luck.player() < PATIENCE) await this.sitOutWait();
  }

  private async sitOutWait(): Promise<void> {
    for (const layer of await lastingWaits(seconds => this.time.pass(seconds), LONGEST_WAIT))
      this.journal.fault(`${layer} stands for good`);
  }

  /** On a sound line there is a way to the lobby from everywhere. */
  private async comeHome(): Promise<void> {
    this.line.risk = 0;
    this.monkey.fallInto(HOMESICK);
    for (let taps = 0; !(await this.checkPurse()); taps++) {
      if (taps > WAY_BACK) return this.journal.fault(`no way to the lobby from ${getScene()?.name}`);
      await this.step();
    }
  }

  /** False when there is nothing to compare: he is not in the lobby, or his purse changes under the look. */
  private async checkPurse(): Promise<boolean> {
    if (!this.playerInLobby()) return false;
    this.line.risk = 0;
    await this.time.pass(LONGEST_DELAY);
    await this.sitOutWait();
    const player = this.playerInLobby();
    if (!player) return false;
    // Left to himself he buys gold until no offer for the poor can find him.
    if (this.plan.luck.player() < RUIN) player.gold = this.plan.luck.player.pick([0, 620, 5000]);
    const purse = () => `${player.gold} ${player.diamonds}`;
    const asked = purse();
    refreshPurse();
    await this.time.pass(1);
    if (this.playerInLobby() !== player || purse() !== asked) return false;
    for (const wrong of wrongInPurse(player)) this.journal.fault('wrong purse', wrong);
    this.purseChecks++;
    return true;
  }

  /** While he has a seat, the table may still change his gold. */
  private playerInLobby() {
    const isThere = getScene()?.name === SceneName.hall && this.player?.links.lobby && !this.isSeated();
    return isThere ? this.player : undefined;
  }

  private isSeated(): boolean {
    return !!this.player && !!this.world.rooms.tableOf(this.player);
  }

  private get player() {
    return this.world.players.numbered(Number(UserData.numid));
  }

  private async report(): Promise<Report> {
    const { taps, faults, fingerprint } = this.journal;
    const listings = await Promise.all(Object.values(bundles).map(open => open()));
    const prefabs = listings.flatMap(({ entries }) => entries).filter(({ kind }) => kind === 'prefab');
    return {
      taps,
      faults,
      fingerprint,
      seconds: performance.now() / 1000,
      hands: this.hands,
      mishaps: this.line.mishaps,
      purseChecks: this.purseChecks,
      accounts: this.world.players.all.length,
      reached: [...this.reached],
      uis: prefabs.map(({ path }) => path.split('/').at(-1)!),
    };
  }
}
