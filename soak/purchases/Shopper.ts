import { Label, type Node, RichText, Sprite } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { Closable } from '#framework/views/closable';
import { AwardBox } from '#lobby/base/boxes/awardBox';
import { isTillTaken, refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { sellers } from '#lobby/features/sellers.fixture';
import { findOn, isOpen, pace, press, textsIn } from '#lobby/hands.fixture';
import { UserData } from '#session/userData';
import type { Player } from '../../practice/gateway/Player';
import type { Time } from '../stage/time';

export interface Seen {
  time: number;
  /** What a reward popup shows. */
  awards?: Record<string, unknown>;
  /** What else he reads, and where. */
  text?: string;
  box?: string;
  /** Whose session that is. */
  numid: number;
}

/** What comes up above the screens, and tells him something. */
const BOXES =
  /^(messageBox|messageSimpleBox|TeHui_GiftInfo|TreasureAwardBox|rivEvivEdavawardBox|ExchangeDebrisTips|waitingLayer)/;
/** Seconds. */
const LONGEST_LOAD = 5;
const QUESTIONS = ['messageBox1', 'messageBox2', 'messageBoxTip', 'TeHui_GiftInfo_Bg'];

const shownIn = (node: Node): Node[] => (node.active ? [node, ...node.children.flatMap(shownIn)] : []);
const textOf = (node: Node) => (node.getComponent(Label) ?? node.getComponent(RichText))?.text;

/** A player who knows what he wants, and reads what he is told. */
export class Shopper {
  readonly seen: Seen[] = [];
  private reading = new Map<string, string>();
  private deviceId = '';

  constructor(private readonly time: Time) {
    pace.play = ms => this.live(ms / 1000);
    pace.skipTo = ms => time.skipTo(Math.max(time.exactly(), ms / 1000));
    const { seen } = this;
    const { onUpdateData } = AwardBox.prototype;
    AwardBox.prototype.onUpdateData = function (awards) {
      if (awards) seen.push({ time: time.exactly(), numid: Number(UserData.numid), awards });
      onUpdateData.call(this, awards);
    };
  }

  get names(): string[] {
    return Object.keys(sellers);
  }

  async live(seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left -= 0.5) {
      await this.time.pass(Math.min(0.5, left));
      this.read();
    }
  }

  /** What has come up since the last look. */
  read(): void {
    const reading = new Map<string, string>();
    for (const [key, node] of pfbm.pfbMap) {
      const name = String(key);
      if (!BOXES.test(name) || !node.activeInHierarchy) continue;
      const text = shownIn(node).map(textOf).filter(Boolean).join(' ');
      reading.set(name, text);
      if (this.reading.get(name) !== text)
        this.seen.push({ time: this.time.exactly(), numid: Number(UserData.numid), text, box: name });
    }
    this.reading = reading;
  }

  /** Brings him to the price. `synced` hears that his purse on the servers has been changed for it. */
  async approach(name: string, player: Player, synced: () => void): Promise<void> {
    const sync = () => {
      synced();
      return this.sync();
    };
    await sellers[name].open({ world: player.world, player, sync });
    for (let waited = 0; waited < LONGEST_LOAD && !this.price(name); waited++) await this.live(1);
  }

  view(name: string): string {
    const [screen] = sellers[name].taps;
    const open = [...pfbm.pfbMap].filter(([, node]) => node.activeInHierarchy).map(([key]) => key);
    return `${isOpen(screen) && pfbm.pfbMap.get(screen) ? textsIn(screen).join(' ') : 'not open'}\namong ${open}`;
  }

  /** What the price button is like now; nothing when there is none. */
  price(name: string): 'live' | 'grey' | undefined {
    const [screen, price] = sellers[name].taps;
    const node = findOn(screen, price);
    if (!node) return;
    for (let part: Node | null = node; part; part = part.parent)
      if (part.getComponent(Sprite)?.grey) return 'grey';
    return 'live';
  }

  async tapPrice(name: string): Promise<void> {
    const [screen, price] = sellers[name].taps;
    if (findOn(screen, price)) await press(screen, price);
  }

  /** As far as there is something to tap. */
  async buy(name: string): Promise<void> {
    const [screen, price, ...answers] = sellers[name].taps;
    if (findOn(screen, price)) await press(screen, price);
    for (const answer of answers) {
      const box = QUESTIONS.find(box => findOn(box, answer));
      if (box) await press(box, answer);
    }
  }

  sellerOf(name: string) {
    return sellers[name];
  }

  get waits(): string[] {
    const till = isTillTaken() ? ['the till is taken'] : [];
    return isOpen('waitingLayer') ? [...till, `${textsIn('waitingLayer')}`] : till;
  }

  /** A box that he can put away. */
  get isReading(): boolean {
    return [...this.reading.keys()].some(box => /^messageBox|award/i.test(box)) || isOpen('awardBox');
  }

  leave(): void {
    enterLoadingScene();
  }

  /** All screens. */
  close(): void {
    for (const screen of new Set(Object.values(sellers).map(({ taps: [screen] }) => screen)))
      if (isOpen(screen)) pfbm.instance(outsideName(screen))?.getComponent(Closable)?.onBtnClose();
  }

  /** Guests are known by their device. */
  takeDevice(id = ''): void {
    this.deviceId ||= analyticsController.deviceID;
    analyticsController.deviceID = id || this.deviceId;
  }

  private async sync(): Promise<void> {
    lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.lobbyRecord);
    refreshPurse();
    await this.live(0.5);
  }
}
