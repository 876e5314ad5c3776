import { HandWritten, type HandWrittenClass } from './HandWritten';
import { type FieldsOf, layout, type Part } from './layout';
import type { MessageClass } from './Message';
import { CarrierId, Processid } from './Processid';
import { protocolManager } from './ProtocolManager';

/** The base of the table games' messages, which travel inside a carrier of the game process. */
export class BaseGameProtocol extends HandWritten {
  static cmdid = 0;

  declare cmdid: number;
  declare appid?: number;
  /** 0 until the message is packed, then the carrier's. */
  declare processid: number;
  declare xyid: number;

  /** The bytes of the carrier that takes this message to the server. */
  pack(): Uint8Array {
    return protocolManager.desktopShell
      ? this.packCEF()
      : this.packIn(protocolManager.getProtocol(Processid.game140, CarrierId.toServer));
  }

  /** The same for the desktop shell's relay, wherever the client runs. */
  packCEF(): Uint8Array {
    return this.packIn(protocolManager.getProtocolCef(Processid.srs, CarrierId.toServer));
  }

  packIn(Carrier: MessageClass | undefined): Uint8Array {
    if (!Carrier) throw new Error('no carrier for in-game messages is registered');
    const message = this.bodyBytes();
    const id = this.cmdid;
    const length = message.length;
    // Every spelling of the carriers' field names; each takes those that its definition has.
    const names = { cmd_id: id, cmdId: id, cmdid: id, msg_len: length, msgLen: length, msglen: length };
    const carrier = new Carrier({ ...names, message, askid: 0 });
    this.processid = carrier.processid;
    this.xyid = carrier.xyid;
    return carrier.pack();
  }

  protected override takeIds(): void {
    this.cmdid = (this.constructor as typeof BaseGameProtocol).cmdid;
    this.processid = 0;
    this.xyid = 0;
  }
}

export interface GameMessageDeclaration<Fields> extends HandWrittenClass<BaseGameProtocol, Fields> {
  cmdid: number;
}

/** Declares an in-game message. */
export function gameMessage<const Parts extends readonly Part[]>(
  cmdid: number,
  ...parts: Parts
): GameMessageDeclaration<FieldsOf<Parts>> {
  return class extends BaseGameProtocol {
    static override cmdid = cmdid;
    static override readonly body = layout(...parts);
  } as never;
}
