import { EventEmitter } from 'node:events';
import { afterEach, beforeEach, vi } from 'vitest';
import type { WebSocket } from 'ws';
import { type Entry, localStore, type Prefab, runScene, SceneAsset } from '#engine';
import { pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { GlobalData } from '#framework/config/globalData';
import { sound } from '#framework/sound/sound';
import { pfbm } from '#framework/ui/pfbm';
import { openLobby } from '#lobby/base/boxes/screens.fixture';
import '#lobby/base/data/hallData';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { lobbyPropController } from '#lobby/base/props/index';
import '#lobby/base/requests/lobbyAwardController';
import { roomController } from '#lobby/features/rooms/controllers/roomController';
import { connect } from '#net/connection/Connect';
import { type LinkSocket, webSockets } from '#net/connection/linkSocket';
import type { Message } from '#net/messages/Message';
import { protocolManager } from '#net/messages/ProtocolManager';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { PracticeLink } from '../../../practice/link/PracticeLink';
import { GAME_ID_STR, NORMAL } from './model/config/gameConfig';
import { standInLayers, type Told } from './standIns.fixture';
import gameCenter from './views/scene/GameCenterScreen';
import mahHu from './views/scene/MahHuScreen';
import tableScreen from './views/scene/TableScreen';

/**
 * The real scene, presenter, controllers and codec, with stand-ins for the views, on a link within this process.
 * The model is one for the process, so there is one such client at a time.
 */
export class MahjongClient {
  /** What the views were told, oldest first. */
  readonly told: Told[] = [];
  /** What has reached the server's end, unless a server has taken `link.onMessage` over. */
  readonly sent: Message[] = [];
  /** The server's end of the link. */
  readonly link: PracticeLink;
  /** Called after each packet that the client has handled. */
  afterPacket = (): void => {};

  /** The game's own bundle, for a test that wants the real views in place of the stand-ins. */
  realViews?: Entry[];

  private readonly underWay: (() => void)[] = [];

  constructor() {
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
    this.link.codec.gameId = NORMAL.GAMEID;
    this.link.onMessage = message => this.sent.push(message);
    vi.spyOn(webSockets, 'open').mockReturnValue(client);
    connect.connect('ws://table');
    later(() => client.onopen?.({}));
  }

  /** Loads the scene, or loads it anew, and waits until it has asked for the table. */
  async enter(player: { numid: number; areaid: number }): Promise<void> {
    Object.assign(UserData, { numid: player.numid, numId: player.numid, areaid: player.areaid });
    await this.settle();
    testBundle(GAME_ID_STR, this.realViews ?? this.standIns());
    runScene(new SceneAsset(`${GAME_ID_STR}/scene`, GAME_ID_STR, GAME_ID_STR, tableScreen as Prefab));
    pfbm.findPrefabName();
    await this.pass(500);
  }

  /** The server sends these, and the client handles them. */
  async receive(...messages: Message[]): Promise<void> {
    for (const message of messages) this.link.send(message);
    await this.settle();
  }

  /** Delivers the packets that are under way in both directions, and those that they cause. */
  async settle(): Promise<void> {
    for (let deliver = this.underWay.shift(); deliver; deliver = this.underWay.shift()) {
      deliver();
      await Promise.resolve();
    }
  }

  /** Lets the client's time pass. */
  async pass(ms: number): Promise<void> {
    await this.settle();
    await pass(ms);
    await this.settle();
  }

  /** What one view was told: the event, then its arguments. */
  toldTo(view: string): unknown[][] {
    return this.told.filter(([name]) => name === view).map(([, ...call]) => call);
  }

  forget(): void {
    this.told.length = this.sent.length = 0;
  }

  private standIns(): Entry[] {
    const screens = { ...standInLayers(this.told), gameCenter, mahHu };
    return Object.entries(screens).map(([name, content]) => ({
      path: `res/ui/${name}`,
      kind: 'prefab',
      content,
    }));
  }
}

/** Gives each test a client that has joined a mahjong room and is about to `enter` its table. */
export function useMahjongClient(): { client: MahjongClient } {
  const test = {} as { client: MahjongClient };
  useHeadlessEngine();
  beforeEach(() => {
    for (const output of ['log', 'warn', 'error'] as const)
      vi.spyOn(console, output).mockImplementation(() => {});
    for (const play of ['playMusic', 'playEffect'] as const)
      vi.spyOn(sound, play).mockImplementation(() => {});
    localStore.clear();
    GlobalData.clearFupanData();
    openLobby();
    RoomData.setCurGameId(NORMAL.GAMEID);
    RoomData.setJoinRoomData();
    protocolManager.setCurGameId(NORMAL.GAMEID);
    for (const controller of [roomController, lobbyPropController, playerGameDataController])
      controller.init();
    test.client = new MahjongClient();
  });
  afterEach(() => {
    connect.close();
    vi.restoreAllMocks();
  });
  return test;
}
