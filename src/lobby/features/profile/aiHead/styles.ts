import { AI_HEAD_STYLE } from '#lobby/base/identity/headConfig';

const head = (name: string): string => `hall:res/texture/public/Head/${name}`;

/** In the order of their cards. */
export const styles = [
  { modelid: AI_HEAD_STYLE.Three_Kingdoms, name: '三国风云', picture: head('caishen') },
  { modelid: AI_HEAD_STYLE.Anime_Games, name: '动漫游戏', picture: head('xiaolanbisaiban') },
  { modelid: AI_HEAD_STYLE.Fashion_City, name: '时尚都市', picture: head('chengniannan') },
  { modelid: AI_HEAD_STYLE.Wu_Xia, name: '武侠江湖', picture: head('chengniannv') },
  { modelid: AI_HEAD_STYLE.Cute_Animation, name: '可爱动画', picture: head('xiaonvhai') },
];

export const indexToPos: readonly number[] = styles.map(({ modelid }) => modelid);
