import { type Period, SELECT_TYPE } from '../config';

interface FrameTexts {
  title: string;
  content: string;
  /** In a list of prizes. */
  label: string;
}

/** The frames of places 1, 2, 3 and 4 to 10 have this id and the next three. */
export const firstFrameOf = (period: Period): number => (period === SELECT_TYPE.TYPE_YEAR ? 120319 : 120323);

const yearly = (title: string, content: string) => ({ title, content, label: `${title}头像框（永久）` });
const monthly = (title: string, content: string) => ({ title, content, label: `${title}头像框（30天）` });

export const frameTexts: Partial<Record<number, FrameTexts>> = {
  120319: yearly('年度王者', '王者的象征，通过夺得年度海选赛排行榜第1名获得'),
  120320: yearly('年度冠绝', '冠绝于世，通过夺得年度海选赛排行榜第2名获得'),
  120321: yearly('年度大师', '大师的存在，通过夺得年度海选赛排行榜第3名获得'),
  120322: yearly('年度钻石', '年度钻石认证，通过进入年度海选赛排行榜第4-10名获得'),
  120323: monthly('月度王者', '王者的象征，通过夺得海选赛月度排行榜第1名获得'),
  120324: monthly('月度冠绝', '冠绝于世，通过夺得海选赛月度排行榜第2名获得'),
  120325: monthly('月度大师', '大师的存在，通过夺得海选赛月度排行榜第3名获得'),
  120326: monthly('月度钻石', '月度钻石认证，通过夺得海选赛月度排行榜第4-10名获得'),
};
