import { beforeEach, expect, it, vi } from 'vitest';
import { Button, List, localStore } from '#engine';
import { sceneMemory } from '#framework/bundles/sceneMemory';
import { GameConfig } from '#framework/config/gameConfig';
import { pfbm } from '#framework/ui/pfbm';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { ReqAwardInfo } from '#net/services/toolMessages';
import { UserData } from '#session/userData';
import {
  giveFirstMails,
  mailboxOf,
  mailsOf,
  sendMail,
} from '../../../../../practice/features/profile/mail/mailbox';
import { gold } from '../../../../../practice/gateway/goods';
import { mailEntry } from '../entries';
import autoPopMail from './AutoPopMailScreen';
import Mail from './MailScreen';
import { mailController } from './mailController';
import { CMD_ID, MAIL_SCRIPT, normalMailType } from './mails';

const lobby = useLobby({ Mail, autoPopMail });

beforeEach(() => giveFirstMails(lobby.player));

const list = () => ui('Mail').getComponentInChildren(List)!;
const claimButton = () => ui('Mail').find('ZW_Button_Mail_GetMail')!.getComponent(Button)!;

async function openMailbox(): Promise<void> {
  pfbm.async().ui('Mail').show();
  await until(
    () => ui('Mail') && isOpen('Mail') && (textsIn('Mail').includes('暂无邮件') || list().numItems),
  );
  await play();
}

it('pulls all mails in pages, reads and claims them, and the red point follows', async () => {
  const counts: number[] = [];
  mailController.onEach({ [`redPoint${normalMailType}` as const]: count => void counts.push(count) }, 'test');
  mailController.getXiTongMail();
  await openMailbox();
  expect(list().numItems).toBe(7);

  await press('Mail', '领取附件');
  expect(lobby.awards).toEqual([{ gold: 50_000, zuanshi: 20, 120265: 2 }]);
  expect(UserData).toMatchObject({ sr: '336500', yb: 408, propInfo: { 120265: { count: 14 } } });
  expect(textsIn('Mail')).toEqual(expect.arrayContaining(['已领取', '33.65万', '408']));
  pfbm.async().ui('awardBox').hide();

  await press('Mail', '版本更新公告');
  expect(textsIn('Mail')).toContain('发件人:运营团队');
  expect(textsIn('Mail').join()).not.toMatch(/<p>|&nbsp|领取附件|已领取/);
  await press('Mail', 'btnBack');
  expect(counts).toEqual([4, 2]);
});

it('shows the purse that the lobby knows before the servers answer', async () => {
  lobby.world.intercept = () => true;
  pfbm.async().ui('Mail').show();
  await until(() => ui('Mail') && isOpen('Mail'));
  expect(textsIn('Mail')).toEqual(expect.arrayContaining(['28.65万', '388']));
});

it('puts what waits first, survives a "|" in a mail, and draws one without a text', async () => {
  sendMail(lobby.player, { subject: '空', content: '' });
  sendMail(lobby.player, { subject: '甲|乙', content: '丙|丁' });
  sendMail(lobby.player, { subject: '读过', content: '' });
  mailsOf(lobby.player)[0].readAt = 1;
  await openMailbox();
  expect(textIn('Mail', 'ZW_Text_Mail_Content')).toBe('丙|丁');
  await press('Mail', '空');
  expect([textIn('Mail', 'ZW_Text_Mail_Title'), textIn('Mail', 'ZW_Text_Mail_Content')]).toEqual(['空', '']);
});

it('lists every mail when it is opened again while the list is still coming', async () => {
  for (let i = 1; i <= 13; i++) sendMail(lobby.player, { subject: `第${i}封`, content: '' });
  const link = lobby.player.links.lobby!;
  const send = link.send.bind(link);
  link.send = message => void setTimeout(send, 300, message);
  pfbm.async().ui('Mail').show();
  await until(() => mailController.getAllMailsInfo().length);
  pfbm.async().closeNode(ui('Mail'));
  await openMailbox();
  expect(list().numItems).toBe(20);
});

