import { Button, fields, Label, Node, type Touch } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { showFailure } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { PlaceView, RankBoardView } from '#lobby/base/ranks/index';
import { Countdown } from '#lobby/base/screens/countdown';
import { type OwnTexts, ownTexts, tierTexts, timeLeftText, typeToBangDan } from './boardTexts';
import { type Board, BoardType } from './replies';
import { shuangKouRankController as match, SignUp } from './shuangKouRankController';

/** The boards of the match screen: their buttons, the list, the prizes and the player's own row. */
export abstract class MatchBoards extends fields(baseUI, {
  /** The boards' buttons, in the order of their types. */
  ZW_btnNodeLeft: Node,
  ZW_PlayerInfo_List: RankBoardView,
  ZW_awardNodeBG: Node,
  ZW_bottomNode: Node,
  ZW_Personal_txtRank: Label,
  ZW_Personal_txtScore: Label,
  ZW_Personal_txtBangDan: Label,
  ZW_Personal_txtLeftDay: Label,
  ZW_Top_txtScore: Label,
}) {
  /** Whether the match is over, as the first board of an opening has told. Any later board says no. */
  protected isActEnd?: boolean;
  private shown?: Board;
  /** The type whose button was pressed last. */
  private wanted: number = BoardType.current;
  private countdown!: Countdown;

  override onLoad(): void {
    super.onLoad();
    this.countdown = new Countdown(this, left => (this.ZW_Personal_txtLeftDay.text = timeLeftText(left)));
  }

  onBtnShowBangDan(_: Touch | null, type: number): void {
    playClick();
    this.choose(type);
    const board = match.known.boards[type];
    if (board) return this.display(board);
    showWaiting('加载中~');
    this.askForBoard(type);
  }

  /** Empties the screen, and asks for the board that runs now. */
  protected openBoards(): void {
    this.isActEnd = this.shown = undefined;
    this.wanted = BoardType.current;
    this.countdown.stop();
    this.ZW_btnNodeLeft.active = this.ZW_bottomNode.active = this.ZW_awardNodeBG.active = false;
    this.ZW_Top_txtScore.text = '--';
    this.ZW_PlayerInfo_List.clear();
    this.askForBoard(BoardType.current);
  }

  /** False for a board that is unknown, or that another has been chosen over since it was asked for. */
  protected takeBoard(board: Board): boolean {
    const isWanted = this.wanted === BoardType.current || this.wanted === board.type;
    if (!isWanted || !(board.type in typeToBangDan)) return false;
    const isTrial = board.type === BoardType.tiYan;
    for (const [i, button] of this.ZW_btnNodeLeft.children.entries())
      button.active = isTrial === (i + 1 === BoardType.tiYan);
    this.display(board);
    return true;
  }

  protected showOwnRow(): void {
    const texts = this.shown && ownTexts(this.shown, match.getShuangKouRankApply() === SignUp.missing);
    this.ZW_bottomNode.active = !!texts;
    if (texts) this.writeOwnRow(texts);
  }

  protected writeOwnRow({ rank, score, headScore }: OwnTexts): void {
    this.ZW_Personal_txtRank.text = rank;
    this.ZW_Personal_txtScore.text = score;
    this.ZW_Top_txtScore.text = headScore;
  }

  private askForBoard(type: number): void {
    match.getRank(type, reply => {
      if (type !== BoardType.current) hideWaiting();
      const isStillMissing = type === this.wanted && type !== this.shown?.type;
      if (!this.enabledInHierarchy || !isStillMissing) return;
      if (this.shown) this.choose(this.shown.type);
      showFailure(reply);
    });
  }

  private choose(type: number): void {
    this.wanted = type;
    for (const [i, button] of this.ZW_btnNodeLeft.children.entries()) {
      button.getComponent(Button)!.interactable = i + 1 !== type;
      button.find('checkmark')!.active = i + 1 === type;
    }
  }

  private display(board: Board): void {
    const { type, lifetime, list } = board;
    this.shown = board;
    this.isActEnd = lifetime === 0 && this.isActEnd === undefined;
    this.ZW_btnNodeLeft.active = true;
    this.choose(type);
    this.showOwnRow();
    this.ZW_Personal_txtBangDan.text = `${typeToBangDan[type].name}积分`;
    // The second that has begun is gone.
    this.countdown.start(match.timeLeft(board) - 1, true);
    this.ZW_PlayerInfo_List.show(list, (row, { nickname, count }, i) =>
      row.show(i + 1, { txtName: nickname, txtScore: count }, i + 1 === board.person?.rank),
    );
    this.ZW_PlayerInfo_List.scrollToTop();
    this.showTiers(board);
  }

  private showTiers(board: Board): void {
    const tiers = tierTexts(board);
    this.ZW_awardNodeBG.active = true;
    for (const [i, row] of this.ZW_awardNodeBG.children.entries()) {
      row.active = i < tiers.length;
      if (!row.active) continue;
      const { place, ...prizes } = tiers[i];
      row.find('place')!.getComponent(PlaceView)!.show(place);
      row.find('icon-coin')!.active = !!prizes.gold;
      for (const [name, text] of Object.entries(prizes)) row.find(name)!.getComponent(Label)!.text = text;
    }
  }
}
