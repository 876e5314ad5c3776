import { onePerName } from '#framework/util/onePerName';
import { GameProtocol } from '#net/game/GameProtocol';
import { RoomJoin } from './roomJoin';

/** Joins a simple room, whose server seats the player by itself. */
export class Join4RoomComp extends RoomJoin {
  static readonly new = onePerName(Join4RoomComp);

  protected override _isInTable = true;
  protected readonly cannotStart = '无法进入桌子，请稍后再试！';

  protected override handlers() {
    return { ...super.handlers(), [GameProtocol.XYID.kPlayerLeaveEx_ToClient]: this.onPlayerLeaveEx };
  }

  protected noteSeat({ table_order, sit_order }: GameProtocol.RespPlayerInfo): boolean {
    Object.assign(this._joinRoomInfo, { table_order, sit_order });
    return table_order >= 0 && sit_order >= 0;
  }
}
