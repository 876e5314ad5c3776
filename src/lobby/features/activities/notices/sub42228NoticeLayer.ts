import { component, fields, getBundle, Node, PageView } from '#engine';
import { SkinCommonBundleName } from '#framework/config/index';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { openFeature } from '#lobby/base/screens/openFeature';
import { GameNotice } from './subGameNoticeLayer';

const TURN_SECONDS = 0.5;

/** The guide to the game with the doubling cards: some pages to turn. */
@component('Sub42228NoticeLayer')
export class Sub42228NoticeLayer extends fields(GameNotice, {
  pageView: PageView,
  btnLeft: Node,
  btnRight: Node,
}) {
  override start(): void {
    this.onTurn();
  }

  /** Only the arrows that lead somewhere are there. */
  onTurn(): void {
    const page = this.pageView.getCurrentPageIndex();
    this.btnLeft.active = page > 0;
    this.btnRight.active = page < this.pageView.getPages().length - 1;
  }

  onBtnLeft(): void {
    this.turn(-1);
  }

  onBtnRight(): void {
    this.turn(1);
  }

  onBtnRule(): void {
    // The skins' own viewer is in the bundle that they share, which a web view never loads.
    if (getBundle(SkinCommonBundleName)) openFeature('ruleLayer').callFun('beginWith', GameIDList.SKRVD);
    else openFeature('settingLayer').callFun('onCheckPanel', 'Toggle2', GameIDList.SKRVD);
  }

  private turn(by: number): void {
    playClick();
    this.pageView.scrollToPage(this.pageView.getCurrentPageIndex() + by, TURN_SECONDS);
  }
}
