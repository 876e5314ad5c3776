import { getScene, Label, type Node, RichText, Sprite } from '#engine';
import { hitTest } from '#engine/input/hitTest';
import { analyticsController } from '#framework/analytics/analyticsController';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { Closable } from '#framework/views/closable';
import { AwardBox } from '#lobby/base/boxes/awardBox';
import { MessageBoxLayer } from '#lobby/base/boxes/messageBoxLayer';
import { isTillTaken, refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { findOn, isOpen, middleOf, pace, press, textsIn, touch } from '#lobby/hands.fixture';
import { UserData } from '#session/userData';
import { MessageBoxTip } from '#startup/layers/messageBoxTip';
import type { Player } from '../../practice/gateway/Player';
import type { Time } from '../stage/time';
import { wishes } from './wishes';

/** What a player has been told. */
export interface Seen {
  time: number;
  /** Who was logged in. */
  numid: number;
  /** What the reward popup was given. */
  awards?: object;
  /** Something lay on top of that popup when he last looked. */
  isCovered?: boolean;
  /** Or words. */
  text?: string;
  /** They ask him to wait. */
  isWait?: boolean;
  /** He was just opening a screen. */
  isOpening?: boolean;
}

const QUESTIONS = ['messageBox1', 'messageBox2', 'messageBoxTip', 'TeHui_GiftInfo_Bg'];
/** What comes up above the screens to tell him something. */
const BOXES =
  /^(message|TeHui_GiftInfo|TreasureAwardBox|rivEvivEdavawardBox|awardBox|ExchangeDebrisTips|dibaoLayer|luckyBoxLayer)/;
const WAIT = 'waitingLayer';
/** It would make new words every second. */
const CLOCK = /\d\d:\d\d/g;
/** Whether he wants an order once more of which he has heard nothing. */
const ONCE_MORE = /重新购买/;

/** Seconds. */
const GLANCE = 0.5;
const HASTE = 0.1;
const LONGEST_LOAD = 3;
const LONGEST_OPENING = 10;

const shownIn = (node: Node): Node[] => (node.active ? [node, ...node.children.flatMap(shownIn)] : []);
const textOf = (node: Node) => (node.getComponent(Label) ?? node.getComponent(RichText))?.text;

/** A player who knows where to find what he wants, and reads what he is told. */
export class Shopper {
  readonly names = Object.keys(wishes);
  readonly seen: Seen[] = [];
  /** The boxes that stood there at his last glance, with their words. */
  private reading = new Map<string, string>();
  private ownDevice = '';
  private openedAt = 0;
  /** For what he wants. */
  hasPaid = false;

  constructor(private readonly time: Time) {
    pace.play = ms => this.live(ms / 1000);
    pace.skipTo = ms => time.skipTo(Math.max(time.exactly(), ms / 1000));
    const note = (awards: object) => this.note({ awards });
    const { onUpdateData } = AwardBox.prototype;
    AwardBox.prototype.onUpdateData = function (awards) {
      if (awards) note(awards);
      onUpdateData.call(this, awards);
    };
  }

  wishOf(name: string) {
    return wishes[name];
  }

  async live(seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left -= GLANCE) {
      await this.time.pass(Math.min(GLANCE, left));
      this.read();
    }
  }

  private note(what: Pick<Seen, 'awards' | 'text' | 'isWait'>): void {
    const time = this.time.exactly();
    const isOpening = time - this.openedAt < LONGEST_OPENING;
    this.seen.push({ time, numid: Number(UserData.numid), isOpening, ...what });
  }

  /** Notes what has come up since the last glance. */
  private read(): void {
    const last = this.reading;
    this.reading = new Map();
    for (const [key, node] of pfbm.pfbMap) {
      const box = String(key);
      if (!node.activeInHierarchy || !(BOXES.test(box) || box === WAIT)) continue;
      const text = shownIn(node).map(textOf).filter(Boolean).join(' ').replace(CLOCK, '');
      this.reading.set(box, text);
      if (box === 'awardBox') this.checkReward(node);
      if (last.get(box) !== text && box !== 'awardBox') this.note({ text, isWait: box === WAIT });
    }
  }

  /** He knows of a screen that he has just opened himself, and a wait goes away again. */
  private checkReward(box: Node): void {
    const reward = this.seen.filter(({ awards }) => awards).at(-1);
    if (reward && !reward.isOpening && !isOpen(WAIT))
      reward.isCovered = !hitTest(getScene()!, middleOf(box))?.isWithin(box);
  }

  /** Puts away what he has read, and says no to what he hasn't asked for. */
  putAway(): void {
    for (const name of this.reading.keys()) {
      const box = pfbm.pfbMap.get(name);
      const message = box?.getComponent(MessageBoxLayer) ?? box?.getComponent(MessageBoxTip);
      (message ?? box?.getComponent(Closable))?.onBtnClose();
    }
  }

  /** Brings him to the price. `synced` hears that his purse on the servers has been changed for it. */
  async approach(name: string, player: Player, isFirst: boolean, synced: () => void): Promise<void> {
    const sync = async () => {
      synced();
      lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.lobbyRecord);
      refreshPurse();
      await this.live(GLANCE);
    };
    const lobby = { world: player.world, player, sync };
    if (isFirst) await wishes[name].given?.(lobby);
    // Else the screen would cover the reward, and the finger that takes it would buy something there.
    for (let waited = 0; waited < LONGEST_LOAD && isOpen('awardBox'); waited += GLANCE) {
      this.putAway();
      await this.live(GLANCE);
    }
    this.openedAt = this.time.exactly();
    await wishes[name].open(lobby);
    for (let waited = 0; waited < LONGEST_LOAD && !this.price(name); waited++) await this.live(1);
  }

  /** What the price button looks like; nothing when there is none. */
  price(name: string): 'live' | 'grey' | undefined {
    const [screen, price] = wishes[name].taps;
    const node = findOn(screen, price);
    if (!node) return;
    for (let part: Node | null = node; part; part = part.parent)
      if (part.getComponent(Sprite)?.grey) return 'grey';
    return 'live';
  }

  /** A hasty finger taps twice. Whatever lies there by then gets the second tap. */
  async tapPrice(name: string, isHasty = false): Promise<void> {
    const { taps, tap } = wishes[name];
    const node = findOn(taps[0], taps[1]);
    if (!node) return;
    const place = middleOf(node);
    const finger = tap ?? (() => touch(place));
    await finger();
    if (isHasty) {
      await this.time.pass(HASTE);
      await finger();
    }
    await this.live(GLANCE);
  }

  /** Taps the price and gives the answers, as far as he is asked. */
  async buy(name: string, isHasty = false): Promise<void> {
    await this.tapPrice(name, isHasty);
    if (ONCE_MORE.test(this.reading.get('messageBox2') ?? '')) {
      if (this.hasPaid) return this.putAway();
      await press('messageBox2', 'btnOK');
    }
    for (const answer of wishes[name].taps.slice(2)) {
      const question = () => QUESTIONS.find(box => findOn(box, answer));
      for (let waited = 0; waited < LONGEST_LOAD && !question(); waited += GLANCE) await this.live(GLANCE);
      const box = question();
      if (!box) return;
      await press(box, answer);
    }
  }

  /** Why he can't do anything now. */
  get waits(): string[] {
    const till = isTillTaken() ? ['the till is taken'] : [];
    return isOpen(WAIT) ? [...till, textsIn(WAIT).join()] : till;
  }

  /** The screens that are open, for a report. */
  view(): string {
    return [...pfbm.pfbMap]
      .filter(([, node]) => node.activeInHierarchy)
      .map(([name]) => name)
      .join();
  }

  closeScreens(): void {
    for (const screen of new Set(Object.values(wishes).map(({ taps: [screen] }) => screen)))
      if (isOpen(screen)) pfbm.instance(outsideName(screen))?.getComponent(Closable)?.onBtnClose();
  }

  logOut(): void {
    enterLoadingScene();
  }

  /** A guest is known by his device. Without an id he has his own again. */
  takeDevice(id?: string): void {
    this.ownDevice ||= analyticsController.deviceID;
    analyticsController.deviceID = id ?? this.ownDevice;
  }
}
