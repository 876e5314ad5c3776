import type { Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { loadSmallBg } from '#framework/bundles/loadImages';
import { PropConfig } from '#lobby/base/props/propConfig';
import { StoreConfig } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { getBgIndexByPropType } from '#lobby/base/tools/dressIndex';
import { reportEvent } from '#lobby/base/tools/reportEvent';

export const lobbyBackground = {
  kind: 'beijin',
  type: PropConfig.lobbyBgType,
  list: 'lobbyFashionBgList',
  props: PropConfig.lobbyFashionBgProp,
  event: [TK_ID.ZW_TK_EVENT_BTN_CHANGE_SCENE, '点击更换场景'],
} as const;

export const tableBackground = {
  kind: 'zhuobu',
  type: PropConfig.gameBgType,
  list: 'gameFashionBgList',
  props: PropConfig.gameFashionBgProp,
  event: [TK_ID.ZW_TK_EVENT_BTN_CHANGE_TABLE, '点击更换桌布'],
} as const;

type Background = typeof lobbyBackground | typeof tableBackground;

/** A small copy of the one at a place in the shop. A wallpaper that moves has only an icon. */
export function showBackground(preview: Sprite, background: Background, place?: number): void {
  const { list, props, type } = background;
  const { pic, picIcon } = props[StoreConfig[list][place ?? getBgIndexByPropType(type)]?.propid] ?? {};
  loadSmallBg(preview, pic || picIcon, 'hall');
}

/** Begins at the one that the player has. */
export function openBackgroundShop({ event: [id, label], kind }: Background): void {
  reportEvent(id, label);
  openFeature('StoreSceneBgLayer').callFun('initData', kind);
}
