/*
 * Makes the catalogue entries for the pictures behind the lobby and behind the tables. A curried
 * maker fixes the dress type and the default fields, and small bundles of fields say how a prop is
 * had: free, sold, for a time or by VIP level. What is spread later wins, so a price written after
 * a bundle in an entry replaces the default. The lobby's entries stay a list, for the lookup to
 * join with other dress; those of the tables are keyed by id at once.
 */
import { byId, DressType, type Prop, propPicture } from './prop';

/**
 * An empty `file` leaves `pic` empty instead of naming a bare folder. Wallpaper 2 relies on this
 * and brings `spine` and `picIcon` in `more`, which comes last and can replace any default.
 */
const background =
  (type: number) =>
  (id: number, name: string, index: number, file: string, more: Partial<Prop>): Prop => ({
    id,
    name,
    type,
    attr: '',
    index,
    price: 0,
    productType: 'prop',
    pic: file && `res/texture/publicDyna/LobbyBg/${file}`,
    ...more,
  });
const wallpaper = background(DressType.lobbyBackground);
const cloth = background(DressType.tableBackground);

const free: Partial<Prop> = { right: 'normal', local: 1, desc: '免费' };
const sold: Partial<Prop> = { right: 'activity', local: 0, desc: '' };
/**
 * Keeps the right 'activity' of `sold`; its product type replaces the maker's 'prop'.
 */
const timed: Partial<Prop> = { ...sold, productType: 'timeprop' };

// For players of a VIP level.
const trial = (vip: number): Partial<Prop> => ({
  ...free,
  vip,
  desc: `会员${vip}  限时免费`,
  productType: 'timeprop',
});
/**
 * `vip(4)` gives the right 'V4' and the vip 4. The right has to stand after the spread, or
 * 'activity' would overwrite it.
 */
const vip = (level: number): Partial<Prop> => ({ ...sold, right: `V${level}`, vip: level });

/** Of the lobby. */
export const wallpapers = [
  wallpaper(0, '春日时光', 1, 'bg_spring_time_1', free),
  wallpaper(1, '碧湖清空', 2, 'img_cj_1', free),
  wallpaper(2, '杭州之门', 2, '', {
    ...free,
    spine: 'res/animation/hallBg/Dt_bgtx',
    picIcon: 'res/texture/public/bgIcon/icon_prop_3',
  }),
  wallpaper(3, '苏堤春晓', 3, 'img_cj_4', free),
  wallpaper(4, '卯兔迎春', 0, 'img_bg_5', { ...free, isDef: true, isTPMJDef: true, isTop: true }),
  wallpaper(120194, '千岛湖', 3, 'img_prop_11005', trial(1)),
  wallpaper(120195, '湖光柳岸', 4, 'img_prop_11006', { ...trial(3), exchangeid: 7 }),
  wallpaper(120196, '宋城御街', 5, 'img_prop_11007', { ...vip(4), price: 58, exchangeid: 8 }),
  wallpaper(120197, '乌镇人家', 6, 'img_prop_11008', { ...vip(5), price: 58, exchangeid: 7 }),
  wallpaper(120198, '假日温泉', 7, 'img_prop_11009', { ...vip(6), price: 88, exchangeid: 9 }),
  wallpaper(120199, '夜屿江心', 8, 'img_prop_11010', {
    ...vip(7),
    price: 88,
    exchangeid: 10,
    picIcon: 'res/texture/public/bgIcon/icon_prop_11010',
  }),
  wallpaper(120200, '冰雪初融', 9, 'img_prop_11011', { ...sold, price: 88, exchangeid: 11 }),
  wallpaper(120201, '小桥流水', 10, 'img_prop_11016', { ...sold, price: 88, exchangeid: 12 }),
  wallpaper(120313, '活跃之星', 11, 'img_prop_120313', {
    ...sold,
    desc: '使用可佩戴/卸下\n仅限活动获取',
    from: '每日签到',
    spine: '',
    picIcon: 'res/texture/public/bgIcon/icon_prop_120313',
  }),
];

/** Of the tables. */
export const tableCloths = byId(
  cloth(1000, '经典绿意', 1, 'img_game_bg', { ...free, exchangeid: 14 }),
  cloth(1001, '经典休闲', 2, 'img_game_bg_1', { ...free, exchangeid: 14 }),
  cloth(120202, '大气蓝调', 3, 'img_prop_12000', { ...timed, vip: 1, price: 30, exchangeid: 23 }),
  cloth(120203, '典雅绿意', 4, 'img_prop_12001', { ...timed, vip: 3, price: 30, exchangeid: 13 }),
  cloth(120204, '经典格纹', 5, 'img_prop_12002', { ...sold, vip: 4, price: 30, exchangeid: 14 }),
  cloth(120206, '休闲时光', 6, 'img_prop_12003', { ...sold, vip: 5, price: 58, exchangeid: 15 }),
  cloth(120205, '闲情雅致', 7, 'img_prop_12004', { ...sold, vip: 6, price: 58, exchangeid: 16 }),
  cloth(120402, '富春山居', 8, 'img_prop_120402', {
    ...sold,
    desc: '限时活动获取',
    from: '顶级大礼',
    productType: 'propActive',
    picIcon: propPicture(120402),
  }),
);
