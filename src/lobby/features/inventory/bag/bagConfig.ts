import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { isTPMJ, isXiaoMi } from '#framework/util/builds';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { getHasLoaclGame } from '#lobby/base/data/gameList';
import { type Prop, PropConfig } from '#lobby/base/props/index';

/** The prop ids of each tab; the tabs from top to bottom. */
const BagConfig = {
  Role: [30, 120420],
  DaoJu: [
    120265, 120267, 120268, 120269, 120270, 120271, 120274, 120275, 120276, 120277, 120278, 120346, 120347,
    120350,
  ],
  ZhuangBan: [
    10, 120182, 120184, 120186, 120185, 120188, 120189, 120187, 120190, 120191, 120312, 120319, 120320,
    120321, 120322, 120323, 120324, 120325, 120326, 120337, 120352, 120368, 120370, 120385, 120391, 120393,
  ],
  BiZhi: [4, 0, 1, 2, 120194, 120195, 120196, 120197, 120198, 120199, 120200, 120201, 120313],
  ZhuoBu: [120402, 1000, 1001, 120202, 120203, 120204, 120206, 120205],
  CardBack: [20, 120339, 120340, 120341, 120353, 120371, 120386, 120392, 120394],
  Tips: [21, 120403],
} as const satisfies Record<string, readonly number[]>;

export type Tab = keyof typeof BagConfig;
export const TABS = Object.keys(BagConfig) as Tab[];

const MAHJONG_WALLPAPER = 3;
/** What the first two battle passes brought; one store's mahjong edition never had them. */
const EARLY_PASSES = [120352, 120353, 120370, 120371];

export const hasTab = (tab: Tab, isSkin: boolean): boolean =>
  !(isSkin && GameConfig.skinId === BaoTiLeiXingID.DVSK && tab === 'BiZhi');

function isInSkin({ id, jump }: Prop): boolean {
  if (jump === 'auditionRankLayer') return getHasLoaclGame(GameIDList.MWSK);
  return !(isTPMJ() && isXiaoMi() && EARLY_PASSES.includes(id));
}

/** All that a tab can show in the running edition, whose bag is the shared skin's or the lobby's own. */
export function listOf(tab: Tab, isSkin: boolean): Prop[] {
  if (!hasTab(tab, isSkin)) return [];
  const added = isSkin && isTPMJ() && tab === 'BiZhi' ? [MAHJONG_WALLPAPER] : [];
  const props = [...BagConfig[tab], ...added].flatMap(id => PropConfig.getPropInfo(id) ?? []);
  return isSkin ? props.filter(isInSkin) : props;
}
