/*
 * Describes the lobby's bag and role buttons: what a tap opens and when their marks change. Both
 * follow the prop controller's events from `start`, and the role button can also be told by others
 * to show its marks. `satisfies` checks the shape against `Entry` and keeps the exact types.
 */
import { TK_ID } from '#framework/analytics/ids';
import { GameConfig } from '#framework/config/gameConfig';
import { HallData } from '#lobby/base/data/hallData';
import { type Entry, picture } from '#lobby/base/entries/entry';
import { enter } from '#lobby/base/entries/way';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyPropController } from '#lobby/base/props/index';
import { checkAllRedPoint } from './bag/bagNews';
import { markRoleClicked } from './roles/roleRecords';

export const bagEntry = {
  name: 'bagBtn',
  text: '背包',
  icon: 'bag',
  isAlways: true,
  dot: 'bagRedPointNode',
  opens: {
    screen: 'Bag',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_BAG, '点击背包ICON'],
    click: '12：点击背包ICON',
    moves: true,
  },
  start(tile) {
    lobbyPropController.follow(tile, {
      // The edition and all tabs are looked at again on each event, so the dot also goes out once
      // nothing is new.
      LOCAL_BAG_RED_POINT: () => tile.showDot(checkAllRedPoint(GameConfig.isSkin())),
    });
  },
} satisfies Entry;

export const roleEntry = {
  name: 'roleBtn',
  text: '角色',
  icon: picture('fan'),
  isAlways: true,
  dot: 'roleRedNode',
  badge: 'roleNewNode',
  // A function instead of a plain description, because the badge must go and the click be recorded
  // before the screen is entered.
  opens(tile) {
    tile.showBadge(false);
    markRoleClicked();
    enter({ screen: 'roleLayer', event: [TK_ID.ZW_TK_EVENT_BTN_HALL_ROLE, '点击角色ICON'] });
  },
  start(tile) {
    lobbyPropController.follow(tile, {
      NormalPropInfo() {
        if (HallData.getUserIsRoleFace())
          tile.offerOnce(() => lobbyPopUpController.addPopLayer('roleFaceLayer'));
      },
    });
  },
  // The two marks are separate nodes. A tap takes away the badge here, but not the dot.
  hears: tile => ({
    showNewRole: (isShown: boolean): void => tile.showBadge(isShown),
    setRoleRed: (isShown: boolean): void => tile.showDot(isShown),
  }),
} satisfies Entry;
