import { bundles } from 'virtual:bundles';
import { engineEvents, getScene, missingPictures, startLoop, stopLoop } from '#engine';
import { SceneName } from '#framework/config/sceneName';
import { refreshPurse } from '#lobby/base/purchase/index';
import { connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { UserData } from '#session/userData';
import { MiniGame } from '../practice/hosts/miniGame';
import {
  brokenTexts,
  falseNews,
  lastingWaits,
  openBoxes,
  openWaits,
  shownEntries,
  wrongInPurse,
} from './checks';
import type { Journal } from './Journal';
import type { Plan } from './plan';
import type { Curiosity } from './player/Curiosity';
import { look, type Target } from './player/look';
import { Monkey } from './player/Monkey';
import { Traveller } from './player/Traveller';
import { Shopper } from './purchases/Shopper';
import type { Device } from './stage/Device';
import { startClient } from './stage/startClient';
import type { Network } from './stage/startServers';
import type { Time } from './stage/time';
import { shownTable } from './tables/shownTable';

export interface PageSetup {
  plan: Plan;
  time: Time;
  journal: Journal;
  device: Device;
  network: Network;
  /** What the player has learnt on earlier pages. */
  curiosity: Curiosity;
}

/** How likely he lets WeChat give his name to the game, when it asks. */
const OPENNESS = 0.3;

/** One run of the client, with the monkey in front of it. */
export class Page {
  /** The client has closed it, or wants to begin anew. */
  hasEnded = false;
  timesHidden = 0;
  readonly monkey: Monkey;
  readonly traveller: Traveller;
  readonly shopper: Shopper;
  readonly reached = new Set<string>();
  readonly shownTable = shownTable;
  readonly wrongInPurse = wrongInPurse;
  readonly refreshPurse = refreshPurse;
  readonly shownEntries = shownEntries;
  readonly openBoxes = openBoxes;
  readonly openWaits = openWaits;
  readonly falseNews = falseNews;

  constructor(
    private readonly setup: PageSetup,
    private readonly host: unknown,
  ) {
    const { time, plan, journal, curiosity } = setup;
    this.monkey = new Monkey(this, time, plan.luck.player, curiosity, journal.note);
    this.traveller = new Traveller(this, this.monkey, time, plan.luck.player, journal.note);
    this.shopper = new Shopper(time);
  }

  async start(): Promise<void> {
    const { plan, network, journal } = this.setup;
    webSockets.open = network.openSocket;
    missingPictures.add = name => {
      journal.fault(`no picture ${name}`, new Error().stack);
      return missingPictures;
    };
    await startClient(plan);
  }

  get scene(): string | undefined {
    return getScene()?.name;
  }

  get isInLobby(): boolean {
    return this.scene === SceneName.hall;
  }

  get numid(): number {
    return Number(UserData.numid);
  }

  glance(): Target[] {
    const { journal, plan } = this.setup;
    const { targets, uis } = look(plan.luck.player);
    for (const ui of uis) this.reached.add(ui);
    for (const text of brokenTexts()) journal.fault(`broken text in ${text}`);
    return targets;
  }

  async act(): Promise<void> {
    const { plan, journal } = this.setup;
    const question = this.host instanceof MiniGame && this.host.buttons.find(({ isThere }) => isThere);
    if (question && plan.luck.player() < OPENNESS) {
      journal.note("tap WeChat's own button");
      question.tap();
    }
    await this.monkey.act();
  }

  /** A hidden page draws nothing, and its timers are slow. */
  hide(): void {
    this.timesHidden++;
    engineEvents.emit('hide');
    stopLoop();
    this.setup.time.isPageHidden = true;
  }

  show(): void {
    this.setup.time.isPageHidden = false;
    startLoop();
    engineEvents.emit('show');
  }

  /** The phone sleeps, and all that the page does with it. */
  async sleep(seconds: number): Promise<void> {
    const { time, journal } = this.setup;
    journal.note(`the phone sleeps for ${seconds} s`);
    this.hide();
    time.sleepPage(seconds);
    await time.pass(seconds);
    // What was due comes before the page hears that it is seen again.
    await time.pass(0);
    this.show();
  }

  /** As the client knows it. */
  get hasLink(): boolean {
    return !!connect.socket?.isLoggedIn;
  }

  async sitOutWait(limit: number): Promise<void> {
    const { time, journal } = this.setup;
    for (const layer of await lastingWaits(seconds => time.pass(seconds), limit))
      journal.fault(`${layer} stands for good`);
  }

  /** All UIs that there are. */
  async uis(): Promise<string[]> {
    const listings = await Promise.all(Object.values(bundles).map(open => open()));
    const prefabs = listings.flatMap(({ entries }) => entries).filter(({ kind }) => kind === 'prefab');
    return prefabs.map(({ path }) => path.split('/').at(-1)!);
  }
}
