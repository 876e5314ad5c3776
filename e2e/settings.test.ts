import { expect, it } from 'vitest';
import { cancellations } from '../practice/features/profile/account/cancellation';
import { RealClock } from '../practice/gateway/clock';
import { useBrowser } from './browser';
import { enterLobby, numberOf } from './enterLobby';
import { LeakWatch } from './leaks';
import { fill, logIn, openLogin, reads, sessionIsKept, startLogin } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const clock = new RealClock();
const servers = useServers({ clock });

it('keeps music and dialect over a reload, and has the full settings at a table', async () => {
  const player = await enterLobby();
  await player.taps('settingBtn', 'Node_music', '温州话', '家长监护');
  await player.page.frameLocator('iframe').getByText('如何申请').waitFor();
  await sessionIsKept(player);
  await player.page.reload();
  await player.isInLobby();
  await player.taps('settingBtn');
  await player.sees('Label_Name');
  const marks = (name: string) =>
    player.page.evaluate(on => window.inspector.findAll('checkmark', on).length, name);
  expect(await Promise.all(['Node_music', 'Node_effect', 'dialect2'].map(marks))).toEqual([0, 1, 1]);

  await player.taps('btnClose', 'quickStartBtn');
  await player.isInScene('42038');
  await player.taps('btnSetting');
  await player.sees('更换桌布');
  await player.seesNo('账号管理');
  await player.seesNo('更换场景');
  await player.taps('玩法规则');
  await player.sees('sp_rule');
});

it('answers a feedback, and takes its rating', async () => {
  const leaks = new LeakWatch(servers.gateway.world);
  const player = await enterLobby();
  await player.taps('feedbackBtn', '问题类型', '游戏建议', '请选择要反馈的游戏', '棋牌大厅');
  await fill(player, 'contactBox', '13812345678');
  await player.taps('messageBox');
  await player.page.keyboard.type('希望增加宁波话');
  await player.taps('counter', 'btnSend', '确定', '我的反馈');
  await player.sees('信息审核中...');
  clock.ahead += 10;
  await player.taps('btnClose');
  await player.sees('feedbackRedNode');
  await player.taps('feedbackBtn', '我的反馈');
  await player.sees('希望增加宁波话');
  const [newest] = await player.page.evaluate(() => window.inspector.findAll('btnCheck', 'listItem'));
  await player.page.mouse.click(newest.x + newest.width / 2, newest.y + newest.height / 2);
  await reads(player, '感谢您的建议！');
  await player.taps('已解决');
  await player.sees('您的评价已提交!');
  await leaks.expectNoneOf('13812345678');
});

it('registers the player who has no real name yet', async () => {
  const leaks = new LeakWatch(servers.gateway.world);
  const player = await openLogin('账号登录');
  await logIn(player, 'noname', 'first123');
  await fill(player, 'nameEditBox', '王小明', '11010519491231002x');
  const popups = player.page.waitForEvent('console', line => line.text() === '开始弹出');
  await player.taps('btnSubmit');
  await player.sees('实名认证成功');
  await popups;
  await player.taps('确定');
  await player.seesNo('realName');
  await leaks.expectNoneOf('王小明', '11010519491231002', 'first123');
});

it('replaces the password of an upgraded account', async () => {
  const leaks = new LeakWatch(servers.gateway.world);
  const player = await openLogin('账号登录');
  await logIn(player, 'oldhand', 'issued123');
  await player.taps('修改密码');
  await fill(player, 'ZW_New_Pwd_Bg', 'mine4567', 'mine4567');
  await player.taps('立即修改', '确定');
  await player.seesNo('改密码');
  await player.page.reload();
  await player.isInLobby();
  await player.sees('oldhand');
  await player.seesNo('改密码');

  await player.taps('settingBtn', '切换账号', '确认退出');
  await startLogin(player, '账号登录');
  await logIn(player, 'oldhand', 'issued123');
  await reads(player, '密码不正确');
  await leaks.expectNoneOf('issued123', 'mine4567');
});

it('logs out who applies for the end of his account, and lets him take it back', async () => {
  const player = await enterLobby();
  const number = await numberOf(player);
  await player.taps('settingBtn', '注销账号', 'ZW_GouXuan', '申请注销');
  await player.sees('账号注销申请撤销');
  await player.taps('btnClose');
  await startLogin(player, '游客登录');
  await reads(player, '该账号正在申请注销');
  await player.seesNo('forbidLayer');
  await player.taps('确定', '账号注销申请撤销');
  await player.sees('您已成功提交撤销申请');
  await player.taps('确定');
  await player.seesNo('ZhuXiao');
  expect(cancellations.has(servers.gateway.world.players.numbered(number)!)).toBe(false);
  await player.isInScene('hall');
});
