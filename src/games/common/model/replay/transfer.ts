import { FW_XYID, FWProtocol } from '../frame/FWProtocol';

const { msgFpHead, msgFpBody0, msgFpBody1, msgFpBody2, msgFpBody3, REPLAY_PART } = FWProtocol;

export type ReplayPart = FWProtocol.msgFpHead | FWProtocol.msgFpBody0;

export const REPLAY_PARTS: { new (): ReplayPart; cmdid: number }[] = [
  msgFpHead,
  msgFpBody0,
  msgFpBody1,
  msgFpBody2,
  msgFpBody3,
];

/** The messages that carry a file. Even a short one has a first and a last part. */
export function replayParts(file: Uint8Array): ReplayPart[] {
  const count = Math.max(2, Math.ceil(file.length / REPLAY_PART));
  const parts = Array.from({ length: count }, (_, i) => {
    const Part = i === 0 ? msgFpBody0 : i < count - 1 ? msgFpBody1 : msgFpBody3;
    return new Part({ stream: file.subarray(i * REPLAY_PART, (i + 1) * REPLAY_PART) });
  });
  return [new msgFpHead({ len: file.length }), ...parts];
}

/** Joins the parts of a replay file as they arrive. */
export class FuPanData {
  /** What the head has announced; 0 outside a transfer. */
  private fupanLen = 0;
  private fupanData: number[] = [];

  /** What a first part does to those before it: the card table begins anew, the mahjong table goes on. */
  constructor(private readonly firstPart: 'replaces' | 'appends') {}

  reset(): void {
    this.fupanLen = 0;
    this.fupanData = [];
  }

  /** Gives the file with its last part: once for each head, and only when it is complete. */
  take(part: ReplayPart): number[] | undefined {
    if ('len' in part) {
      this.reset();
      this.fupanLen = part.len;
      return undefined;
    }
    if (this.fupanLen <= 0) return undefined;
    if (part.cmdid === FW_XYID.FWXY_FUPAN_BODY0 && this.firstPart === 'replaces') this.fupanData = [];
    this.fupanData.push(...part.stream);
    if (part.cmdid !== FW_XYID.FWXY_FUPAN_BODY3) return undefined;
    const { fupanData, fupanLen } = this;
    this.reset();
    return fupanData.length >= fupanLen ? fupanData.slice(0, fupanLen) : undefined;
  }
}
