import { afterEach, expect, it } from 'vitest';
import { GlobalData } from '#framework/config/globalData';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { Connect } from '#net/connection/Connect';
import { Processid } from '#net/messages/Processid';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { useGateway } from '../gateway/client.fixture';
import { DesktopShell } from '../hosts/desktopShell';

const { RespPlayerConnect } = HallRelayProtocol;
const { FLAG } = RespPlayerConnect.ENUM;

const test = useGateway();

const platform = pcFrame.PLATFORM;
afterEach(() => {
  pcFrame.PLATFORM = platform;
});

it.each([
  ['the seat that the shell was given', {}, FLAG.SUCCEED],
  ["a player's number without his session", { ssid: '00' }, FLAG.ERRUSER],
  ['a room that is not there', { rid: '1' }, FLAG.ERRROOMID],
])('answers the login with %s', async (what, changes, flag) => {
  const { urls, world } = test.gateway;
  const body = new URLSearchParams({ device: 'pc', game: '42092' });
  const given = await (await fetch(`${urls.web}/desktop/enter`, { method: 'POST', body })).json();
  const seat = { ...given, ...changes };
  pcFrame.PLATFORM = Platform.CEF;
  GlobalData.setUrlData({ ...seat, userid: String(seat.userid) });
  new DesktopShell(`${urls.lobby}/relay?ssid=${seat.ssid}`);

  const link = Connect.new(what);
  const reply = new Promise(heard => link.on(Processid.srs, RespPlayerConnect.xyid, test, heard));
  link.connect('');
  expect(await reply).toMatchObject({ flag });
  expect(!!world.rooms.tableOf(world.players.numbered(seat.numid)!)).toBe(flag === FLAG.SUCCEED);
  link.close();
});
