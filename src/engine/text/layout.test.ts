import { expect, it } from 'vitest';
import { balanceText } from './layout';
import { plainStyle } from './style';
import { setUnits } from './words';

setUnits(['金币', '分']);

it.each([
  ['您太富有了，去高级房间吧！', 12, ['您太富有了，', '去高级房间吧！']],
  ['强制离开会扣除金币，确定要退出？', 13, ['强制离开会扣除金币，', '确定要退出？']],
  ['现在离开会扣除很多金币，好吗？', 13, ['现在离开会扣除很', '多金币，好吗？']],
  ['我的积分6700  升级还需要201积分', 13, ['我的积分6700  ', '升级还需要201积分']],
  ['房间已满。', 12, ['房间已满。']],
  ['财神(永久)、卡', 5, ['财神(永', '久)、卡']],
  ['赢得10000分，开局', 8, ['赢得10000分，', '开局']],
  ['您的金币不足，进入该房间需要6万金币。', 6, ['您的金币不', '足，进入该', '房间需要', '6万金币。']],
  ['积分：0\n确认重置？', 12, ['积分：0', '确认重置？']],
  ['请打开 Abcdefghijklmnopqrst', 12, ['请打开 ', 'Abcdefghijklmnopqrst']],
])('breaks "%s" into clauses or into lines of about the same length', (text, widest, lines) => {
  const { size } = plainStyle;
  const block = balanceText([{ text, style: plainStyle }], widest * size);
  expect(block.lines.map(({ runs }) => runs.map(run => run.text).join(''))).toEqual(lines);
});
