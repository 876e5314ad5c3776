import { expect, it } from 'vitest';
import { giveFirstMails, isClaimable, mailsOf } from '../practice/features/profile/mail/mailbox';
import { useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { LeakWatch } from './leaks';
import { fill, reads, sessionIsKept } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

it('changes the head, and the name in all three ways; a new login has them', async () => {
  const player = await enterLobby();
  const known = await accountOf(player, servers.gateway.world);
  await player.page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await player.taps('headBg', '复制');
  await player.sees('复制成功！');
  expect(await player.page.evaluate(() => navigator.clipboard.readText())).toBe(String(known.numid));
  await player.taps('btnChangeHead', 'head_9', '确认更换');
  await player.sees('更换头像成功！');
  await player.taps('btnClose');

  async function rename(name: string, ...answers: string[]): Promise<void> {
    await player.taps('改名', 'editText');
    await fill(player, 'editText', name);
    await player.taps('确认修改');
    await player.taps(...answers);
    await player.sees(`昵称：${name}`);
    await player.sees(name);
  }
  await rename('西湖阿明');
  known.diamonds = 0;
  await rename('西湖阿红');
  await rename('西湖阿亮', '确定');

  await sessionIsKept(player);
  await player.page.reload();
  await player.sees('西湖阿亮');
  expect(known.headid).toBe(9);
});

it('reads all mails and claims what they bring', async () => {
  const player = await enterLobby();
  const known = await accountOf(player, servers.gateway.world);
  giveFirstMails(known);
  await sessionIsKept(player);
  await player.page.reload();
  await player.sees('UI_Mail_RedPoint');
  await player.sees('ZW_Hand');
  await player.taps('点击信封查看');
  await player.taps('领取附件', '开心收下', '版本更新公告');
  await reads(player, '新版本已经上线');
  await player.taps('限时头像框和..', '领取附件', '开心收下');
  await player.taps('商城优惠券', '领取附件');
  await reads(player, '6元优惠券');
  await player.taps('开心收下');
  await player.sees('已领取');
  await player.taps('btnBack');
  await player.seesNo('UI_Mail_RedPoint');
  await player.sees('33.65万');
  await player.sees('408');
  expect(mailsOf(known).filter(mail => !mail.readAt || isClaimable(mail))).toEqual([]);
});

it('makes a head of a photo on a phone', async () => {
  const leaks = new LeakWatch(servers.gateway.world);
  const player = await enterLobby('&host=android');
  const { page } = player;
  const known = await accountOf(player, servers.gateway.world);
  const buffer = await page.screenshot({ clip: { x: 400, y: 150, width: 400, height: 300 } });
  await player.taps('headBg', 'btnChangeHead', 'head_5002', '前往获得');
  await player.sees('玩法规则');
  await player.taps('btnClose');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), player.taps('ZW_Upload_Img')]);
  await chooser.setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  await player.sees('photo');
  await player.taps('可爱动画', '生成头像', 'result2');
  await player.taps('使用头像', '提交审核');
  await player.seesNo('aiHead');
  await player.sees('重新生成');
  expect(known).toMatchObject({ headid: 5002, diamonds: 388 });
  const JPEG_IN_BASE64 = '/9j/';
  await leaks.expectNoneOf(JPEG_IN_BASE64);
});
