/*
 * Holds the mottos and stories of two roles by role id; roleInfoPanel shows empty texts for an id
 * that has no entry.
 */
import { MASCOT, WHITE_LADY } from '../roleConfig';

export const stories: Readonly<Record<number, { motto: string; story: string } | undefined>> = {
  [MASCOT]: {
    motto: '湖边长大的牌室小主持',
    story:
      '小岚在湖边的茶楼里长大，还没有桌子高，就趴在桌角看爷爷和街坊们打双扣。\n如今她戴上耳麦，成了牌室里的小主持。谁赢了牌，她第一个叫好；谁输了牌，她悄悄添上一杯热茶。\n她常说：牌有输赢，朋友没有。',
  },
  [WHITE_LADY]: {
    motto: '一把油纸伞，半湖烟雨来',
    story:
      '她在青山深处修行千年，只因断桥上的一场细雨、一把借出的伞，便留在了人间。\n这一日她循着笑声走进湖畔牌室，看了三局就学会了双扣。\n从此她撑伞立在官人身旁：官人赢牌，她比谁都欢喜，总要再添一份彩头。',
  },
};
