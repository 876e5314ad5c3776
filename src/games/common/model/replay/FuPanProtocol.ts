import { INFLATED_LIMIT, inflate } from '#net/inflate';
import { type Bytes, ProtocolBistream, toUint8Array } from '#net/streams/ProtocolBistream';
import {
  ADFPID,
  FP_FILEINFO_V1,
  FP_FILEINFO_V1_ENUM,
  FP_ID_CODE,
  FP_MAX_SEAT_PER_DESK,
  type FP_STEP,
  FP_STEP_HEAD,
} from './FupanData';

/** A recorded hand. */
export interface FuPan {
  idCode: FP_ID_CODE;
  fileInfo: FP_FILEINFO_V1;
  step: FP_STEP[];
}

/**
 * Reads a replay file. Gives null for what is none, or states a size that no replay has; throws when the header is cut
 * short or the steps do not unpack.
 */
export function msgFuPan(bytes: Bytes): FuPan | null {
  const file = toUint8Array(bytes);
  if (new ProtocolBistream(file).readUShort() !== ADFPID) return null;
  const reader = new ProtocolBistream(file);
  const idCode = new FP_ID_CODE(null, reader);
  const fileInfo = new FP_FILEINFO_V1(null, reader);
  if (fileInfo.byInitSeat > FP_MAX_SEAT_PER_DESK || fileInfo.dwDataSizePostZp > INFLATED_LIMIT) return null;

  const stored = completed(file, fileInfo.dwDataOffset, fileInfo.dwDataSizePostZp);
  const body = fileInfo.byDataZp === FP_FILEINFO_V1_ENUM.ZLIB ? inflate(stored) : stored;
  const step = stepsIn(body);
  if (!step) return null;
  fileInfo.dwDataSizePreZp = body.length;
  fileInfo.dwStepSize = step.length;
  return { idCode, fileInfo, step };
}

function stepsIn(body: Uint8Array): FP_STEP[] | null {
  const steps: FP_STEP[] = [];
  for (let at = 0; at + FP_STEP_HEAD.LENGTH <= body.length; ) {
    const { id, uUid, timetp, dataLen } = new FP_STEP_HEAD(null, new ProtocolBistream(body.subarray(at)));
    if (dataLen > INFLATED_LIMIT) return null;
    at += FP_STEP_HEAD.LENGTH;
    steps.push({ id, uUid, timetp, pData: completed(body, at, dataLen) });
    at += dataLen;
  }
  return steps;
}

/** Exactly `length` bytes; those beyond the end are 0. */
function completed(bytes: Uint8Array, start: number, length: number): Uint8Array {
  const taken = new Uint8Array(length);
  taken.set(bytes.subarray(start, start + length));
  return taken;
}
