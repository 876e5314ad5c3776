import { beforeEach, expect, it, vi } from 'vitest';
import { List, pointer, toScene } from '#engine';
import { pass } from '#engine/testing';
import { analyticsController } from '#framework/analytics/analyticsController';
import { pfbm } from '#framework/ui/pfbm';
import { openLayer } from '#games/common/model/layers';
import { hasNewTab } from '#games/common/model/talk/talkMarks';
import { tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { lobbyPropController } from '#lobby/base/props/lobbyPropController';
import { UserData } from '#session/userData';
import { useCardClient } from '../../client.fixture';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { ME, seating } from '../../script.fixture';
import talkLayer from './TalkLayerScreen';

const test = useCardClient({ talkLayer });

const part = (name: string) => ui('talkLayer').find(name)!;
const row = (list: string, index: number) => part(list).getComponent(List)!.getItemByListId(index)!;

function sent(): number[] {
  test.client.settle();
  return test.client.sentOf(GL.msgQiaoPiHua).map(({ sIndex }) => sIndex);
}

async function open(...tabs: string[]): Promise<void> {
  openLayer('talkLayer');
  await pass(200);
  for (const tab of tabs) await tap(part(tab));
}

beforeEach(async () => {
  UserData.propInfo = {};
  await test.client.enter(ME);
  await test.client.receive(...seating());
});

it('sends a phrase and closes, but not twice within three seconds', async () => {
  await open('freeSet');
  await tap(row('scrollView_Label', 0));
  await pass(2400);
  await open();
  await tap(row('scrollView_Label', 1));
  expect([sent(), pfbm.isShow('talkLayer'), textIn('messageSimpleBox')]).toEqual([
    [300],
    false,
    '您发的太快了，请稍后再试！',
  ]);
  await pass(400);
  await open();
  await tap(row('scrollView_Label', 2));
  expect(sent()).toEqual([300, 302]);
});

it('leaves the own turn within reach, and closes at a tap beside it', async () => {
  const tapAt = (x: number, y: number) => {
    for (const phase of ['start', 'end'] as const) pointer(phase, 1, x, y);
    return pfbm.isShow('talkLayer');
  };
  await open();
  expect([tapAt(256, -102), tapAt(-400, 100)]).toEqual([true, false]);
});

it("offers the mascot's pack until the player has one that is still valid", async () => {
  const now = Math.floor(Date.now() / 1000);
  UserData.propInfo = { 120404: { timeend: now }, 120405: { timeend: now + 60 } };
  await open();
  await tap(row('scrollView_Label', 0));
  expect(textIn('messageBox2')).toBe('您还未拥有该语音包，是否使用60钻石兑换【小岚专属】语音包');
  expect([sent(), pfbm.isShow('talkLayer'), part('lock').active]).toEqual([[], true, true]);

  pfbm.closeView('messageBox2');
  UserData.propInfo[120404].timeend = now + 60;
  lobbyPropController.HandleMsg('NormalPropInfo', UserData.propInfo);
  await tap(row('scrollView_Label', 0));
  expect([sent(), part('lock').active]).toEqual([[320], false]);
});

it('shows a held emotion and sends only a tapped one', async () => {
  await open('emotionTab', 'freeSet');
  const cell = row('scrollView_Emoji', 4);
  const { x, y } = toScene(cell, { x: 0, y: 0 });
  pointer('start', 1, x, y);
  await pass(600);
  expect(part('displayBox').active).toBe(true);
  pointer('end', 1, x, y);
  expect([sent(), part('displayBox').active]).toEqual([[], false]);
  await tap(cell);
  expect(sent()).toEqual([404]);
});

it('marks a tab as new until it has been opened', async () => {
  const dots = () => [part('talkRed0').active, part('talkRed1').active, hasNewTab(42059)];
  await open();
  expect(dots()).toEqual([false, true, true]);
  await tap(part('emotionTab'));
  expect(dots()).toEqual([false, false, false]);
});

it('reports its goods as shown whenever it is opened, and not when the table loads', async () => {
  const shown = vi.spyOn(analyticsController, 'trackThinkGoods');
  await test.client.enter(ME);
  const counts = [shown.mock.calls.length];
  for (let i = 0; i < 2; i++) {
    await open();
    counts.push(shown.mock.calls.length);
    pfbm.closeView('talkLayer');
  }
  expect(counts).toEqual([0, 1, 2]);
});
