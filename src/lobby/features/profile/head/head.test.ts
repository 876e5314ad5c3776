import { beforeEach, expect, it, vi } from 'vitest';
import { Button, EditBox } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { HEAD_EM, lobbyHeadController } from '#lobby/base/identity/index';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import { rename } from '../../../../../practice/features/profile/identity';
import { propsOf } from '../../../../../practice/gateway/props';
import { aiHeadController } from '../aiHead/aiHeadController';
import userInfo from '../card/UserInfoScreen';
import changeHead from './ChangeHeadScreen';
import changeName from './ChangeNameScreen';
import { headInUse, headsOnOffer } from './heads';

const lobby = useLobby({ changeHead, changeName, userInfo });

const box = () => ui('changeName').getComponentInChildren(EditBox)!;
const cards = () => propsOf(lobby.player).counted[120346] ?? 0;

beforeEach(async () => {
  pfbm.async().ui('userInfo').show();
  await play();
});

async function confirmName(name: string): Promise<void> {
  await press('userInfo', '改名');
  box().text = name;
  await press('changeName', '确认修改');
}

async function beWithoutCard(diamonds: number): Promise<void> {
  for (const name of ['first', 'second']) rename(lobby.player, name);
  lobby.player.diamonds = diamonds;
  UserData.isFirstChangeNickname = false;
  await lobby.sync();
}

it('offers the head in use first', () => {
  expect(headsOnOffer(headInUse(7), true).slice(0, 3)).toEqual([7, 5002, 1]);
  expect(headsOnOffer(headInUse(999), false).slice(0, 3)).toEqual([1, 2, 14]);
  expect(headsOnOffer(headInUse(HEAD_EM.THIRD_HEAD), false)).toHaveLength(14);
});

it("changes the head, and tells only of the player's own change", async () => {
  lobbyHeadController.reqGetPlayerHeadInfo(UserData.areaid, UserData.numid);
  await press('userInfo', 'btnChangeHead');
  const button = ui('changeHead').find('btnChange')!.getComponent(Button)!;
  lobbyHeadController.reqGetPlayerHeadInfo(UserData.areaid, UserData.numid);
  await play();
  expect([button.interactable, isOpen('messageSimpleBox')]).toEqual([false, false]);
  await press('changeHead', 'head_9');
  await press('changeHead', '确认更换');
  expect([lobby.player.headid, UserData.headid, button.interactable]).toEqual([9, 9, false]);
  expect(textIn('messageSimpleBox')).toBe('更换头像成功！');
});

it('tells of a refused head', async () => {
  Object.assign(UserData, { aiHeadUrl: 'http://elsewhere/head' });
  vi.spyOn(aiHeadController, 'canUseAiHead').mockReturnValue(true);
  await press('userInfo', 'btnChangeHead');
  await press('changeHead', 'head_5002');
  await press('changeHead', '确认更换');
  expect([lobby.player.headid, textIn('messageSimpleBox')]).toEqual([2, '头像获取失败，请稍后再试（1）']);
});

it('renames for free, then for the card, and lets no other request get round that', async () => {
  await confirmName('西湖阿明');
  expect([cards(), isOpen('changeName'), textIn('userInfo', 'nameLabel')]).toEqual([
    1,
    false,
    '昵称：西湖阿明',
  ]);
  await confirmName('西湖阿红');
  lobbyHeadController.reqChangePlayerNickName(UserData.areaid, UserData.numid, 'sneaky');
  await play();
  expect([cards(), lobby.player.nickname]).toEqual([0, '西湖阿红']);
});

it.each([
  ['', '输入您的昵称!'],
  ['明', '昵称为2-5个中文或4-10个字母、数字'],
])('refuses the name "%s"', async (name, text) => {
  await confirmName(name);
  expect([textIn('messageBox1'), isOpen('waitingLayer')]).toEqual([text, false]);
});

it.each([
  [80, '80钻石', 0, 0],
  // As a VIP he gets one diamond more.
  [79, '8元', 80, 1],
])(
  'with %i diamonds buys the card for %s, and takes the name that was confirmed',
  async (had, price, left, orders) => {
    await beWithoutCard(had);
    await confirmName('西湖阿明');
    expect(textsIn('messageBox1').join()).toContain(price);
    box().text = '别的名字';
    await press('messageBox1', '确定');
    await until(() => !isOpen('changeName'));
    expect(lobby.player).toMatchObject({ nickname: '西湖阿明', diamonds: left });
    expect([cards(), lobby.orders.length]).toEqual([0, orders]);
  },
);
