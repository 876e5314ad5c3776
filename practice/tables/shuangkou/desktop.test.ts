import { EventEmitter } from 'node:events';
import { afterEach, expect, it, vi } from 'vitest';
import type { WebSocket } from 'ws';
import { tapOn } from '#engine/testing';
import { shellPage } from '#framework/bridges/shell';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { allScreens, useCardClient } from '#games/shuangkou/client.fixture';
import { TableData } from '#games/shuangkou/model/table/TableData';
import { nodeAt } from '#games/shuangkou/views/scene/onScreen.fixture';
import { tap, ui } from '#lobby/base/boxes/screens.fixture';
import { connect } from '#net/connection/Connect';
import { type LinkSocket, webSockets } from '#net/connection/linkSocket';
import type { Player } from '../../gateway/Player';
import type { Table } from '../../gateway/rooms/Table';
import { openSession } from '../../gateway/sessions';
import { DesktopShell } from '../../hosts/desktopShell';
import { RelayLink } from '../../link/RelayLink';
import { TestServers } from '../common/servers.fixture';
import type { CardTable } from './CardTable';
import { SEATS } from './rules/seats';
import { Server } from './table.fixture';

const test = useCardClient(await allScreens());

let servers: TestServers;
let player: Player;

const platform = pcFrame.PLATFORM;
afterEach(() => {
  pcFrame.PLATFORM = platform;
  delete shellPage.app;
  vi.unstubAllGlobals();
});

/** The shell's end of a link to the relay. */
function linkToRelay(): LinkSocket {
  const relay = Object.assign(new EventEmitter(), {
    send: (data: Uint8Array) => servers.post(() => shell.onmessage?.({ data })),
  });
  const shell: LinkSocket = {
    onopen: null,
    onclose: null,
    onerror: null,
    onmessage: null,
    send: frame => servers.post(() => relay.emit('message', frame)),
    close() {},
  };
  servers.welcome(new RelayLink(relay as unknown as WebSocket, openSession(player, 'shell')));
  servers.post(() => shell.onopen?.({}));
  return shell;
}

async function pass(seconds: number): Promise<void> {
  for (let tenths = 0; tenths < seconds * 10; tenths++) {
    servers.pass(0.1);
    await test.client.pass(100);
  }
}

const table = () => servers.world.rooms.tableOf(player);

function expectHandAtNewTable(old?: Table): void {
  const { seats, play } = table()!;
  expect(table()).not.toBe(old);
  expect(SEATS.map(seat => TableData.getPlayerBySeat(seat)?.numid)).toEqual(
    seats.map(sitter => sitter?.numid),
  );
  expect([!!(play as CardTable).current, TableData.getIsGameStart()]).toEqual([true, true]);
}

async function openWindow(): Promise<void> {
  servers = new TestServers();
  player = Object.assign(servers.world.players.known('device pc'), { gold: 5000 });
  test.client.settle();
  connect.close();
  pcFrame.PLATFORM = Platform.CEF;
  const { areaid, numid } = player;
  vi.stubGlobal('location', { search: `?userid=ann&areaid=${areaid}&numid=${numid}&rid=${Server.fenka}` });
  vi.mocked(webSockets.open).mockImplementation(linkToRelay);
  new DesktopShell('ws://relay');
  await test.client.enter(player);
  await pass(1);
}

// One test, as a desktop page links only once.
it('changes the table through the relay, which never answers: on request, and after a missed start', async () => {
  await openWindow();
  const first = table();
  expect(TableData.tableID).toBe(first?.number);
  tapOn(nodeAt('btnChangeTable'));
  await pass(5);
  expectHandAtNewTable(first);

  const second = table();
  servers.passUntil(() => !table());
  await pass(5);
  await tap(ui('messageBox1').find('btnOK')!);
  player.gold = 5000;
  tapOn(nodeAt('resultLayerNew', 'readyNode'));
  await pass(5);
  expectHandAtNewTable(second);
});
