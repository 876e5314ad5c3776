import { beforeEach, expect, it, vi } from 'vitest';
import { Button, EditBox, engineEvents, getBundle, getScene, Label, Prefab } from '#engine';
import { enterScene, testBundle } from '#engine/testing';
import { loadScene } from '#framework/bundles/loadScene';
import { gotoEnterRoomList } from '#framework/bundles/sceneMemory';
import { Srs } from '#framework/config/servers';
import { purseText } from '#framework/format/amounts';
import { pfbm } from '#framework/ui/pfbm';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { Script } from '#lobby/base/requests/scripts';
import { LOGIN_OFFER } from '#lobby/base/visit/leaving';
import { connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { GameProtocol } from '#net/game/GameProtocol';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserType } from '#session/login/codes';
import { LOGIN_ELSEWHERE } from '#session/login/refusals';
import { UserData } from '#session/userData';
import { TestClient } from '../../../../practice/gateway/client.fixture';
import { roomTable } from '../../../../practice/gateway/rooms/roomTable';
import { textIn, ui } from '../../base/boxes/screens.fixture';
import feedback from '../../features/profile/service/FeedbackScreen';
import { isOpen, play, press, until, useLobby } from '../../lobby.fixture';
import { leftEntries } from '../panels/entries';
import hall from './HallDVSKScreen';

const { ReqAwardInfo } = ToolProtocol;

const lobby = useLobby({ feedback });
const CLOSED_PORT = 'ws://127.0.0.1:1';

/** The player comes back from a table. */
async function comeBack(): Promise<void> {
  enterScene('42038');
  loadScene('hall');
  await until(() => getScene()?.name === 'hall');
}

async function loseLink(ms: number): Promise<void> {
  const { open } = webSockets;
  webSockets.open = () => open(CLOSED_PORT);
  lobby.player.links.lobby!.drop();
  await play(ms);
  webSockets.open = open;
}

const empty = new Prefab('node', { name: 'Canvas' }, []);

/** The cards' room list has been open, and their table is loaded. */
function offerTable(): void {
  gotoEnterRoomList(42038);
  testBundle('42038', [
    { path: 'scene/42038', kind: 'scene', content: empty },
    { path: 'res/ui/playerLayer', kind: 'prefab', content: empty },
  ]);
}

const isShown = (name: string) => !!getScene()?.find(name)?.active;
/** What he meets in the lobby. */
const seen = () => ({
  entries: leftEntries.map(({ name }) => name).filter(isShown),
  purse: getScene()?.find('srLabel')?.getComponent(Label)?.text,
  message: textIn(LOGIN_OFFER) ?? textIn('messageBox1'),
});

beforeEach(() => {
  testBundle('hall_DVSK', [{ path: 'scene/hall', kind: 'scene', content: hall as Prefab }]);
});

it.each([
  ['as he comes back', 0, 3000],
  ['a moment after he has come back', 400, 3000],
  ['while the lobby fills', 50, 6000],
  ['while the features ask for their data', 700, 12_000],
])('a link that is lost %s costs him nothing', async (_, after, outage) => {
  await comeBack();
  await play(9000);
  const usual = seen();
  expect(usual).toMatchObject({ purse: purseText(lobby.player.gold), message: undefined });
  expect(usual.entries.length).toBeGreaterThan(5);

  await comeBack();
  await play(after);
  await loseLink(outage);
  await play(9000);
  expect(seen()).toEqual(usual);
});

it('a network that was away for minutes while the page was hidden costs him no login', async () => {
  await comeBack();
  await play(9000);
  const usual = seen();
  engineEvents.emit('hide');
  await loseLink(90_000);
  expect(isOpen(LOGIN_OFFER)).toBe(true);
  engineEvents.emit('show');
  await play(9000);
  expect([seen(), isOpen(LOGIN_OFFER)]).toEqual([usual, false]);
});

it('a link that is lost while the lobby starts leaves him the dialog that he is filling in', async () => {
  await comeBack();
  await play(700);
  pfbm.async().ui('feedback').show().autoTop();
  await play(100);
  const box = () => ui('feedback').getComponentInChildren(EditBox)!;
  box().text = '我的金币不见了';
  await loseLink(3000);
  await play(9000);
  expect([isOpen('feedback'), box().text]).toEqual([true, '我的金币不见了']);
});

