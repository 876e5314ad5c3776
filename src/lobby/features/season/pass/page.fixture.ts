import { type LevelAwards, type PassPage, RewardId, readPage } from './records';
import { rivEvivEdavController } from './rivEvivEdavController';
import { rivEvivEdavData } from './rivEvivEdavData';

const { cardFace, headFrame, doubleCard, noLoseCard, diamonds, gold } = RewardId;

function levelAt(level: number): LevelAwards {
  const [propid, propnum] = [
    [diamonds, 30],
    [gold, 3000],
    [doubleCard, 1],
    [noLoseCard, 1],
    [gold, 5000],
  ][level % 5];
  const [propid1, propnum1] =
    level % 10 ? [gold, 40_000] : [level % 20 ? cardFace : headFrame, level < 50 ? 30 : 1095];
  const [propid2, propnum2] = [
    [doubleCard, 3],
    [diamonds, 20],
    [noLoseCard, 2],
    [0, 0],
  ][level % 4];
  const status = level < 11 ? 2 : Number(level <= 12);
  return {
    base: { awardid: level, propid, propnum, status, type: 'prop' },
    premium: { awardid: 100 + level, propid1, propnum1, propid2, propnum2, status: 0 },
  };
}

/** Of a player at level 12 who has no pass. */
export const samplePage = (changes: Partial<PassPage> = {}): PassPage =>
  readPage({
    season: 3,
    user_lv: 12,
    max_lv: 50,
    buy_lv_cost: 40,
    sign_config: [300, 600, 1000],
    exp_culv_volume: 600,
    per_lv_need_exp: 1000,
    exp_cuweek_volume: 12_500,
    exp_week_limit: 30_000,
    countdown: '41天16小时',
    countdown_week: '3天6小时',
    reddot: [0, 1, 0],
    awards: Object.fromEntries(Array.from({ length: 50 }, (_, i) => [i + 1, levelAt(i + 1)])),
    tasks_week: [
      {
        type: 'PlayCount',
        content: '任意金币场完成3局',
        exp: 500,
        limit: -1,
        complete: 4,
        progress: 1,
        target: 3,
      },
      {
        type: 'WinCount',
        content: '任意金币场获胜2局',
        exp: 500,
        limit: 5,
        complete: 2,
        progress: 1,
        target: 2,
      },
      { type: 'ChargeCount', content: '任意充值1次', exp: 1500, limit: 1, complete: 1, target: 1 },
      { type: 'SpecialBoom7', content: '金币场打出<br/>7线及以上炸弹', exp: 1000, limit: 3, target: 1 },
      { type: 'SkWinCount', content: '双扣金币场获胜3局', exp: 800, limit: 5, target: 3 },
    ],
    tasks_challenge: [
      { type: 'SignCount', content: '累计签到7天', exp: 2000, progress: 3, target: 7 },
      { type: 'PlayCount', content: '金币场累计完成50局', exp: 3000, progress: 50, target: 50 },
      { type: 'WinCount', content: '金币场累计获胜20局', exp: 3000, progress: 11, target: 20 },
      { type: 'SpecialBoom7', content: '金币场打出3个7线及以上炸弹', exp: 4000, target: 3 },
    ],
    ...changes,
  });

/** Answers in the service's place. Returns what undoes that. */
export function servePage(changes?: Partial<PassPage>): () => unknown {
  const page = samplePage(changes);
  rivEvivEdavData.setActivePageData(page);
  rivEvivEdavController.getActivePageInfo = answer => answer(0, page);
  return () => Reflect.deleteProperty(rivEvivEdavController, 'getActivePageInfo');
}
