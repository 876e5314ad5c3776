import { Component, component, fields, ScrollView, Sprite, Toggle } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { releaseAsyncDirSpriteFrame } from '#framework/bundles/sceneRelease';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { GameInfoList, gamesWith } from '#lobby/base/data/gameInfoList';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { RoomData } from '#session/rooms/index';

const { SKRVD, VQSK, TPMJ } = GameIDList;

/** The games whose rules are shown, in the order of their tabs. */
export const ruleGames: readonly number[] = gamesWith(game => game.hasRules, [SKRVD]);

/** From one tab to the next. */
export const TAB_STEP = 182;
const ARROW_STEP = 80;
const SCROLL_SECONDS = 0.3;
const PICTURES = 'res/texture/Setting/Rule/';

const isLive = (game: number): boolean => lobbyGameListController.getIsLiveGameid(game);

/** The game whose rules come first: the wanted one if it has any, else the lobby's main game. */
export function firstRules(wanted: number | undefined, isOffered: (game: number) => boolean): number {
  if (wanted && ruleGames.includes(wanted)) return wanted;
  return [SKRVD, VQSK, TPMJ].find(isOffered) ?? VQSK;
}

/** A strip with a tab for each game of the lobby, and the rules of the chosen one. */
@component('SettingRulesPage')
export class RulesPage extends fields(Component, {
  toggleContainer_rule: [Toggle],
  ScrollViewRule: ScrollView,
  ruleSheet: ScrollView,
  sp_rule: Sprite,
}) {
  private game: number = SKRVD;

  override onEnable(): void {
    for (const [i, { node }] of this.toggleContainer_rule.entries()) node.active = isLive(ruleGames[i]);
    this.show();
  }

  override onDestroy(): void {
    releaseAsyncDirSpriteFrame(PICTURES, 'hall');
  }

  /** At a table its own game counts, whichever is asked for. The scenes of tables are named by numbers. */
  prefer(gameId?: number): void {
    const wanted = Number(getSceneName()) ? RoomData.getCurGameId() : gameId;
    this.game = firstRules(Number(wanted), isLive);
    if (this.enabledInHierarchy) this.show();
  }

  onBtnRule(tab: Toggle): void {
    if (!tab.pressed) return;
    playClick();
    this.game = ruleGames[this.toggleContainer_rule.indexOf(tab)];
    this.show();
  }

  onBtnRuleArrow(_touch: unknown, direction: number): void {
    playClick();
    this.scrollStrip(Math.abs(this.ScrollViewRule.getScrollOffset().x) + direction * ARROW_STEP);
  }

  private show(): void {
    const place = ruleGames.indexOf(this.game);
    this.toggleContainer_rule[place].isChecked = true;
    // Hidden tabs take no room.
    this.scrollStrip(TAB_STEP * ruleGames.slice(0, place).filter(isLive).length);
    this.ruleSheet.scrollToTop();
    loadRemoteImage(this.sp_rule, PICTURES + GameInfoList[this.game]?.ruleImgPath, 'hall', true, null, true);
  }

  private scrollStrip(x: number): void {
    this.ScrollViewRule.scrollToOffset({ x }, SCROLL_SECONDS);
  }
}
