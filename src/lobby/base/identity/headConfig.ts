import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';

/** Head ids. The first two stand for a picture with an address: the AI's, and that of an external account. */
export const HEAD_EM = {
  AI_HEAD: 5002,
  THIRD_HEAD: 5001,
  DEFAULT_MAN: 1,
  DEFAULT_WOMAN: 2,
  GIRL: 3,
  XIAOLAN: 4,
  GOD: 5,
  GENTLEMAN: 6,
  LADY: 7,
  GET_RICH: 8,
  TIGER: 9,
  BIG_EYES: 10,
  A_FU: 11,
  GRANDPA: 12,
  XIAO_YAER: 13,
  RABBIT: 14,
} as const;

/** What the AI can make of a photo; `Count` is no style. */
export const AI_HEAD_STYLE = {
  Fashion_City: 1,
  Cute_Animation: 2,
  Three_Kingdoms: 3,
  Wu_Xia: 4,
  Anime_Games: 5,
  Count: 6,
} as const;

export interface Head {
  id: number;
  /** Its picture in the lobby's bundle. */
  res: string;
  name: string;
  /** What it says. */
  text: string;
}

const head = (id: number, file: string, name: string, text: string): Head => ({
  id,
  res: `res/texture/public/Head/${file}`,
  name,
  text,
});

const heads = [
  head(HEAD_EM.AI_HEAD, 'img_ghtx_zntx', '智能个性化头像', '智能头像'),
  head(HEAD_EM.THIRD_HEAD, 'main_img_face_1', '双扣默认头像', '男生'),
  head(HEAD_EM.DEFAULT_MAN, 'main_img_face_1', '双扣默认头像', '男生'),
  head(HEAD_EM.DEFAULT_WOMAN, 'main_img_face_0', '双扣默认头像', '女生'),
  head(HEAD_EM.GIRL, 'xiaonvhai', '小女孩', '终于轮到本小姐咯'),
  head(HEAD_EM.XIAOLAN, 'xiaolanbisaiban', '电视台牌友会主持人\n小岚', '想来电视台打比赛么'),
  head(HEAD_EM.GOD, 'caishen', '财神', '财神爷驾到！'),
  head(HEAD_EM.GENTLEMAN, 'chengniannan', '绅士', '帅也不是我的错'),
  head(HEAD_EM.LADY, 'chengniannv', '钱小妹', '我是小富婆！'),
  head(HEAD_EM.GET_RICH, 'majiangtouxiang', '发财', '麻将选发财，白板天天来'),
  head(HEAD_EM.TIGER, 'laohutouxiang', '胖虎', '嗷呜，两只手抓牌正好'),
  head(HEAD_EM.BIG_EYES, 'xiaojitouxiang', '大眼仔', '别戳我，俺也是打牌好手'),
  head(HEAD_EM.A_FU, 'xiongmaotouxiang', '阿福', '我可是国宝'),
  head(HEAD_EM.GRANDPA, 'laoyeyetouxiang', '乐呵爷爷', '炸弹还是炸鸡？'),
  head(HEAD_EM.XIAO_YAER, 'xiaonanhaitouxiang', '小伢儿', '哼！你们都欺负我'),
  head(HEAD_EM.RABBIT, 'rabbit', '卯兔', '2023年专属生肖头像'),
];

export const HeadConfig = {
  HEAD_EM,
  AI_HEAD_STYLE,
  headList: Object.fromEntries(heads.map(each => [each.id, each])) as Record<number, Head>,
  /** As the player chooses from them. */
  headOrder: [5002, 1, 2, 14, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13],
};

declare module '#framework/hall' {
  interface HallServices {
    HeadConfig: typeof HeadConfig;
  }
}

Hall.add('HeadConfig', HeadConfig);
GlobalData.addData('HeadConfig', HeadConfig);
