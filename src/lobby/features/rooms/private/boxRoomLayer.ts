import { component, fields, Label, Node, type Touch } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { openShop } from '#lobby/base/screens/openScreen';
import { RoomData } from '#session/rooms/index';
import { enterPrivateRoom, findPrivateRoom } from './enterPrivateRoom';
import { NUMBER_LENGTH, readRoomNumber } from './roomNumber';

/** Joins a friend's table by its number, and leads to a table of one's own. */
@activeUIEmit
@component('BoxRoomLayer')
export class BoxRoomLayer extends fields(baseUI, {
  digits: Label,
  hint: Node,
  coinBg: Node,
  diamondBg: Node,
}) {
  override isFullScreen = true;
  private typed = '';

  override hears() {
    return {
      respStartGame: (start: { table_id: number }): void => RoomData.setTableID(start.table_id),
    };
  }

  /** `key` is a digit, "Delete" or "Confirm". */
  onBtnKeyBoard(_touch: Touch | null, key: string): void {
    playClick();
    if (key === 'Confirm') this.onBtnConfirm();
    else if (key === 'Delete') this.show(this.typed.slice(0, -1));
    else this.show((this.typed + key).slice(0, NUMBER_LENGTH));
  }

  onBtnConfirm(): void {
    this.joinBoxRoom(this.typed);
    this.show('');
  }

  joinBoxRoom(digits: string): void {
    if (digits.length !== NUMBER_LENGTH) return showMessage('房间号长度不合法!');
    const number = readRoomNumber(digits);
    const room = findPrivateRoom(number?.kind ?? -1);
    if (!number || !room) return;
    const { kind, password, table } = number;
    Object.assign(room, { friendsType: 'jion', tableID: table, rpwd: password, friendRoomindex: kind });
    enterPrivateRoom(this, room, {
      friendsType: 'jion',
      roomindex: kind,
      rule: '',
      tableid: table,
      tablepwd: password,
    });
  }

  onBtnCreateBoxRoom(): void {
    pfbm.async().ui('createBoxRoom').show();
  }

  onBtnRecord(): void {
    playClick();
    pfbm.async().ui('recordLayerBR').show().playAnimation();
  }

  onBtnGold(): void {
    this.openShop('gold');
  }

  onBtnDiamonds(): void {
    this.openShop('zuanshi');
  }

  private openShop(page: string): void {
    playClick();
    openShop(page);
  }

  private show(typed: string): void {
    this.typed = typed;
    this.digits.text = typed;
    this.hint.active = !typed;
  }
}

/** In the editions with a skin the lobby stays behind it. */
@activeUIEmit
@component('BoxRoomLayer_commonSkin')
export class BoxRoomLayer_commonSkin extends BoxRoomLayer {
  override isFullScreen = false;
  override isAutoTop = false;

  override onLoad(): void {
    super.onLoad();
    for (const purse of [this.coinBg, this.diamondBg]) Util.adpaterWechatNodePos(purse);
  }

  override hears() {
    return {
      ...super.hears(),
      // The number can come from anywhere, such as a friend's invitation.
      joinbox: (number: number | string): void => this.joinBoxRoom(String(number)),
    };
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    boxRoomLayer: BoxRoomLayer;
    boxRoomLayer_commonSkin: BoxRoomLayer_commonSkin;
  }
}
