import { PacketHeadLength, readFlowHead } from '../packet/packetHead';
import { BufferBlock } from '../streams/BufferBlock';

/** Cuts the relay's stream, which arrives in pieces of any length, into its frames. */
export class FrameQueue {
  private readonly rest = new BufferBlock();

  constructor(private readonly onFrame: (frame: Uint8Array) => void) {}

  push(piece: Uint8Array): void {
    this.rest.insert(piece);
    for (let frame = this.next(); frame; frame = this.next()) this.onFrame(frame);
    if (this.rest.getBound())
      console.log('============================ ### OnServerData ### ============================= 长度不足');
  }

  /** The first whole frame; it leaves the queue before anyone sees it, so that a failure there costs no later one. */
  private next(): Uint8Array | undefined {
    if (this.rest.getBound() < PacketHeadLength.base_flow) return undefined;
    const length = PacketHeadLength.base_flow + readFlowHead(this.rest.valid()).length;
    if (this.rest.getBound() < length) return undefined;
    const frame = this.rest.valid().slice(0, length);
    this.rest.shift(length);
    return frame;
  }
}