it('lists every mail though the link is lost between two pages', async () => {
  let asked = 0;
  lobby.world.intercept = (message, link) => {
    const isSecond = message instanceof ReqAwardInfo && message.type === MAIL_SCRIPT && ++asked === 2;
    if (isSecond) link.drop();
    return isSecond;
  };
  pfbm.async().ui('Mail').show();
  await play(6000);
  expect(list().numItems).toBe(7);
});

it('gives once for two quick taps, and marks the claimed mail although another is open by then', async () => {
  await openMailbox();
  claimButton().click();
  claimButton().click();
  list().tapped(list().getItemByListId(2)!.getComponent('ListItem') as never);
  await play();
  expect([lobby.awards.length, lobby.player.gold, isOpen('messageBox1')]).toEqual([1, 336_500, false]);
  expect(claimButton()).toMatchObject({ interactable: true, node: { active: true } });
  mailController.onCallBack(['MAIL_GETMAILAWARD', '{"flag":0,"id":"7"}']);
  await play();
  expect(lobby.awards).toHaveLength(1);
});

it('shows what was granted after the mailbox has been closed', async () => {
  await openMailbox();
  claimButton().click();
  pfbm.async().ui('Mail').close();
  await play();
  expect(lobby.awards).toHaveLength(1);
});

it('tells of a refusal, and opens with the true state after an answer was lost', async () => {
  await openMailbox();
  vi.spyOn(mailController, 'onCallBack').mockReturnValueOnce(false);
  await press('Mail', '领取附件');
  await play(5000);
  claimButton().click();
  await play();
  expect([textIn('messageBox1'), lobby.player.gold]).toEqual(['附件已经领取过了', 336_500]);
  pfbm.async().ui('Mail').close();
  await play();
  await openMailbox();
  expect(mailController.getAllMailsInfo().find(mail => mail.mailid === 7)?.annexstatus).toBe(1);
});

it('says that there is no mail, and throws at no reply', async () => {
  mailboxOf(lobby.player).mails = [];
  await openMailbox();
  for (const payload of [[], ['{'], ['null'], ['{"flag":0,"mail":"x"}'], ['{"flag":0,"mail":"[[]]"}']]) {
    mailController.onCallBack(['MAIL_GETMAILAWARD', ...payload]);
    vi.spyOn(lobbyAwardController, 'reqAwardInfo').mockImplementationOnce((_data, _type, _game, answer) =>
      answer(['MAIL_PULLMAILS', ...payload]),
    );
    mailController.pullAllMails();
  }
  expect(textsIn('Mail')).toContain('暂无邮件');
});

it('deletes on the server only what has nothing to claim', async () => {
  sendMail(lobby.player, { subject: '奖励', content: '', items: [gold(1)] });
  const remove = (mailid: number, gameid?: number) =>
    lobbyAwardController.onReqLobbyAward({ cmdid: CMD_ID.REQ_DELETEMAIL, mailid }, MAIL_SCRIPT, gameid);
  for (const mailid of [8, 1, 99]) remove(mailid, GameConfig.lobby_old_id);
  // The mail is kept under the lobby's former id alone.
  remove(2);
  await play();
  expect(mailsOf(lobby.player).map(mail => mail.id)).toEqual([8, 7, 6, 5, 4, 3, 2]);
});

it.each([
  ['stays shut', ['count'], true],
  ['is opened while the notice waits for its turn', ['count', 'open'], false],
  ['is open already', ['open', 'count'], false],
] as const)('gives notice of new mail, or none, where the mailbox %s', async (_, order, isAnnounced) => {
  const tile = { className: 'mailBtn', showCount() {}, offerOnce: (offer: () => void) => offer() };
  const steps = { open: openMailbox, count: () => mailEntry.start(tile as unknown as EntryTile) };
  localStore.clear();
  sceneMemory.preSceneName = 'loading';
  lobbyPopUpController.init();
  for (const step of order) {
    await steps[step]();
    await play();
  }
  lobbyPopUpController.startPopUp();
  await play();
  expect(isOpen('autoPopMail')).toBe(isAnnounced);
});
