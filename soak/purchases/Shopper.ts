import { getScene, Label, type Node, RichText, Sprite } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { AwardBox } from '#lobby/base/boxes/awardBox';
import { isTillTaken, refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { sellers } from '#lobby/features/sellers.fixture';
import { findOn, isOpen, pace, press, textsIn } from '#lobby/hands.fixture';
import type { Player } from '../../practice/gateway/Player';
import type { Time } from '../stage/time';

export interface Seen {
  time: number;
  /** What a reward popup shows. */
  awards?: Record<string, unknown>;
  /** What else he reads, and where. */
  text?: string;
  box?: string;
}

/** What comes up above the screens, and tells him something. */
const BOXES =
  /^(messageBox|messageSimpleBox|TeHui_GiftInfo|TreasureAwardBox|rivEvivEdavawardBox|ExchangeDebrisTips|waitingLayer)/;
const QUESTIONS = ['messageBox1', 'messageBox2', 'messageBoxTip', 'TeHui_GiftInfo_Bg'];

const shownIn = (node: Node): Node[] => (node.active ? [node, ...node.children.flatMap(shownIn)] : []);
const textOf = (node: Node) => (node.getComponent(Label) ?? node.getComponent(RichText))?.text;

/** A player who knows what he wants, and reads what he is told. */
export class Shopper {
  readonly seen: Seen[] = [];
  private reading = new Map<string, string>();

  constructor(private readonly time: Time) {
    pace.play = ms => this.live(ms / 1000);
    const { seen } = this;
    const { onUpdateData } = AwardBox.prototype;
    AwardBox.prototype.onUpdateData = function (awards) {
      if (awards) seen.push({ time: time.exactly(), awards });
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
      if (this.reading.get(name) !== text) this.seen.push({ time: this.time.exactly(), text, box: name });
    }
    this.reading = reading;
  }

  /** Brings him to the price. */
  async approach(name: string, player: Player): Promise<void> {
    const { world } = player;
    await sellers[name].open({ world, player, sync: () => this.sync() });
  }

  surroundings(name: string): string {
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

  get isWaiting(): boolean {
    return isOpen('waitingLayer');
  }

  /** A box that he can put away. */
  get isReading(): boolean {
    return [...this.reading.keys()].some(box => /^messageBox|award/i.test(box)) || isOpen('awardBox');
  }

  leave(): void {
    enterLoadingScene();
  }

  get isBlocked(): string[] {
    return [
      isTillTaken() && 'the till is taken',
      isOpen('waitingLayer') && `a wait stands: ${textsIn('waitingLayer')}`,
    ].filter(reason => typeof reason === 'string');
  }

  get scene(): string | undefined {
    return getScene()?.name;
  }

  private async sync(): Promise<void> {
    lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.lobbyRecord);
    refreshPurse();
    await this.live(0.5);
  }
}
