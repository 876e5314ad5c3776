import { localStore } from '#engine';
import { fillRooms } from '#gallery/rooms';
import { type Stage, sample } from '#gallery/sample';
import { UserData } from '#session/userData';
import { faceOf } from './awardFaces';
import { TreasureAwardBox } from './dialogs/TreasureAwardBoxScreen';
import { TreasureDialogView } from './dialogs/TreasureDialogScreen';
import { TreasureShowDialogView } from './dialogs/TreasureShowDialogScreen';
import { TreasureBoxTipsDialogView, TreasureTipsDialogView } from './items/TipScreens';
import { readInfo } from './records';
import { TreasureBox } from './screen/Box';
import { TreasureRunHorse } from './screen/Marquee';
import { treasureController } from './treasureController';
import { treasureData } from './treasureData';

const award = (prefix: string, type: string, name: string, count: number, id = 0) => ({
  prefix,
  type,
  name,
  count,
  id,
  intro: '新春限定好礼，获得后可在背包中查看和使用',
  extra: Number(type === 'bead'),
});

const prizes = [
  award('1', 'gold', '金币', 8_880_000),
  award('2', 'gold', '金币', 880_000),
  award('2', 'dprop', '卯兔头像框', 10_000, 120393),
  award('2', 'dprop', '卯兔牌面', 10_000, 120394),
  award('2', 'token', '元宝', 200),
  award('2', 'prop', '翻倍卡', 10, 120350),
  award('3', 'dprop', '卯兔头像框', 7, 120393),
  award('3', 'prop', '免输卡', 1, 120347),
  award('4', 'gold', '金币', 5000),
  award('4', 'prop', '玫瑰', 5, 120267),
];

const task = (task_type: string, title: string, done: number, need: number, status: number) => ({
  task_type,
  title,
  done,
  need,
  status,
  cycle: 1,
  left_times: Number(status < 1),
  awards: [{ count: 15 }],
});

const info = readInfo({
  stime: 1674172800,
  etime: 1675555200,
  token_name: '元宝',
  page1: {
    box_info: { price: 20, awards: [award('', 'gold', '金币', 2000), award('', 'bead', '抽奖宝珠', 1)] },
    bead_num: 12,
    free_countdown: 20_530,
    prize_list: prizes,
  },
  page2: {
    red_dot: 1,
    acc_num: 36,
    task_list: [
      task('login', '每日登录', 1, 1, 1),
      task('charge', '任意充值1次', 1, 1, 0),
      task('goldwin', '对局累计赢取金币', 12_500, 50_000, -1),
    ],
    acc_list: [10, 30, 50, 100, 200].map(num => ({ num, token: 2 * num, status: num < 50 ? 1 : -1 })),
  },
  page3: {
    token_num: 160,
    exchange_list: ['限量', '极品', '极品', '热门', '热门', '其他'].map((intro, id) => ({
      id,
      intro,
      need: 1000 - 190 * id,
      times: 5,
      current_times: id,
      awards: [prizes[id + 2]],
    })),
  },
});

function before() {
  fillRooms();
  localStore.setItem(`TreasureGuideView_Show_${UserData.numid}`, 'true');
  treasureData.store(info);
  treasureData.log = [1, 10].map(count => ({
    addtime: '2023-01-22 20:15',
    count,
    awards: prizes.slice(-count),
  }));
  // No server answers here, which the screen would tell of the log.
  const { reqLog } = treasureController;
  treasureController.reqLog = () => {};
  return () => Object.assign(treasureController, { reqLog });
}

const arrived = ({ pass }: Stage): Promise<void> => pass(900);

const page = (tab: string) =>
  sample('TreasureView', {
    before,
    async show(stage) {
      await arrived(stage);
      await stage.tap(tab);
    },
  });

export const draws = sample('TreasureView', {
  before,
  async show(stage) {
    await arrived(stage);
    stage
      .view(TreasureRunHorse)
      .addHorseData({ horseType: 'treasure', msg: '恭喜 荷塘月色 抽中 金币x88万！' });
  },
  wait: 4500,
});
export const opening = sample('TreasureView', {
  before,
  async show(stage) {
    await arrived(stage);
    stage.view(TreasureBox).open(() => {});
  },
  wait: 850,
});
export const tasks = page('tab1');
export const shop = page('tab2');

export const buy = sample('TreasureBuyDialogView', { before });
export const oneAward = sample('TreasureAwardBox', {
  show: ({ view }) => view(TreasureAwardBox).onUpdateData([faceOf(prizes[2])]),
});
export const tenAwards = sample('TreasureAwardBox', {
  show: ({ view }) => view(TreasureAwardBox).onUpdateData(prizes.map(prize => faceOf(prize))),
});
export const tooDear = sample('TreasureDialogView', {
  before,
  show: ({ view }) => view(TreasureDialogView).offer(info.page3!.exchange_list[0]),
});
export const pool = sample('TreasureShowDialogView', {
  before,
  show: ({ view }) => view(TreasureShowDialogView).showPrizes(),
});
export const log = sample('TreasureShowDialogView', {
  before,
  show: ({ view }) => view(TreasureShowDialogView).showLog(),
});
export const prizeTip = sample('TreasureTipsDialogView', {
  show: ({ view }) => view(TreasureTipsDialogView).init(faceOf(prizes[3]), { x: 640, y: 200 }),
});
export const thresholdTip = sample('TreasureBoxTipsDialogView', {
  before,
  show: ({ view }) => view(TreasureBoxTipsDialogView).init(info.page2!.acc_list[2], { x: 0, y: 0 }),
});
export const plain = sample(['TreasureGuideView', 'TreasureRuleView', 'TreasureFaceView']);
