import { onePerName } from '#framework/util/onePerName';
import type { Connect } from '#net/connection/Connect';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { LinkComp } from '../links/linkComp';
import { gameLoginChannel } from './gameLoginChannel';
import { gameLoginModuleConfig } from './gameLoginModule';

const { SUCCESS } = SrsProtocol.RespPlayerConnect.FLAG;

/** Reports how the login of a game's own link went. */
export class GameLoginComp extends LinkComp {
  static readonly new = onePerName(GameLoginComp);

  protected readonly owner = gameLoginModuleConfig.ModuleName;

  get IsInit(): boolean {
    return this._isInit;
  }

  get Connect(): Connect {
    return this.connect;
  }

  protected onLogin(): void {
    gameLoginChannel.HandleMsg('SRS_LOGIN', SUCCESS);
  }

  protected onRefused(flag: number): void {
    const failure = `游戏端口连接失败！错误码(${flag})`;
    console.log(failure);
    gameLoginChannel.HandleMsg('SRS_LOGIN', flag, failure);
  }
}
