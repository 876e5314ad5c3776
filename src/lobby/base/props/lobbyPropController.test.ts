/*
 * Checks how the controller dresses the player, remembers his choices and marks new props, through
 * what it sends, announces and stores. Nothing goes over a network: `send` is replaced by a
 * recorder, and the server's replies are emitted on the connection by hand. Each test starts with
 * empty storage and an empty player, and most then let a props reply come in before they act. The
 * expectations follow at once, so the handlers have to finish their work without waiting.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { BaoTiLeiXingID } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import { GlobalData } from '#framework/config/globalData';
import { readLocalDataByNumid } from '#framework/util/playerRecords';
import { connect } from '#net/connection/Connect';
import type { Message } from '#net/messages/Message';
import { Processid } from '#net/messages/Processid';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserData } from '#session/userData';
import { endVisit } from '#session/visit';
import { NEVER } from './catalogue/prop';
import { lobbyPropController as controller } from './lobbyPropController';
import { PropConfig } from './propConfig';
import { getLobbyBgId } from './propRecords';

const { RespNewPlayerPropsData, RespNewUserProps, XYID } = ToolProtocol;

let sent: Message[];
let heard: [event: string, data: unknown][];

// Storage, visit and player are emptied before `init`, so that the controller does not start with
// what an earlier test left.
beforeEach(() => {
  sent = [];
  heard = [];
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(connect, 'send').mockImplementation(message => void sent.push(message));
  localStore.clear();
  endVisit();
  Object.assign(UserData, { userId: 'ming', numid: 77, dressPropInfo: {}, propInfo: {} });
  controller.init();
  controller.onHandleMsgNew((event, data) => heard.push([event, data]));
});

type Reply = ConstructorParameters<typeof RespNewPlayerPropsData>[0];
/**
 * Without fields it is a reply that reports neither props nor dress, which several tests use as
 * the server's silence about a choice.
 */
const propsCome = (fields?: Reply) =>
  connect.emit(Processid.tool, XYID.kRespNewPlayerPropsData, new RespNewPlayerPropsData(fields));
const useEnds = (flag: number, askid: number) =>
  connect.emit(Processid.tool, XYID.kRespNewUseProps, new RespNewUserProps({ flag, askid }));

/**
 * Numeric keys are walked in rising order, so the ids come by dress type: 31 head frame, 32
 * wallpaper, 33 table, 36 card back, 37 bubble, 38 role.
 */
const worn = () => Object.values(UserData.dressPropInfo).map(({ props_id }) => props_id);
/**
 * Gives null where nothing has been stored, so that differs from a stored empty object.
 */
const stored = (name: string) => JSON.parse(localStore.getItem(`USERDATA_${name}ming`) ?? 'null');
const wallpaper = () => readLocalDataByNumid(77, 'ZW_LOBBY_STROESCENEBG_BIZHI_PATH');
const owned = [{ props_id: 120265, props_count: 12 }];

it('dresses a new player, and marks nothing as new', () => {
  propsCome({ prop_info: owned, time_props_info: [{ time_props_id: 1000, time: 5 }], yb: 388, charm: 26 });
  expect(worn()).toEqual([10, 4, 1000, 20, 21, 30]);
  // The reply gives table background 1000 a time of 5, yet it is expected to last for good, as it
  // is one of the free local props.
  expect(UserData.propInfo).toMatchObject({ 120265: { count: 12 }, 1000: { timeend: NEVER } });
  const seen = Object.keys(UserData.propInfo).map(Number);
  // Thirteen local props and the owned 120265: seven wallpapers, head frame 10, table backgrounds
  // 1000 and 1001, card back 20, bubble 21 and role 30.
  expect(seen).toHaveLength(14);
  // The order counts as well: the dress comes first, then the red points, and the sums of money
  // and charm last. Card back 20 is put on without an event of its own.
  expect(heard).toEqual([
    ['HeadFramePropId', 10],
    ['LobbyBgPropId', 4],
    ['GameBgPropId', 1000],
    ['TipsPropId', 21],
    ['RolePropId', 30],
    ['LOCAL_BAG_RED_POINT', seen],
    ['NormalPropInfo', UserData.propInfo],
    ['DressPropInfo', UserData.dressPropInfo],
    ['UserYbInfo', 388],
    ['UserCharmInfo', 26],
  ]);
  // Defaults are not recorded as a choice, neither in the stored dress nor as a wallpaper path.
  expect([stored('DRESS_INFO_'), wallpaper()]).toEqual([{}, undefined]);
});

it('remembers a free wallpaper that takes the place of a bought one', () => {
  propsCome({ dress_info: [{ dress_type: 32, dress_propid: 120196 }] });
  expect([getLobbyBgId(), wallpaper()]).toEqual([
    120196,
    expect.stringMatching(/SmallLobbyBg\/img_prop_11007$/),
  ]);
  heard = [];
  // Wallpaper 0 is free, so the one message expected is about the bought 120196, with count 0 to
  // take it off. An id of 0 must not be mistaken for none.
  controller.reqDress(0, 0);
  expect(sent).toMatchObject([
    { askid: 0, gameid: 42108, channelid: GameConfig.channelid, propid: 120196, count: 0, param: '' },
  ]);
  expect(heard.map(([event]) => event)).toEqual(['LobbyBgPropId', 'DressPropInfo', 'NormalPropInfo']);
  expect([getLobbyBgId(), wallpaper()]).toEqual([0, 'res/texture/public/SmallLobbyBg/bg_spring_time_1']);

  controller.reqDress(1, 1);
  // Going from one free wallpaper to another sends nothing, so the count stays at one.
  expect(sent).toHaveLength(1);
  endVisit();
  propsCome();
  // The choice outlasts the end of the visit and a reply that reports no dress.
  expect(UserData.dressPropInfo[32]).toEqual({ props_id: 1 });
});