it('a link that is lost on the way to the next table leaves him the game that he has loaded for it', async () => {
  await comeBack();
  await play(500);
  offerTable();
  await loseLink(500);
  await play(6000);
  expect(getBundle('42038')).toBeTruthy();
});

it('a link that is lost as he is asked for his real name leaves him the popups', async () => {
  const begin = vi.spyOn(lobbyPopUpController, 'startPopUp');
  const { ReqRealName } = CustomProtocol;
  let asked = 0;
  lobby.world.intercept = (message, link) => {
    const isQuestion = message instanceof ReqRealName && message.nType === ReqRealName.ACTIVE_TYPE.TP_real;
    if (!isQuestion || asked++) return false;
    link.drop();
    return true;
  };
  await comeBack();
  await play(9000);
  expect([asked, begin.mock.calls.length]).toEqual([2, 1]);
});

it('a record that takes its time is waited for', async () => {
  let isSlow = true;
  lobby.world.intercept = message =>
    isSlow && message instanceof ReqAwardInfo && message.type === Script.lobbyRecord;
  await comeBack();
  await play(9000);
  expect(seen()).toMatchObject({ message: undefined });
  isSlow = false;
  await play(9000);
  expect(seen().entries.length).toBeGreaterThan(5);
});

/** The account logs in elsewhere. */
async function forceOff(): Promise<void> {
  const link = lobby.player.links.lobby!;
  link.send(new SrsProtocol.ReportSRSErr({ flag: 4 }));
  link.drop();
  await until(() => !connect.socket);
}

it('whoever was forced off at a table is led to the login when he comes back', async () => {
  enterScene('42038');
  await forceOff();
  await comeBack();
  await play();
  expect(seen().message).toBe(LOGIN_ELSEWHERE);
});

it.each([
  ['soon', 2000],
  ['later', 9000],
])(
  'whoever is forced off %s in the lobby may look around, and is led to the login when he wants to play',
  async (_, ms) => {
    await comeBack();
    await play(ms);
    await forceOff();
    await play();
    expect(seen().message).toBe(LOGIN_ELSEWHERE);
    await press('messageBox1', 'btnOK');
    await play(12_000);
    expect(isOpen('messageBox1')).toBe(false);
    offerTable();
    getScene()!.find('quickStartBtn')!.getComponent(Button)!.click();
    await play();
    expect(seen().message).toBe(LOGIN_ELSEWHERE);
  },
);

it('whoever plays on his computer by the time his phone is back reads so there, and stays where he is', async () => {
  await comeBack();
  await play(9000);
  await loseLink(3000);
  const session = { usertype: UserType.session, password: UserData.sessionId };
  await new TestClient(Srs.value!).logIn({ ...session, identify: Buffer.from('computer') });
  await until(() => seen().message);
  await play(40_000);
  expect([seen().message, isOpen('waitingLayer')]).toEqual([LOGIN_ELSEWHERE, false]);
  expect(lobby.player.links.lobby!.device).toBe('computer');
});

it('whoever is forced off at a table reads so once, on his way to the login', async () => {
  await comeBack();
  await play();
  testBundle('login', [{ path: 'scene/loading', kind: 'scene', content: empty }]);
  enterScene('42092');
  await forceOff();
  await press(LOGIN_OFFER, 'btnClose');
  await play(9000);
  expect([seen().message, getScene()?.name]).toEqual([undefined, 'loading']);
});

it('the way back to a held seat stands open at once, also after two quick taps on 快速开始', async () => {
  const { player, world } = lobby;
  const { rooms } = roomTable.find(({ game }) => game === 42038)!;
  world.rooms.open(rooms[0], rooms[0].servers[0], player);
  const joins: GameProtocol.ReqJoinRoom[] = [];
  world.intercept = message => {
    if (message instanceof GameProtocol.ReqJoinRoom) joins.push(message);
    return false;
  };
  await comeBack();
  await play(500);
  offerTable();

  const quickStart = getScene()!.find('quickStartBtn')!.getComponent(Button)!;
  quickStart.click();
  await until(() => isOpen('messageBox1seat'));
  quickStart.click();
  await play(100);
  expect(textIn('messageBox1seat')).toBe('您当前仍有对局进行中，请完成您的对局！');
  expect(isOpen('waitingLayer')).toBe(false);
  await press('messageBox1seat', 'btnOK');
  expect(joins).toMatchObject([{ reconnect: true }]);
});
