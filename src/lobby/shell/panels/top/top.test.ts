import { expect, it, vi } from 'vitest';
import { Label, localStore } from '#engine';
import { pass, useHeadlessEngine } from '#engine/testing';
import { Anim } from '#framework/anim/anim';
import { HallData } from '#lobby/base/data/hallData';
import { userInfoController } from '#lobby/base/identity/index';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyPropController } from '#lobby/base/props/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { VkrSdkType } from '#platform/weChat/vkrSdkType';
import { LoginData } from '#session/login/index';
import { UserData } from '#session/userData';
import { upgradeRecord } from '#startup/account/upgradeRecord';
import { answers, asked, isSeen, node, show, usePanels } from '../panels.fixture';
import type { TopPanelView } from './topPanelView';
import { takeWeChatProfile } from './weChatName';

useHeadlessEngine();
usePanels();

const VIP_FRAME = 120182;

const openTop = () => show<TopPanelView>('top');

it('counts down to the end of the shaking game', async () => {
  const panel = await openTop();
  panel.onListens('showShakeCountDown', true, 3);
  const seen = [];
  for (let second = 0; second < 4; second++) {
    await pass(1010);
    seen.push(isSeen('shakeCountDown') && node('shakeCountDown').getComponentInChildren(Label)?.text);
  }
  expect(seen).toEqual(['00:02', '00:01', '00:00', false]);
});

it('tells of mail as soon as there is some, and asks for its popup once', async () => {
  const once: unknown[] = [];
  await openTop();
  vi.spyOn(lobbyPopUpController, 'addPopLayerOnce').mockImplementation(name => once.push(name));
  const dots = [0, 2, 15].map(count => {
    answers.scripts[5025] = `MAIL_REDPOINT|{"count":${count},"mailSubtype":"1,2,5"}`;
    lobbyAwardController.onReqLobbyAward({}, 5025);
    return isSeen('UI_Mail_RedPoint') && node('UI_Mail_RedPoint').getComponentInChildren(Label)?.text;
  });
  expect([dots, once]).toEqual([[false, '2', '15'], ['autoPopMail']]);
});

it("shows the VIPs' frame, which goes with their level, as soon as that is known", async () => {
  HallData.setLobbyVipLv(-1);
  const panel = await openTop();
  lobbyPropController.HandleMsg('HeadFramePropId', VIP_FRAME);
  await pass(50);
  expect(panel.headFrame.children).toHaveLength(0);
  HallData.setHeadFrameId(VIP_FRAME);
  const play = vi.spyOn(Anim.prototype, 'play');
  answers.scripts[7760] = 'respVipInfo|{"lv":3,"awardState":0}';
  lobbyAwardController.onReqLobbyAward({ reqType: 'getInfo' }, 7760);
  lobbyPropController.HandleMsg('HeadFramePropId', VIP_FRAME);
  await pass(50);
  expect([panel.headFrame.children.length, play.mock.lastCall?.[0]]).toEqual([1, 'animation3']);
  expect([panel.vipLabel.text, isSeen('UI_VIP_REDPOINT')]).toEqual(['会员3', true]);
});

it('offers a new password as long as the player has the one that the upgrade gave him', async () => {
  const { numid } = UserData;
  upgradeRecord.write(numid, { addTime: 77, newnumid: 5 });
  vi.spyOn(LoginData, 'getLastLoginInfo').mockReturnValue({ psw: 'given' } as never);
  Object.assign(UserData, { updateAccout: 'new', updatePwd: 'given' });
  const panel = await openTop();
  expect(isSeen('changePwd')).toBe(true);
  expect(upgradeRecord.read(numid)).toMatchObject({ addTime: 77, newnumid: 5, newcustomer: 'new' });
  Object.assign(UserData, { updateAccout: undefined, updatePwd: undefined });
  upgradeRecord.write(numid, { ...upgradeRecord.read(numid), isOldPacketUpdate: false });
  panel.onListens('updateChangePwd');
  expect(isSeen('changePwd')).toBe(false);
});

it('offers the first purchase once in a lobby', async () => {
  await openTop();
  lobbyPropController.HandleMsg('NormalPropInfo', UserData.propInfo);
  lobbyPropController.HandleMsg('NormalPropInfo', UserData.propInfo);
  await pass(1000);
  expect(asked.popups.filter(([name]) => name === 'firstChargeLayer')).toHaveLength(1);
  expect(node('firstChargeNode').active).toBe(true);
});

it('tries a WeChat nickname once on a device, and shows it only when the server has taken it', () => {
  localStore.clear();
  UserData.nickname = '阿明';
  const rename = vi.spyOn(userInfoController, 'reqChangeName').mockReturnValue();
  for (const nickName of ['听风', '听风', '湖边'])
    takeWeChatProfile(VkrSdkType.get_user_info_success, JSON.stringify({ nickName, avatarUrl: '' }));
  expect(UserData.nickname).toBe('阿明');
  expect(rename.mock.calls).toEqual([
    ['听风', 0],
    ['湖边', 0],
  ]);
});