it('keeps a free wallpaper that is chosen while the props are fetched', () => {
  const bought = { dress_info: [{ dress_type: 32, dress_propid: 120196 }] };
  propsCome(bought);
  controller.reqNewProp();
  controller.reqDress(1, 1);
  // This reply still reports the bought wallpaper, as the server had not yet confirmed its
  // removal. It must not undo the newer choice.
  propsCome(bought);
  expect(UserData.dressPropInfo[32]).toEqual({ props_id: 1 });
  useEnds(0, 0);
  propsCome();
  expect([UserData.dressPropInfo[32], stored('DRESS_INFO_')]).toEqual([{ props_id: 1 }, { 32: 1 }]);
  // With the removal answered, a report of the bought wallpaper counts again and wins over the
  // stored free one.
  propsCome(bought);
  expect(UserData.dressPropInfo[32]).toEqual({ props_id: 120196 });
});

it('puts a bought wallpaper on again whose removal was never answered', () => {
  const bought = { dress_info: [{ dress_type: 32, dress_propid: 120196 }] };
  propsCome(bought);
  controller.reqDress(1, 1);
  // Choosing the bought wallpaper again ends the wait for its removal; otherwise the next reply
  // would be ignored like the one in the test above.
  controller.reqDress(120196, 120196);
  propsCome(bought);
  expect(UserData.dressPropInfo[32]).toEqual({ props_id: 120196 });
});

it('takes off what the server no longer reports', () => {
  propsCome({ dress_info: [{ dress_type: 31, dress_propid: 120182 }] });
  controller.reqDress(120182, 120182, 0);
  expect(sent).toMatchObject([{ askid: 120182, propid: 120182, count: 0 }]);
  useEnds(0, 120182);
  // A successful use makes the controller fetch the props anew, and only the reply to that changes
  // what is worn.
  expect(sent[1]).toBeInstanceOf(ToolProtocol.ReqNewPlayerPropsData);
  expect(heard.at(-1)).toEqual(['UserUseProp', expect.objectContaining({ askid: 120182 })]);
  propsCome();
  expect(worn()[0]).toBe(10);
  // The stored choice still names 120182, but storage alone does not put on a prop that is not
  // local, so the default frame 10 is worn.
  expect(stored('DRESS_INFO_')).toEqual({ 31: 120182 });
});

it('puts a chosen table background where the tables look for it', () => {
  controller.reqDress(1001, 1001);
  expect(GlobalData.gameBgPropId).toBe(1001);
});

// The first request is refused on the device with flag 1, and taking off the default frame is
// passed over without an event. A flag other than 0 from the server is passed on, and no new fetch
// follows it.
it('tells of refusals, and ignores what cannot be taken off', () => {
  controller.reqDress(0, 120177);
  controller.reqDress(10, 10, 0);
  useEnds(7, 120350);
  expect(heard).toEqual([
    ['UserPropInfoMsg', { flag: 1 }],
    ['UserPropInfoMsg', expect.objectContaining({ flag: 7 })],
  ]);
  expect(sent).toEqual([]);
});

it('marks props as new until the player touches them', () => {
  propsCome({ prop_info: owned });
  const [first] = controller.getAllLocalProp();
  // Stands for an earlier visit that had seen one prop. The id 999 is not owned and has to drop
  // out, while 120265, owned but not listed, counts as new until it is touched.
  localStore.setItem('USERDATA_PROP_INFO_ming', JSON.stringify([first, 999]));
  propsCome({ prop_info: owned });
  expect(controller.getAllLocalProp()).toEqual([first]);
  controller.reqTouchNewProp(120265);
  expect(heard.at(-1)).toEqual(['LOCAL_BAG_RED_POINT', [first, 120265]]);
  expect(stored('PROP_INFO_')).toEqual([first, 120265]);
  expect(controller.getAllTouchLocalProp()).toContain(120265);
});

it('calls the latest request back, with every reply', () => {
  const [early, late] = [vi.fn(), vi.fn()];
  controller.reqNewProp(early);
  controller.reqNewProp(late);
  propsCome();
  propsCome();
  // A request without a callback clears the one before, so the third reply calls nobody and `late`
  // stays at two calls.
  controller.reqNewProp();
  propsCome();
  expect([early, late].map(({ mock }) => mock.calls.length)).toEqual([0, 2]);
});

it('starts anew where the storage is damaged', () => {
  // The text breaks off in the middle of an object, so parsing it throws. The controller is
  // expected to go on as with empty storage.
  for (const name of ['DRESS_INFO_', 'PROP_INFO_']) localStore.setItem(`USERDATA_${name}ming`, '{"32":');
  propsCome({ prop_info: owned });
  expect(worn()).toEqual([10, 4, 1000, 20, 21, 30]);
  expect(controller.getAllLocalProp()).toContain(120265);
});

it('has a first wallpaper for every edition', () => {
  const before = GameConfig.baotileixing;
  const { DVSK, TPMJ } = BaoTiLeiXingID;
  // `PropConfig` is set up again after each change, because the first wallpaper depends on the
  // edition: 4 for TPMJ and 3 for DVSK.
  const first = [TPMJ, DVSK].map(edition => {
    GameConfig.baotileixing = edition;
    PropConfig.init();
    propsCome();
    return UserData.dressPropInfo[32].props_id;
  });
  // Put back before the expectation, so that a failure there does not leave the other edition set.
  GameConfig.baotileixing = before;
  expect(first).toEqual([4, 3]);
});
