import { zlibSync } from 'fflate';
import type { BaseGameProtocol } from '#net/messages/BaseGameProtocol';
import type { Given } from '#net/messages/Message';
import { ProtocolBostream } from '#net/streams/ProtocolBostream';
import { FP_FILEINFO_V1, FP_FILEINFO_V1_ENUM, FP_ID_CODE, type FP_STEP, FP_STEP_HEAD } from './FupanData';

/** A message as it is now, recorded for every player. */
export const stepOf = (message: BaseGameProtocol, timetp = 0): FP_STEP => ({
  id: message.cmdid,
  uUid: 0,
  timetp,
  pData: message.bostream().getBuff(),
});

/** A replay file with packed steps. `info` brings names, times and seats; counts and sizes are filled in. */
export function writeReplay(
  wGameId: number,
  steps: readonly FP_STEP[],
  info: Given<typeof FP_FILEINFO_V1.body.fields> = {},
): Uint8Array {
  const body = bodyOf(steps);
  const packed = zlibSync(body);
  const headerWith = (dwDataOffset: number) => {
    const fileInfo = new FP_FILEINFO_V1({
      ...info,
      dwReserved: steps.length,
      byInitSeat: info.InitSeatInfo?.length ?? 0,
      dwStepSize: steps.length,
      dwDataOffset,
      dwDataSizePreZp: body.length,
      byDataZp: FP_FILEINFO_V1_ENUM.ZLIB,
      dwDataSizePostZp: packed.length,
    });
    return fileInfo.bostream(new FP_ID_CODE({ wVersion: 1, wGameId }).bostream()).getBuff();
  };
  // The header names its own length.
  return Uint8Array.from([...headerWith(headerWith(0).length), ...packed]);
}

function bodyOf(steps: readonly FP_STEP[]): Uint8Array {
  const body = new ProtocolBostream(
    steps.reduce((sum, { pData }) => sum + FP_STEP_HEAD.LENGTH + pData.length, 0),
  );
  for (const { pData, ...head } of steps) {
    new FP_STEP_HEAD({ ...head, dataLen: pData.length }).bostream(body);
    body.writeBlock(pData);
  }
  return body.getBuff();
}
