import {
  entries,
  type Field,
  gbkText,
  i8,
  i64,
  preset,
  record,
  structure,
  u8,
  u16,
  u32,
  when,
} from '#net/messages/declare';

/** The first two bytes of a replay file. */
export const ADFPID = 22267;
export const FP_MAX_SEAT_PER_DESK = 32;

/** How the steps are packed. */
export const FP_FILEINFO_V1_ENUM = { NONE: 0, ZLIB: 1 } as const;
/** Which fields the seat records have; bits. */
const FP_SEAT_INFO_ENUM1 = { PRE_JS: 1, POST_JS: 2, WINLOST: 4 } as const;

const { PRE_JS, POST_JS, WINLOST } = FP_SEAT_INFO_ENUM1;

export class FP_ID_CODE extends structure({
  wAdId: preset(u16, ADFPID),
  wVersion: u16,
  wGameId: u16,
  wGameVersion: u16,
}) {}

/** Points and gold stand in it as they were before the hand was settled, and after. */
const seatInfo = (mask: number) =>
  record(
    { st: u8, strUserName: gbkText },
    when(() => !!(mask & PRE_JS), { prejf: i64, presr: i64 }),
    when(() => !!(mask & POST_JS), { postjf: i64, postsr: i64 }),
    when(() => !!(mask & WINLOST), { winlostpaceesc: i8 }),
  );

type FP_SEAT_INFO = ReturnType<ReturnType<typeof seatInfo>['read']>;

const seatsUnder = (mask: number) => entries(seatInfo(mask), 'byInitSeat');

const seats: Field<FP_SEAT_INFO[]> = {
  first: () => [],
  read: (from, info) => seatsUnder(info.bySeatMask).read(from, info),
  write: (to, value, info) => seatsUnder(info.bySeatMask).write(to, value, info),
};

export class FP_FILEINFO_V1 extends structure(
  { dwSize: u32, dwFpId: u32, strGameName: gbkText, strServerName: gbkText, strRoomName: gbkText },
  { wDeskId: u16, strDeskName: gbkText, strRuleName: gbkText, dwGameTime: i64, dwGameSpan: u32 },
  // The last four digits of `dwReserved` are the number of steps that are played.
  { dwReserved: u32, strReserved: gbkText, byInitSeat: u8, bySeatMask: u8 },
  when(
    info => info.byInitSeat <= FP_MAX_SEAT_PER_DESK,
    { InitSeatInfo: seats, dwStepSize: u32, dwDataOffset: u32 },
    { dwDataSizePreZp: u32, byDataZp: u8, dwDataSizePostZp: u32 },
  ),
) {}

/** `id` is a message's command id; `uUid` the user id of the player to whom it went, or 0 for all. */
export class FP_STEP_HEAD extends structure({ id: u16, uUid: i64, timetp: u32, dataLen: u32 }) {
  static readonly LENGTH = 18;
}

/** One recorded message, with its body in `pData`. */
export interface FP_STEP {
  id: number;
  uUid: number;
  timetp: number;
  pData: Uint8Array;
}
