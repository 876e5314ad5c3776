import { expect, it } from 'vitest';
import { noticeIn } from './pushedText';

const exchanged = (groupid: number, showgameid = 'showgameid=') =>
  `msg_exchange=1;groupid=${groupid};turnuserid="阿明";turnexname=话费;${showgameid}`;
const exchangeLine = {
  msg_exchange: '1',
  groupid: '10019',
  showgameid: '',
  turnuserid: '阿明',
  turnexname: '话费',
  imType: 'RUNHORSE',
  horseType: 'exchange',
  msg:
    '<color=#ffffff>恭喜玩家 </color><color=#ff5933>阿明</color><color=#ffffff>，在领奖中成功兑换</color>' +
    '<color=#ff5933>话费</color><color=#ffffff>，爽爆了！</color>',
};
const delivery = { private_order_no: 'a1', plover_order_no: 'b2', goods: [] };
const line = { imType: 'RUNHORSE', horseType: 'vip', msg: 'msg_exchange' };

it.each([
  ['red points', 'type=13;data={"activeid":1}', ['IM_Task_Red_Poing', { activeid: 1 }]],
  ['a review', 'data={"type":2};type=15', ['Ai_Head_Review', { type: 2 }]],
  ['data that are no JSON', 'type=15;data=soon', ['Ai_Head_Review', {}]],
  ['data with a ";"', 'type=13;data={"a":"1;2"}', ['IM_Task_Red_Poing', {}]],
  ['data with a "="', 'type=13;data={"a":"1=2"}', undefined],
  ['an unknown type', 'type=14;data={}', undefined],
  [
    'an unknown type and a word',
    'type=14;data=skdajiangsai',
    ['skdajiangsai', { type: '14', data: 'skdajiangsai' }],
  ],
  ['a delivery', JSON.stringify(delivery), ['respImChargeMessage', delivery]],
  ['a broken delivery', 'private_order_no plover_order_no', undefined],
  ['one order number', '{"private_order_no":"RUNHORSE"}', ['RUNHORSE', { private_order_no: 'RUNHORSE' }]],
  ['a line for the marquee', JSON.stringify(line), ['RUNHORSE', line]],
  ['a broken line', 'RUNHORSE;skdajiangsai=1', undefined],
  ['an exchange', exchanged(10019), ['RUNHORSE', exchangeLine]],
  ['an exchange in a game', exchanged(10010, 'showgameid=1'), undefined],
  ['an exchange without a game', exchanged(10010, ''), undefined],
  ['an exchange in another group', exchanged(10011), undefined],
  [
    'the start of a match',
    'skdajiangsai=1;time=9;time=10',
    ['skdajiangsai', { skdajiangsai: '1', time: '10' }],
  ],
])('reads %s', (_, text, notice) => expect(noticeIn(text)).toEqual(notice));
