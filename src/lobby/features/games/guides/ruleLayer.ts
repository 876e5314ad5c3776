import { component, fields, Node, ScrollView, Sprite, Toggle } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { SkinCommonBundleName } from '#framework/config/index';
import { isTPMJWeChatMode } from '#framework/util/builds';
import { Closable } from '#framework/views/closable';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { GameInfoList, gamesWith } from '#lobby/base/data/gameInfoList';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';

const { DVDDZ, DVSK, GorvaMah, MWSK, NXWTB, TPMJ, Tresmo, VQSK } = GameIDList;

const order = [VQSK, DVSK, MWSK, TPMJ, Tresmo, GorvaMah, NXWTB, DVDDZ];
/** The games whose rules are shown, in the order of their tabs. */
export const gamelistRule = gamesWith(game => game.hasRules, order);

/** The rules of the lobby's games, one picture each. */
@component('ruleLayer')
export class ruleLayer extends fields(Closable, {
  item: Sprite,
  scrollView: ScrollView,
  /** One for each game of `gamelistRule`. */
  toggleGroup: [Toggle],
  Sprite_Bg: Node,
}) {
  private wanted = -1;

  override onLoad(): void {
    if (isTPMJWeChatMode()) this.Sprite_Bg.scale = 0.9;
  }

  override start(): void {
    for (const [i, tab] of this.toggleGroup.entries())
      tab.node.active = lobbyGameListController.getIsLiveGameid(gamelistRule[i]);
    const wanted = this.toggleGroup[this.wanted];
    const first = wanted?.node.active ? wanted : this.toggleGroup.find(({ node }) => node.active);
    if (!first) return;
    first.isChecked = true;
    this.onBtnLeftBtnList(first);
  }

  /** Whoever comes from a game's rooms finds its rules, and not those of the first game. */
  beginWith(gameId: number): void {
    this.wanted = gamelistRule.indexOf(gameId);
  }

  selectLeftBtnList(position: number): void {
    this.scrollView.scrollToTop();
    const picture = GameInfoList[gamelistRule[position]]?.ruleImgPath;
    loadRemoteImage(this.item, `res/texture/rule/${picture}`, SkinCommonBundleName, true);
  }

  onBtnLeftBtnList(tab: Toggle): void {
    if (tab.pressed) playClick();
    this.selectLeftBtnList(this.toggleGroup.indexOf(tab));
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    ruleLayer: ruleLayer;
  }
}
