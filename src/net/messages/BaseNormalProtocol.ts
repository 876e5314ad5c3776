import { HandWritten, type HandWrittenClass } from './HandWritten';
import { type FieldsOf, layout, type Part } from './layout';

/** The base of service messages with a hand-written body. */
class BaseNormalProtocol extends HandWritten {
  static processid?: number;
  static xyid = 0;

  declare processid: number;
  declare xyid: number;
  declare appid?: number;

  pack(): Uint8Array {
    return this.bodyBytes();
  }

  protected override takeIds(): void {
    const { processid, xyid } = this.constructor as typeof BaseNormalProtocol;
    this.processid = processid ?? 0;
    this.xyid = xyid;
  }
}

export interface NormalMessageClass<Fields> extends HandWrittenClass<BaseNormalProtocol, Fields> {
  processid?: number;
  xyid: number;
}

/** Declares messages of one process; without one they take their family's when it is registered. */
export function normalMessages(processid?: number) {
  return <const Parts extends readonly Part[]>(
    xyid: number,
    ...parts: Parts
  ): NormalMessageClass<FieldsOf<Parts>> =>
    class extends BaseNormalProtocol {
      static override processid = processid;
      static override xyid = xyid;
      static override readonly body = layout(...parts);
    } as never;
}
