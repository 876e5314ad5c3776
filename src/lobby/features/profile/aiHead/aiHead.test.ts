import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { deployment } from '#framework/config/deployment';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { pfbm } from '#framework/ui/pfbm';
import { HallData } from '#lobby/base/data/hallData';
import { isOpen, play, press, tapTwice, textIn, textsIn, until, useLobby } from '#lobby/lobby.fixture';
import { SDK_FLAG } from '#platform/sdk/sdkFlag';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { ImManager } from '#session/im/imModuleIndex';
import { studioOf } from '../../../../../practice/features/profile/aiHead/studio';
import { mailsOf } from '../../../../../practice/features/profile/mail/mailbox';
import aiHeadReview from './AiHeadReviewScreen';
import aiHeadRule from './AiHeadRuleScreen';
import aiHead from './AiHeadScreen';
import { aiHeadController, PICK_PHOTO } from './aiHeadController';

const lobby = useLobby({ aiHead, aiHeadReview, aiHeadRule });
const phone = thirdSdkManager.getInstance();
const { PLATFORM } = pcFrame;

const png = (bytes = 100) => Buffer.concat([Buffer.from('89504e470d0a1a0a', 'hex')], bytes);
const shows = (text: string) => textsIn('aiHead').some(one => one.includes(text));
const attemptsLeft = () => Number(/<b> (\d)/.exec(textsIn('aiHead').join())?.[1]);

async function open(): Promise<void> {
  pfbm.async().ui('aiHead').show();
  await play();
}

/** Answers what the player is told. */
async function reportPhoto(address: string): Promise<string | undefined> {
  await press('aiHead', 'ZW_Upload_Img');
  pfbm.async().ui('messageSimpleBox').hide();
  await play(50);
  phone.callThirdSdkBack(SDK_FLAG.PHOTO_UPLOAD_SUCCESS, address);
  await until(() => isOpen('messageSimpleBox'));
  return textIn('messageSimpleBox');
}

async function upload(body = png()) {
  const answer = await fetch(`${deployment.operations}/sd/upload`, { method: 'POST', body });
  return reportPhoto((await answer.json()).data.url);
}

async function generate(): Promise<void> {
  await upload();
  tapTwice('aiHead', 'ZW_Btn_Sure_Live');
  await until(() => shows('使用头像'));
}

beforeEach(async () => {
  localStore.clear();
  Object.assign(pcFrame, { PLATFORM: Platform.WEB });
  vi.spyOn(phone, 'isSupportFunction').mockImplementation(name => name === PICK_PHOTO);
  await open();
  await press('aiHeadRule', 'btnClose');
});

afterEach(() => void Object.assign(pcFrame, { PLATFORM }));

it.each([
  ['1', true, true],
  ['0', true, false],
  ['', true, false],
  ['1', false, false],
])('with the setting "%s" and an album (%s) is offered: %s', (setting, hasAlbum, isOffered) => {
  vi.spyOn(HallData, 'getTreeExtInfo').mockReturnValue(setting);
  vi.mocked(phone.isSupportFunction).mockReturnValue(hasAlbum);
  expect(aiHeadController.canUseAiHead()).toBe(isOffered);
});

it('draws three portraits, and makes the chosen one the head: first for free, then for bought diamonds', async () => {
  await generate();
  expect(attemptsLeft()).toBe(2);
  await press('aiHead', 'result1');
  await press('aiHead', '使用头像');
  tapTwice('aiHeadReview', 'ZW_Btn_Sure');
  await until(() => shows('审核中'));
  await until(() => !isOpen('aiHead'));
  const { imageurls = [] } = studioOf(lobby.player).job;
  expect(lobby.player).toMatchObject({ headid: 5002, portraitUrl: imageurls[1], diamonds: 388 });
  expect([mailsOf(lobby.player)[0].subject, isOpen('messageBox1')]).toEqual(['头像审核通过', false]);

  lobby.player.diamonds = 59;
  await lobby.sync();
  await open();
  expect(isOpen('aiHeadRule')).toBe(false);
  await press('aiHead', '使用头像');
  await press('aiHeadReview', '提交审核');
  expect(textIn('messageBox1')).toContain('60钻石');
  await press('messageBox1', '确定');
  await press('messageBoxTip', '确定');
  await until(() => shows('审核中'));
  const vipBonus = 1;
  expect(lobby.player.diamonds).toBe(59 + 80 + vipBonus - 60);
});

it('comes back to the results with their style, and opens in the true state', async () => {
  await generate();
  await press('aiHead', '武侠江湖');
  await press('aiHead', '生成头像');
  await press('aiHead', 'btnClose');
  await open();
  expect(shows('生成中')).toBe(true);
  await until(() => shows('使用头像'));
  await press('aiHead', '三国风云');
  expect(shows('生成头像')).toBe(true);
  await press('aiHead', '武侠江湖');
  expect([shows('使用头像'), attemptsLeft()]).toEqual([true, 1]);
});

it('shows the results that were ready while the link was lost', async () => {
  const im = ImManager.getInstance('im');
  await upload();
  await press('aiHead', '生成头像');
  im.closeIm();
  await play(6000);
  expect(shows('生成中')).toBe(true);
  im.connectIm();
  await until(() => shows('使用头像'));
});

it('gets the attempt of a failed generation back', async () => {
  studioOf(lobby.player).failsNext = true;
  await upload();
  await press('aiHead', '生成头像');
  await until(() => isOpen('messageBox1'));
  await play();
  expect([textIn('messageBox1'), attemptsLeft()]).toEqual(['图片生成失败，次数已退还', 3]);
});

it('holds no photo that is too large or cannot be loaded', async () => {
  const LARGEST = (1_048_576 / 4 - 1) * 3;
  expect(await upload(png(LARGEST))).toBe('图片上传成功');
  expect(await upload(png(LARGEST + 1))).toBe('上传的图片大小需小于1M，请重新上传');
  expect(await reportPhoto(`${deployment.operations}/nothing`)).toBe('图片上传失败(无法读取图片)');
  await press('aiHead', '生成头像');
  expect(textIn('messageSimpleBox')).toBe('请先上传头像~');
});

it('tells the next player nothing of a refusal that comes after the logout', async () => {
  const heard = vi.fn();
  aiHeadController.imgreview(heard, 'http://elsewhere/head');
  await lobby.switchTo('next');
  await play();
  expect(heard).not.toHaveBeenCalled();
});

it('is refused what is no photo, a fourth generation, and a picture of somebody else', async () => {
  const messages: unknown[] = [];
  const note = ({ message }: { message?: string }) => void messages.push(message);
  aiHeadController.imgtoimg(note, btoa('<svg/>'));
  await until(() => messages.length);
  for (let i = 0; i < 4; i++) {
    aiHeadController.imgtoimg(note, png().toString('base64'));
    await play(4500);
  }
  aiHeadController.imgreview(note, 'http://elsewhere/head');
  await play();
  expect(messages).toEqual([
    expect.stringContaining('PNG'),
    '',
    '',
    '',
    '今日生成次数已用完',
    '请选择最新生成的头像',
  ]);
});
