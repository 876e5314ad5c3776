import { EventEmitter } from 'node:events';
import { afterEach, beforeEach, vi } from 'vitest';
import type { WebSocket } from 'ws';
import { type Entry, localStore, Prefab, runScene, SceneAsset } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { enterScene, pass, screenFiles, testBundle, useHeadlessEngine } from '#engine/testing';
import { GlobalData } from '#framework/config/globalData';
import { sound } from '#framework/sound/sound';
import { pfbm } from '#framework/ui/pfbm';
import { openLobby } from '#lobby/base/boxes/screens.fixture';
import '#lobby/base/data/hallData';
import '#lobby/base/identity/lobbyHeadController';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { lobbyPropController } from '#lobby/base/props/lobbyPropController';
import '#lobby/base/requests/lobbyAwardController';
import '#lobby/features/inventory/roles/roleData';
import { roomController } from '#lobby/features/rooms/controllers/roomController';
import { connect } from '#net/connection/Connect';
import { type LinkSocket, webSockets } from '#net/connection/linkSocket';
import type { Message } from '#net/messages/Message';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { PracticeLink } from '../../../practice/link/PracticeLink';
import { type StandIns, standInLayers, type Told } from './standIns.fixture';

export interface TestedGame extends StandIns {
  id: string;
  scene: Prefab;
  /** The screens that are real, the presenter's among them. */
  screens: Record<string, Prefab>;
  /** The game's own bundle, for a test that wants all views real. */
  bundle?: Entry[];
}

/**
 * A game's real scene, presenter, controllers and codec, with stand-ins for the views, on a link within this process.
 * The model is one for the process, so there is one such client at a time.
 */
export class TableClient {
  /** What the views were told, oldest first. */
  readonly told: Told[] = [];
  /** What has reached the server's end, unless a server has taken `link.onMessage` over. */
  readonly sent: Message[] = [];
  /** The server's end of the link. */
  readonly link: PracticeLink;
  /** Called after each packet that the client has handled. */
  afterPacket = (): void => {};

  private readonly underWay: (() => void)[] = [];

  constructor(private readonly game: TestedGame) {
    const later = (act: () => void) => void this.underWay.push(act);
    const server = Object.assign(new EventEmitter(), {
      send: (data: Uint8Array) =>
        later(() => {
          client.onmessage?.({ data });
          this.afterPacket();
        }),
    });
    const client: LinkSocket = {
      onopen: null,
      onclose: null,
      onerror: null,
      onmessage: null,
      send: packet => later(() => server.emit('message', packet)),
      close: () => client.onclose?.({}),
    };
    this.link = new PracticeLink(server as unknown as WebSocket);
    this.link.codec.gameId = Number(game.id);
    this.link.onMessage = message => this.sent.push(message);
    vi.spyOn(webSockets, 'open').mockReturnValue(client);
    connect.connect('ws://table');
    connect.socket!.isLoggedIn = true;
    later(() => client.onopen?.({}));
  }

  /** Loads the scene, or loads it anew as after a lost link, and waits until it has asked for the table. */
  async enter({ numid, areaid }: { numid: number; areaid: number }): Promise<void> {
    const { game } = this;
    Object.assign(UserData, { numid, numId: numid, areaid });
    this.settle();
    const screens = { ...standInLayers(game.id, game, this.told), ...game.screens };
    testBundle(game.id, game.bundle ?? screenFiles(screens));
    runScene(new SceneAsset(`${game.id}/scene`, game.id, game.id, game.scene));
    pfbm.findPrefabName();
    await this.pass(500);
  }

  /** The server sends these, and the client handles them without a pause between them. */
  async receive(...messages: Message[]): Promise<void> {
    for (const message of messages) this.link.send(message);
    await this.pass(0);
  }

  /** Delivers the packets that are under way in both directions, and those that they cause. */
  settle(): void {
    while (this.underWay.length) this.underWay.shift()?.();
  }

  /** Lets the client's time pass. */
  async pass(ms: number): Promise<void> {
    this.settle();
    await pass(ms);
    this.settle();
  }

  /** What one view was told: the event, then its arguments. */
  toldTo(view: string): unknown[][] {
    return this.told.filter(([name]) => name === view).map(([, ...call]) => call);
  }

  sentOf<M extends Message>(type: new () => M): M[] {
    return this.sent.filter(message => message instanceof type) as M[];
  }

  forget(): void {
    this.told.length = this.sent.length = 0;
  }
}

/** Gives each test a client that has joined a room of the game and is about to `enter` its table. */
export function useTableClient(game: TestedGame): { client: TableClient } {
  const test = {} as { client: TableClient };
  useHeadlessEngine();
  beforeEach(() => {
    muteConsole();
    for (const play of ['playMusic', 'playEffect'] as const)
      vi.spyOn(sound, play).mockImplementation(() => {});
    localStore.clear();
    GlobalData.clearFupanData();
    openLobby();
    testBundle('lobby', [
      { path: 'scene/hall', kind: 'scene', content: new Prefab('node', { name: 'Canvas' }, []) },
    ]);
    RoomData.setCurGameId(Number(game.id));
    RoomData.setJoinRoomData();
    RoomData.setBoxRoomIndex();
    for (const controller of [roomController, lobbyPropController, playerGameDataController])
      controller.init();
    roomController.setDelayExit(0);
    test.client = new TableClient(game);
  });
  afterEach(() => {
    enterScene('test');
    connect.close();
    vi.restoreAllMocks();
  });
  return test;
}
