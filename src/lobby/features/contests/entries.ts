import { TK_ID } from '#framework/analytics/ids';
import type { Entry } from '#lobby/base/entries/entry';

/** The grand prize match. The room list leads there; this entry stays away even while one runs. */
export const prizeMatchEntry = {
  name: 'daJiangSai',
  text: '大奖赛',
  icon: 'trophy',
  opens: {
    screen: 'daJiangSai',
    event: [TK_ID.ZW_TK_EVENT_DAJIANGSAI_LOBBY_BTN, '大厅界面点击大奖赛按钮'],
  },
  hears: tile => ({ onShowDaJiangSai: (): void => tile.show(false) }),
} satisfies Entry;
