import { BoxRoomIndex } from './boxRoomIndex';
import { chosenValue, numberEnds, type Rules, ruleText, ticked, yes } from './rules';

/** Up to here the length of a game is a number of hands, from there on the points with which everybody begins. */
const MOST_ROUNDS = 16;

export const mahjongRules: Rules = {
  key: 'CREATE_TPMJ_BOXROOM_CONFIG',
  groups: {
    round: {
      caption: '局数：',
      options: [4, 8, 16, 40, 50, 60].map(value => ({
        text: `${value}${value > MOST_ROUNDS ? '片' : '局'}`,
        value,
      })),
    },
    god: {
      caption: '财神：',
      options: [
        { text: '白板财神', value: 0 },
        { text: '翻财神', value: 1 },
      ],
    },
    banker: {
      caption: '庄家：',
      options: [
        { text: '平庄起', value: 1 },
        { text: '笃二老庄', value: 2 },
        { text: '笃三老庄', value: 3 },
      ],
    },
    hu: {
      caption: '胡牌：',
      options: [
        { text: '自摸胡', value: 1 },
        { text: '庄闲放铳（庄3）', value: 0 },
      ],
    },
    rule: {
      caption: '其他：',
      isMany: true,
      options: ['三摊承包', '碰算摊', '有财必拷响'].map(text => ({ text })),
    },
    trust: {
      caption: '托管：',
      options: [
        { text: '可托管', value: 1 },
        { text: '不可托管', value: 0 },
      ],
    },
  },
  byDefault: { round: 0, god: 0, banker: 0, hu: 0, rule: [true, true, false], trust: 1 },

  kind: () => BoxRoomIndex.TPMJ_Naomal,

  write(choices, kind, password) {
    const value = (group: string) => chosenValue(this, choices, group);
    const [STCB, PST, YCBX] = ticked(choices, 'rule');
    const length = value('round');
    const isInRounds = length <= MOST_ROUNDS;
    return ruleText({
      RoomCard: 1,
      IsDifIP: 0,
      BasePlayTypeScore: 1,
      MixMode: 0,
      LaoZhuangNum: value('banker'),
      IsOpenCS: value('god'),
      BoolSanLaoZhuangQuanZiMo: value('hu'),
      ChiSanTan: yes(STCB),
      // The server asks the other way round.
      PungBuSuanTan: yes(!PST),
      CaiKaoXiang: yes(YCBX),
      Trust: value('trust'),
      RoomIndex: 0,
      Password: password,
      ...numberEnds(kind, password),
      GameCount: isInRounds ? length : 0,
      BoxPlayType: yes(!isInRounds),
      BoxInitScore: isInRounds ? 0 : length,
    });
  },
};
