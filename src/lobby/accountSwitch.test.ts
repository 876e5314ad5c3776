import { expect, it, vi } from 'vitest';
import { Button, localStore } from '#engine';
import { Net, type NetCallback } from '#framework/http/net';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { UserData } from '#session/userData';
import { sendMail } from '../../practice/features/profile/mail/mailbox';
import { dayOf, gain } from '../../practice/features/season/pass/progress';
import { huntOf } from '../../practice/features/season/treasure/hunt';
import { grant, timed } from '../../practice/gateway/goods';
import { propsOf } from '../../practice/gateway/props';
import { userInfoController } from './base/identity/index';
import { RENAME_CARD } from './base/props/catalogue/normalProps';
import { lobbyPropController } from './base/props/index';
import Bag from './features/inventory/bag/BagSkinScreen';
import userInfo from './features/profile/card/UserInfoSkinScreen';
import Mail from './features/profile/mail/MailSkinScreen';
import { rivEvivEdavData, treasureController, treasureData } from './features/season/index';
import rivEvivEdavawardBox from './features/season/pass/awards/AwardBoxScreen';
import rivEvivEdavLayer from './features/season/pass/page/PassScreen';
import TreasureView from './features/season/treasure/screen/TreasureViewScreen';
import { isOpen, play, press, textsIn, ui, useLobby } from './lobby.fixture';

const lobby = useLobby({ Bag, Mail, rivEvivEdavawardBox, rivEvivEdavLayer, TreasureView, userInfo });

const PASS = 'rivEvivEdavLayer';
const CLOTH = 120204;

/** What tells of the first player: on which screen, and behind which of its tabs. */
const traces: [text: string, screen: string, tab?: string][] = [
  ['777', 'Bag', 'DaoJu'],
  ['只给头一位', 'Mail'],
  ['37', PASS],
  ['555', 'TreasureView'],
  ['昵称：头一位', 'userInfo'],
  ['4321', 'userInfo'],
];

const show = (screen: string) => pfbm.async().ui(outsideName(screen)).show().autoTop();

async function tracesOnScreens(): Promise<string[]> {
  const found: string[] = [];
  localStore.setItem(`TreasureGuideView_Show_${UserData.numid}`, 'true');
  for (const [text, screen, tab] of traces) {
    show(screen);
    await play(900);
    if (tab) await press(screen, tab);
    if (textsIn(screen).includes(text)) found.push(text);
    pfbm.async().closeNode(ui(screen));
    await play(100);
  }
  return found;
}

it("shows the second player nothing of the first one's bag, mail, pass, treasure and card", async () => {
  const first = lobby.player;
  first.diamonds = 4321;
  UserData.nickname = '头一位';
  grant(first, [timed(CLOTH, 7)]);
  propsOf(first).counted[RENAME_CARD] = 777;
  sendMail(first, { subject: '只给头一位', content: '' });
  gain(first, 36_000);
  huntOf(first).beads = 555;
  lobbyPropController.reqDress(CLOTH, CLOTH);
  expect(await tracesOnScreens()).toEqual(traces.map(([text]) => text));

  await lobby.switchTo('second');
  // Also before the servers have told anything of him.
  expect([UserData.propInfo, UserData.dressPropInfo, UserData.yb]).toEqual([{}, {}, 0]);
  expect([rivEvivEdavData.getActivePageData().user_lv, treasureData.beadNum]).toEqual([0, 0]);
  await lobby.sync();
  expect(await tracesOnScreens()).toEqual([]);
  expect(Object.values(UserData.dressPropInfo)).not.toContainEqual({ props_id: CLOTH });
});

it('keeps from him the answers that were still on their way, and lets him ask his own questions', async () => {
  show(PASS);
  await play();
  await press(PASS, '获取经验');
  const late: (() => void)[] = [];
  const holdBack = (_url: unknown, _fields: unknown, answer?: NetCallback | null): void =>
    void late.push(() => answer?.(null, { code: 0, data: { etime: 1, page1: { bead_num: 555 } } }, {}));
  const holds = [vi.spyOn(Net.ajax, 'getByAllUrl'), vi.spyOn(Net.ajax, 'postByAllUrl')];
  for (const hold of holds) hold.mockImplementation(holdBack);
  ui(PASS).find('Button_sign')!.getComponent(Button)!.click();
  userInfoController.reqChangeName('头一位');
  treasureController.reqBaseInfo();
  for (const hold of holds) hold.mockRestore();
  expect(late).toHaveLength(3);

  await lobby.switchTo('second');
  for (const answer of late) answer();
  await play();
  expect([UserData.nickname, treasureData.beadNum, isOpen('rivEvivEdavawardBox')]).toEqual([
    'second',
    0,
    false,
  ]);

  show(PASS);
  await play();
  await press(PASS, '获取经验');
  await press(PASS, '每日签到');
  expect(dayOf(lobby.player).hasSigned).toBe(true);
});
