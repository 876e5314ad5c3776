/** Both by the code of an edition, or under "common" for all of them. */
export interface VoiceLine {
  tip: Partial<Record<string, string>>;
  /**
   * Filled with the same keys as tip by both builders below, so a text and its recording belong
   * together.
   */
  path: Partial<Record<string, string>>;
}

const FOLDER = 'res/sound/3dModel/';

/**
 * Beginnings of paths, completed by voicePath with a number.
 */
export const voiceBases = {
  common: `${FOLDER}Line_kbn_common`,
  mascotLobby: `${FOLDER}sk_Line_kbn_tg`,
  ladyLogin: `${FOLDER}Line_bnz_login`,
  ladyLobby: `${FOLDER}Line_bnz_lobby`,
};

/**
 * Pads to two digits: 2 gives "02" and 25 stays "25". No file extension is added.
 */
export const voicePath = (base: string, number: number): string => base + String(number).padStart(2, '0');

const line = (base: string, number: number, text: string): VoiceLine => ({
  tip: { common: text },
  path: { common: voicePath(base, number) },
});

const common = (number: number, text: string): VoiceLine => line(voiceBases.common, number, text);

/** Names the product, so each of the two editions that have it has a recording of its own. */
const branded = (collection: number, mahjong: number, text: (product: string) => string): VoiceLine => ({
  tip: { TROV: text('Veltrano'), TPMJ: text('Tupalo') },
  path: { TROV: voicePath(voiceBases.common, collection), TPMJ: voicePath(voiceBases.common, mahjong) },
});

/**
 * Shared by both roles' login lists, in the same recordings.
 */
const greetings = [
  common(2, '早上好，新的一天从一手好牌开始！'),
  common(3, '中午好，歇一歇，来一局吧。'),
  common(4, '晚上好，忙了一天，放松一下吧。'),
];

/**
 * A branded line takes two numbers, one for each edition: the first one here is recording 14 for
 * TROV and 17 for TPMJ. It has no "common" entry, so another edition finds neither text nor path.
 */
const festivals = [
  branded(14, 17, product => `粽叶飘香，${product}祝您端午安康！`),
  branded(15, 18, product => `花好月圆，${product}祝您中秋快乐！`),
  branded(16, 19, product => `辞旧迎新，${product}祝您新年快乐！`),
  common(20, '劳动节快乐，今天也要犒劳自己哦！'),
  common(21, '国庆快乐，约上亲友玩两局吧！'),
  common(22, '九九重阳，愿您和家人健康长久。'),
  branded(23, 24, product => `龙腾四海，${product}祝您龙年大吉！`),
];

/**
 * In loginList the number names the recording, so lines can stand in any order. In hallList the
 * number comes from the position, i + 1, so moving or inserting a text pairs the ones after it
 * with other recordings. roleSoundPanel also records played lines by index, so a shifted list
 * would shift those records.
 */
export const mascotLines = {
  loginList: [
    branded(1, 25, product => `欢迎来到${product}，我是小岚！`),
    ...greetings,
    common(13, '有约不来过夜半，闲敲棋子落灯花。'),
    common(7, '五张以上的炸弹，可以增加贡献分哦。'),
    common(9, '和对家好好配合，才能赢得漂亮。'),
    common(10, '今天演播室的比赛，您看了吗？'),
    common(11, '双扣打得好，还能上电视呢！'),
    common(12, '快来参加线上海选，赢取现金大奖吧！'),
    ...festivals,
  ],
  hallList: [
    '大厅里还有好多游戏，换一个试试吧。',
    '想和朋友一起玩？开个好友房吧。',
    '商城里有特惠礼包，别错过哦。',
    '换一块桌布，也换一份好心情。',
    '戴上新的头像框，牌桌上最亮眼！',
    '幸运宝箱里，说不定藏着惊喜呢。',
    '白娘子来啦，有她在，充值还能多得金币！',
  ].map((text, i) => line(voiceBases.mascotLobby, i + 1, text)),
};

/**
 * The festivals and greetings use the common recordings, and the rest have their own bases. Here
 * too hallList numbers by position, from 01 to 05.
 */
export const ladyLines = {
  loginList: [
    ...festivals,
    line(voiceBases.ladyLogin, 1, '细雨蒙蒙，官人可要共撑一把油纸伞？'),
    ...greetings,
    line(voiceBases.ladyLogin, 3, '官人回来了，再陪我打一局可好？'),
    line(voiceBases.ladyLogin, 4, '有我相伴，官人赢牌还能多得金币。'),
  ],
  hallList: [
    '胜负乃常事，官人莫要挂心。',
    '湖上风光正好，官人歇息片刻吧。',
    '千年修行，只为与官人同桌一局。',
    '茶已沏好，官人请慢用。',
    '下一局，定是一手好牌。',
  ].map((text, i) => line(voiceBases.ladyLobby, i + 1, text)),
};
