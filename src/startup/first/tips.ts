/** What the tip line tells, with its characters and blanks as the players know them. */
export const skinTips = [
  '玩家输赢的⾦币不能超过⾃⾝拥有的⾦币量',
  '报名海选赛，领奖乐开怀！',
  '⽆法登⼊时,可以开关下⻜⾏模式',
  '游戏中对局逃跑可要被惩罚的哦！',
  '托管要谨慎,输牌担责任 ',
  '点击小岚有彩蛋~',
  '记得每天完成任务,获取海量⾦币 ',
  '三个王是最小的6线炸弹',
  '双扣炸弹越大,贡献值越高哦',
  '双扣结算分=（双/单/平扣x炸弹倍率+贡献值）x底分',
];

/** Of those, the collection edition leaves out flight mode and scoring. */
export const collectionTips = [
  ...skinTips.slice(0, 2),
  ...skinTips.slice(3, 9),
  '每日登录好运签，天天免费领金币！',
  '登录不了时可以点击登录页修复功能',
  '完成并领取周月卡任务奖励，才能累计奖励天数哦~',
  '提供有效反馈可获得反馈奖励',
  '新角色的技能有奖励加成哦',
];
