import { fields, Label, List, ListItem, Node, Sprite, Toggle, type Touch, tween } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { Hall } from '#framework/hall';
import { baseUI } from '#framework/views/baseUI';
import { showToast } from '#games/common/model/boxes';
import { isReplay } from '#games/common/model/replay/isReplay';
import { isTabNew, markTabSeen, type TalkTab } from '#games/common/model/talk/talkMarks';
import {
  type Emotion,
  type Phrase,
  ZW_PATH_EMOTION,
  ZW_TALK_EMOTION_XIAOLAN,
} from '#games/common/model/talk/talkSets';
import { PressGuard } from '../PressGuard';
import { EmotionPreview } from './EmotionPreview';
import { askForPacks, CHAT_SHOP_NAME, offerPack, ownsPack } from './packs';

/** What the analytics hear of: a tab chosen, its mascot set chosen, the offer of its pack answered. */
type TalkMoment = 'chosen' | 'mascot' | 'accepted' | 'declined';

/** What a game brings to the chat. */
export interface TalkGame {
  gameId(): number;
  phrases(): Phrase[];
  mascotPhrases: Phrase[];
  emotions: Emotion[];
  send(tab: TalkTab, id: number): void;
  report(tab: TalkTab, moment: TalkMoment): void;
  /** Has the chat's button check its red dot, and tells whether that is still on. */
  checkTalkRed(): boolean;
}

const PAUSE_MS = 3000;
const FREE_SET_NAMES: Record<TalkTab, string> = { phrases: '常用', emotions: '莲宝' };

/** The chat's panel: phrases and emotions, each in a free set and the mascot's. */
export abstract class TalkPanel extends fields(baseUI, {
  panel: Node,
  emotionTab: Toggle,
  freeSet: Node,
  mascotSet: Toggle,
  lock: Node,
  talkRed: [Node],
  scrollView_Label: List,
  scrollView_Emoji: List,
  displayBox: EmotionPreview,
}) {
  /** A layer of the table. */
  override isKept = true;
  protected abstract readonly game: TalkGame;

  private readonly talkGuard = new PressGuard(PAUSE_MS);

  private get tab(): TalkTab {
    return this.emotionTab.isChecked ? 'emotions' : 'phrases';
  }

  private get phrases(): Phrase[] {
    return this.mascotSet.isChecked ? this.game.mascotPhrases : this.game.phrases();
  }

  private get emotions(): Emotion[] {
    return this.mascotSet.isChecked ? ZW_TALK_EMOTION_XIAOLAN : this.game.emotions;
  }

  override start(): void {
    this.mascotSet.isChecked = true;
    const emotions = this.scrollView_Emoji.node;
    emotions.on('hold', this.preview, this);
    for (const end of ['touch-end', 'touch-cancel']) emotions.on(end, () => this.displayBox.hide());
    Hall.lobbyPropController.follow(this, { NormalPropInfo: () => this.updateLock() });
    if (!isReplay()) askForPacks();
  }

  override onEnable(): void {
    super.onEnable();
    // Not yet: the scene shows every layer for a moment when it loads it.
    this.scheduleOnce(this.reportGoods);
    this.displayBox.hide();
    this.updateLock();
    this.panel.scale = 0.9;
    tween(this.panel).to(0.16, { scale: 1 }, 'cubicOut').start();
  }

  onTab(): void {
    this.switchList();
    this.game.report(this.tab, 'chosen');
  }

  onSet(): void {
    this.switchList();
    if (this.mascotSet.pressed) this.game.report(this.tab, 'mascot');
  }

  fillPhrase(row: Node, index: number): void {
    const { txt, soundPath } = this.phrases[index];
    row.getComponentInChildren(Label)!.text = txt;
    row.find('textSound')!.active = !!soundPath;
    row.find('sprLine')!.active = index < this.phrases.length - 1;
  }

  fillEmotion(cell: Node, index: number): void {
    cell.find('picture')!.getComponent(Sprite)!.src = ZW_PATH_EMOTION + this.emotions[index].txt;
  }

  onPick(_row: Node, index: number): void {
    const { tab, game } = this;
    if (this.mascotSet.isChecked && !ownsPack(tab)) {
      offerPack(tab, isAccepted => game.report(tab, isAccepted ? 'accepted' : 'declined'));
      return;
    }
    if (this.talkGuard.accepts())
      game.send(tab, (tab === 'phrases' ? this.phrases : this.emotions)[index].id);
    else showToast('您发的太快了，请稍后再试！', 2);
    this.close();
  }

  private reportGoods(): void {
    analyticsController.trackThinkGoods(CHAT_SHOP_NAME);
  }

  private switchList(): void {
    const { tab, scrollView_Label, scrollView_Emoji } = this;
    const lists = { phrases: scrollView_Label, emotions: scrollView_Emoji };
    // The rows of the last set must be gone before a list can ask for one of them.
    for (const list of Object.values(lists)) {
      list.numItems = 0;
      list.node.active = list === lists[tab];
    }
    lists[tab].numItems = this[tab].length;
    lists[tab].scrollToTop();
    for (const caption of this.freeSet.getComponentsInChildren(Label)) caption.text = FREE_SET_NAMES[tab];
    this.updateLock();
    this.updateDots();
  }

  private updateLock(): void {
    this.lock.active = !ownsPack(this.tab);
  }

  private updateDots(): void {
    const gameId = this.game.gameId();
    markTabSeen(this.tab, gameId);
    const isOn = this.game.checkTalkRed();
    this.talkRed[0].active = isOn && isTabNew('phrases', gameId);
    this.talkRed[1].active = isOn && isTabNew('emotions', gameId);
  }

  private preview({ target }: Touch): void {
    const cell = this.scrollView_Emoji.node
      .getComponentsInChildren(ListItem)
      .find(({ node }) => target.isWithin(node));
    if (cell) this.displayBox.showAbove(cell.node, this.emotions[cell.listId]);
  }
}
