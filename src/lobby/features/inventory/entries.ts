import { TK_ID } from '#framework/analytics/ids';
import { pfbm } from '#framework/ui/pfbm';
import { saveLocalDataByNumid } from '#framework/util/playerRecords';
import { HallData } from '#lobby/base/data/hallData';
import { type Entry, picture } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { enter } from '#lobby/base/entries/way';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyPropController } from '#lobby/base/props/index';
import { isBuilt } from '#lobby/base/screens/isBuilt';
import { UserData } from '#session/userData';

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
    lobbyPropController.follow(tile, { LOCAL_BAG_RED_POINT: () => askBag(tile) });
  },
} satisfies Entry;

/** Only the bag itself knows what is new in it. */
function askBag(tile: EntryTile): void {
  if (!isBuilt('Bag')) return;
  pfbm
    .async()
    .ui('Bag')
    .sp(bag => tile.showDot(!!bag?.checkAllRedPoint()));
}

export const roleEntry = {
  name: 'roleBtn',
  text: '角色',
  icon: picture('fan'),
  isAlways: true,
  dot: 'roleRedNode',
  badge: 'roleNewNode',
  opens(tile) {
    tile.showBadge(false);
    saveLocalDataByNumid(UserData.numid, 'roleInfo', { clickRole: true });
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
  hears: tile => ({
    showNewRole: (isShown: boolean): void => tile.showBadge(isShown),
    setRoleRed: (isShown: boolean): void => tile.showDot(isShown),
  }),
} satisfies Entry;
