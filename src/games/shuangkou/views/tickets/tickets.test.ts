import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Button, Label, RichText } from '#engine';
import { fillRooms } from '#gallery/rooms';
import { FWProtocol } from '#games/common/model/frame/FWProtocol';
import awardBox from '../../../../lobby/base/boxes/AwardBoxScreen';
import { useCardClient } from '../../client.fixture';
import { tell, ui } from '../../model/bus';
import { ENUM_PLAYER_STATE } from '../../model/gameDefine';
import { TableData } from '../../model/table/TableData';
import { table } from '../../model/table/table';
import { ME, seating } from '../../script.fixture';
import menuLayer from '../menu/MenuLayerScreen';
import { nodeAt } from '../scene/onScreen.fixture';
import ticketActLayer from './TicketActLayerScreen';
import { joinTicketRoom } from './tickets.fixture';

const DAY = 86_400_000;

const test = useCardClient({ awardBox, doubleGiftLayer: ticketActLayer, menuLayer, ticketActLayer });

const tip = () =>
  nodeAt('TicketTips').active
    ? nodeAt('TicketTipsRichText').getComponent(RichText)?.text.replace(/<.*?>/g, '')
    : '';

async function press(name: string): Promise<void> {
  nodeAt(name).getComponent(Button)?.click();
  await test.client.pass(1100);
}

async function isAskedToStay(): Promise<boolean> {
  await press('btnQuit');
  const isAsked = ui.isShow('ticketActLayer');
  if (isAsked) await press('btnGetTicket');
  return isAsked;
}

let leaveRoom: () => void;
beforeEach(async () => {
  fillRooms();
  leaveRoom = joinTicketRoom();
  await test.client.enter(ME);
  await test.client.receive(...seating());
});
afterEach(() => leaveRoom());

it('gives the first tip once, and the tip on coupons at the second start of each day', async () => {
  await test.client.pass(500);
  expect(tip()).toBe('房间等级越高，福利券越多！');
  await test.client.enter(ME);
  const tips = [];
  for (const days of [0, 0, 0, 1, 0]) {
    vi.setSystemTime(Date.now() + days * DAY);
    tell('menuLayer', 'gameStart');
    await test.client.pass(500);
    tips.push(!!tip());
    await test.client.pass(5000);
  }
  expect(tips).toEqual([false, true, false, false, true]);
});

it('asks him to stay three times a day, also before any progress has come', async () => {
  await press('btnQuit');
  expect(nodeAt('LabelCnt').getComponent(Label)?.text).toBe('5局');
  await press('btnGetTicket');
  expect([await isAskedToStay(), await isAskedToStay(), await isAskedToStay()]).toEqual([true, true, false]);
});

it('lets a player go whose hand is about to begin', async () => {
  TableData.getSelf().playState = ENUM_PLAYER_STATE.ZW_PLAYER_STATE_READY;
  expect(await isAskedToStay()).toBe(false);
});

it('lets a player go who has no seat', async () => {
  await test.client.receive(new FWProtocol.msgPlayerLeave({ nBrandID: ME.areaid, nNumberID: ME.numid }));
  expect(await isAskedToStay()).toBe(false);
});

it('shows the coupons that he has earned only when he has answered an offer', async () => {
  ui.async().ui('doubleGiftLayer').show();
  table.room.ticketActInfo = { state: 3, count: 5, award: 10 };
  tell('menuLayer', 'ticketActInfo', table.room.ticketActInfo);
  await test.client.pass(3000);
  expect(ui.isShow('awardBox')).toBe(false);
  ui.async().ui('doubleGiftLayer').hide();
  await test.client.pass(600);
  expect(ui.isShow('awardBox')).toBe(true);
});

it.each([
  [1, '2/5', '再玩 3 局免费拿 10福利券', true],
  [3, '休息中', '今日已达上限，请明日再来~', false],
])('in state %d shows %s', async (state, progress, text, isAsked) => {
  table.room.ticketActInfo = { state, count: 2 };
  tell('menuLayer', 'ticketActInfo', table.room.ticketActInfo);
  await test.client.pass(600);
  await press('btnTicketAct');
  expect([nodeAt('textTicketProgress').getComponent(Label)?.text, tip()]).toEqual([progress, text]);
  expect(await isAskedToStay()).toBe(isAsked);
});
