import type { Hearing } from '#framework/uibus/views';

// What the lobby already opens and calls of features that are still to be built. Whoever builds a screen deletes its
// lines here, so that this list shrinks to nothing.

type ShopScreens =
  | 'StoreLayer'
  | 'vipInfo'
  | 'monthCardLayer'
  | 'daySaleCharge'
  | 'firstChargeLayer'
  | 'mysteriousGiftLayer'
  | 'enterRoomGiftPack'
  | 'chatXNLayer'
  | 'CouponNearTimeLimitTip'
  | 'liabilityFreeGift';

type InventoryScreens = 'Bag' | 'roleLayer' | 'roleFaceLayer';

type ProfileScreens =
  'userInfo' | 'settingLayer' | 'ZhuXiao' | 'realName' | 'changePwd' | 'Mail' | 'autoPopMail' | 'feedback';

type ActivityScreens =
  | 'dibaoLayer'
  | 'fuLiLayer'
  | 'dailySignIn'
  | 'loginLuckAward'
  | 'hourLoginAward'
  | 'Task'
  | 'attractTask'
  | 'huiKuiAct'
  | 'NewPlayerAward'
  | 'natureBackGift'
  | 'natureBackTask'
  | 'upgradeGift'
  | 'activityLayer'
  | 'luckyBoxLayer'
  | 'shakeLayer'
  | 'playAwardLayer'
  | 'infiniteGold'
  | 'infiniteGoldGuide';

type SeasonScreens = 'rivEvivEdavLayer' | 'rivEvivEdavAD' | 'TreasureView' | 'TreasureFaceView';

type ContestScreens =
  | 'ExchangeLayer'
  | 'daJiangSai'
  | 'topMatchTips'
  | 'auditionRankLayer'
  | 'auditionHelpLayer'
  | 'shuangKouRankLayer'
  | 'shuangKouHelpLayer';

type ToCome =
  ShopScreens | InventoryScreens | ProfileScreens | ActivityScreens | SeasonScreens | ContestScreens;

declare module '#framework/ui/names' {
  interface UINames extends Record<ToCome, true> {}
}

declare module '#framework/uibus/views' {
  interface Views {
    storeLayer: { onInitData(page: { type?: string }): void };
    firstChargeLayer: Hearing<{ callbackClose(closed: () => void, once: boolean): void }>;
    enterRoomGiftPack: {
      setData(room: { roomLv: number; minscore?: number }): void;
      setCloseCallBack(closed: () => void): void;
    };
    liabilityFreeGift: { setType(type: number): void };

    bag: { checkAllRedPoint(): boolean };
    roleTopPanel: Hearing<{ onUpdateSR(): void; onUpdateYB(): void }>;
    hallTouchRotation: Hearing<{ finishLoginConfig(): void; backToHall(from: number): void }>;

    settingLayer: { onCheckPanel(toggle: string, gameId?: number): void };
    feedback: { showRead(isAnswered: boolean): void };

    dibaoLayer: Hearing<{
      updateDiBaoInfo(relief: object, ok: null, cancel: null, options: { showVip: boolean }): void;
    }>;
    infiniteGoldGuide: { showByType(type: number): void };

    topMatchTips: { showMsg(text: string): void };
    auditionRankLayer: Hearing<{ updateApply(): void }> & { onRestData(): void };
    auditionHelpLayer: { onCheckPanel(page: number): void };
  }
}
