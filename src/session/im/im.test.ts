import { beforeEach, expect, it, vi } from 'vitest';
import { Srs } from '#framework/config/servers';
import { MEvents } from '#framework/events/moduleEvent';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { Processid } from '#net/messages/Processid';
import { protocolManager } from '#net/messages/ProtocolManager';
import { ImProtocol } from '#net/services/ImProtocol';
import { until, useGateway } from '../login/gateway.fixture';
import { UserData } from '../userData';
import { ImManager } from './imModuleIndex';

const { PublistIM, ReqGetIMMsgList, ReqJoin, ReqSubscribe, RespGetIMMsgList, RespJoin, RespSubScribe } =
  ImProtocol;
const { kConflict, kSuccess } = RespJoin.Flag;

const test = useGateway();
const im = ImManager.getInstance('im');
let asked: string[];
let joins: ConstructorParameters<typeof RespJoin>[0][];
let notices: unknown[][];

beforeEach(() => {
  asked = [];
  joins = [{ flag: kSuccess, appid: 8801 }];
  notices = [];
  Srs.imSrs = test.gateway.url;
  test.gateway.onMessage = message => {
    const { link } = test.gateway;
    asked.push(message.constructor.name);
    if (message instanceof ReqJoin) link.send(new RespJoin(joins.length > 1 ? joins.shift() : joins[0]));
    if (message instanceof ReqSubscribe) link.send(new RespSubScribe({ askid: message.askid }));
    if (message instanceof ReqGetIMMsgList) link.send(new RespGetIMMsgList());
  };
  im.init();
  ImManager.getInstance().onHandleMsgNew((...notice) => notices.push(notice));
});

/** As the login scene and the lobby do it. */
async function start() {
  im.closeIm();
  im.connectIm();
  expect(im.getIsConnect()).toBe(false);
  await until(() => notices.length);
  expect(notices.splice(0)).toEqual([['respGetIMMsgList', '']]);
  expect(im.getIsConnect()).toBe(true);
}

it('joins again after a conflict, and is ready with the message list', async () => {
  joins.unshift({ flag: kConflict, in_appid: 5 });
  const setAppid = vi.spyOn(protocolManager, 'setProcess2Appid');
  await start();
  expect(asked).toEqual(['ReqJoin', 'ReqJoin', 'ReqSubscribe', 'ReqGetIMMsgList']);
  expect(setAppid.mock.calls).toEqual([
    [Processid.im, 5],
    [Processid.im, 8801],
  ]);
  expect(test.gateway.logins[0]).toMatchObject({ usertype: 7 });
});

it('passes on each pushed text once, however often the link has been started', async () => {
  for (let starts = 0; starts < 3; starts++) await start();
  test.gateway.link.send(new PublistIM({ msg: 'type=13;data={"activeid":1}' }));
  test.gateway.link.send(new PublistIM({ msg: 'skdajiangsai=1' }));
  await until(() => notices.length > 1);
  expect(notices).toEqual([
    ['IM_Task_Red_Poing', { activeid: 1 }],
    ['skdajiangsai', { skdajiangsai: '1' }],
  ]);
});

it("leaves the record that the lobby's login has made, however often the link has been started", async () => {
  Object.assign(UserData, { updateAccout: 'oldhand', updatePwd: 'issued1' });
  for (let starts = 0; starts < 2; starts++) await start();
  expect(UserData).toMatchObject({ updateAccout: 'oldhand', updatePwd: 'issued1' });
});

it('is not ready once the link has failed, and leaves it at that', async () => {
  const failed = vi.fn();
  MEvents.Module('imModule').onNew('SOCKET_ERROR', failed);
  await start();
  test.gateway.link.send(new SrsProtocol.ReportSRSErr({ flag: 3 }));
  await until(() => !im.getIsConnect());
  expect(failed).toHaveBeenCalledExactlyOnceWith({});

  await start();
  test.gateway.link.drop();
  await until(() => !im.getIsConnect());
  expect(test.gateway.links).toHaveLength(2);
});

it('stays out when the service refuses it', async () => {
  joins = [{ flag: 9 }];
  im.closeIm();
  im.connectIm();
  await until(() => test.log.some(line => line.includes('connect im error')));
  expect([im.getIsConnect(), asked]).toEqual([false, ['ReqJoin']]);
});

it('gives each owner one listener, and all others their own', () => {
  const heard: string[] = [];
  const hear = (name: string) => () => void heard.push(name);
  im.init();
  for (const name of ['old', 'new']) im.onHandleMsgNew(hear(name), null, 'hall');
  for (const name of ['one', 'two']) im.onHandleMsgNew(hear(name));
  im.HandleMsg('respGetIMMsgList', '');
  expect(heard).toEqual(['new', 'one', 'two']);
});
