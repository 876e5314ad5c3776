import { BoxRoomIndex } from './boxRoomIndex';
import { chosenValue, numberEnds, type Rules, ruleText, ticked, yes } from './rules';

const { SK_Fenka, SK_Normal, SK_Sarvo } = BoxRoomIndex;

/** Some switches of the server are off with a 2. */
const yesOr2 = (is: boolean): number => (is ? 1 : 2);

export const shuangKouRules: Rules = {
  key: 'CREATE_SK_BOXROOM_CONFIG',
  groups: {
    playerCount: { caption: '人数：', options: [{ text: '4人', value: 4 }] },
    round: { caption: '局数：', options: [4, 8, 16, 24].map(value => ({ text: `${value}局`, value })) },
    laizi: {
      caption: '癞子：',
      options: [
        { text: '大小王', note: '(Fenka)', value: SK_Fenka },
        { text: '大王', note: '（Sarvo/Drova）', value: SK_Sarvo },
        { text: '无癞子', note: '（Mesrin）', value: SK_Normal },
      ],
    },
    dealCard: { caption: '发牌：', options: [3, 6, 9].map(value => ({ text: `${value}张分`, value })) },
    baseScore: { caption: '底分：', options: [1, 2, 5, 10].map(value => ({ text: `${value}分`, value })) },
    rule: {
      caption: '玩法：',
      hint: '（可多选）',
      isMany: true,
      options: ['炸弹贡献', '炸弹翻倍', '换搭档', '双明', '不洗牌', '限时出牌'].map(text => ({ text })),
    },
  },
  byDefault: {
    playerCount: 0,
    round: 0,
    laizi: 0,
    dealCard: 0,
    baseScore: 0,
    rule: [true, true, false, false, true, true],
  },

  kind(choices) {
    return chosenValue(this, choices, 'laizi');
  },

  write(choices, kind, password) {
    const value = (group: string) => chosenValue(this, choices, group);
    const [BOOM_GONG, BOOM_DOUBLE_SCORE, CHANGE_PLAYER, DOUBLE_OPEN, NO_FIXCARD, LIMIT_OUTCARD] = ticked(
      choices,
      'rule',
    );
    return ruleText({
      IS_BOX: 1,
      gametype: value('laizi'),
      gamezhang: value('dealCard'),
      MBR: value('round'),
      FixedBaseScore: value('baseScore'),
      SK_BGT: yesOr2(BOOM_GONG),
      SK_BMT: yesOr2(BOOM_DOUBLE_SCORE),
      HaveOpenCard: yes(CHANGE_PLAYER),
      HaveMingPai: yes(DOUBLE_OPEN),
      MCNoS: yes(NO_FIXCARD),
      PTL: yes(LIMIT_OUTCARD),
      ...numberEnds(kind, password),
    });
  },
};
