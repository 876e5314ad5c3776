import { Srs } from '#framework/config/servers';
import type { MsgHandler } from '#framework/events/controllerChannel';
import type { OwnerKey } from '#framework/events/events';
import { onePerName } from '#framework/util/onePerName';
import { type Connect, connect } from '#net/connection/Connect';
import { withoutQuery } from '#net/log';
import { GameLoginChannel, type GameLoginMessages } from './gameLoginChannel';
import { GameLoginComp } from './gameLoginComp';
import { gameLoginModuleConfig } from './gameLoginModule';

type Handler = MsgHandler<GameLoginMessages>;

/** Where a game, by its id, gets its connection: its own, once such a link has been opened, else the lobby's. */
export class GameLoginManager extends GameLoginChannel {
  static readonly getInstance = onePerName(GameLoginManager);

  readonly ModuleName = gameLoginModuleConfig.ModuleName;
  private gameLoginComp?: GameLoginComp;

  constructor(readonly name: string) {
    super();
  }

  init(): void {
    this.clear();
  }

  /** Opens the game's own link; false when the address can't be one. */
  connectGameLogin(gameSrs = ''): boolean {
    if (!gameSrs || gameSrs === Srs.value) {
      console.log(`connectGameLogin gameSrs = ${withoutQuery(gameSrs)},srs错误或和大厅srs重复！`);
      return false;
    }
    this.gameLoginComp = GameLoginComp.new(this.name);
    this.gameLoginComp.open(gameSrs);
    return true;
  }

  getConnect(): Connect {
    return this.gameLoginComp?.IsInit ? this.gameLoginComp.Connect : connect;
  }

  /** The channel is that of all games, so their listeners go too. */
  close(): void {
    const comp = this.gameLoginComp;
    if (!comp?.IsInit) return;
    console.log(`关闭游戏socket连接 gameid = ${this.name}`);
    comp.leave();
    comp.clear();
    comp.Connect.close();
    this.clear();
  }

  /** Takes the first place among the listeners, whoever had it. */
  onHandleMsgLast(callback: Handler, context?: unknown, key?: OwnerKey): void {
    this.evs.bindLast(this.msgKey, callback, context, key);
  }

  onHandleMsgOnce(callback: Handler, context?: unknown, key?: OwnerKey): void {
    this.evs.once(this.msgKey, callback, context, key);
  }
}
