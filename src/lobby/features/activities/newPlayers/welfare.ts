import * as read from '#framework/format/read';

/** Of anything that can be claimed. `noFinish`: a task not done yet, a day missed, a card that is over. */
export const Status = { locked: -2, noFinish: -1, canGet: 0, hadGet: 1 } as const;

export const CardType = { free: 1, paid: 2 } as const;

/** A missing one allows nothing. */
const status = read.numberOr(Status.locked as number);

const readAward = read.record({
  /** "gold", "diamond", "luck" (fortune points), "card", "wallpapers", or another kind of prop. */
  type: read.text,
  count: read.number,
  /** Of a prop. */
  id: read.maybe(read.number),
  /** Of a card. */
  name: read.maybe(read.text),
  /** The wallpapers on offer, and how many of them he may take. */
  plist: read.maybe(read.list(read.record({ id: read.number, name: read.maybe(read.text) }))),
  select: read.maybe(read.number),
});
export type Award = read.Read<typeof readAward>;

const awards = read.list(readAward);

/** `sort` is its day and `id` its place in that day, both from 1. */
const readTask = read.record({
  id: read.number,
  sort: read.number,
  title: read.text,
  done: read.number,
  need: read.number,
  status,
  awards,
});
export type Task = read.Read<typeof readTask>;

const readFortune = read.record({ id: read.number, need: read.number, status, award: readAward });
export type Fortune = read.Read<typeof readFortune>;

const readSignDay = read.record({ sort: read.number, title: read.text, status, awards });
export type SignDay = read.Read<typeof readSignDay>;

const readCard = read.record({ award: awards, leftDays: read.number, status });
export type WeekCard = read.Read<typeof readCard>;

/** A page that is over comes as an empty list, and is read as one without entries. */
const page: <T, Wire>(read: read.Reader<T, Wire>) => read.Reader<T, Wire | readonly never[]> = read => read;

export const readWelfare = read.record({
  /** Seconds. */
  countdown: read.optional(read.number),
  /** His day in the programme, from 1. */
  sort: read.number,
  isBuyCard: read.boolean,
  pageTask: page(
    read.record({
      luckyVal: read.number,
      exchangeList: read.list(readFortune),
      taskList: read.list(read.list(readTask)),
      taskRedDot: read.table(read.number),
    }),
  ),
  pageSign: page(read.record({ signList: read.list(readSignDay), redDot: read.number })),
  pageCard: read.record({
    freeCard: read.optional(readCard),
    buyCard: read.optional(readCard),
    redDot: read.number,
  }),
});
export type Welfare = read.Read<typeof readWelfare>;

/** What any claim has brought. Each names what was claimed by some of `sort`, `id` and `type`. */
export const readClaim = read.record({
  sort: read.maybe(read.number),
  id: read.maybe(read.number),
  type: read.maybe(read.number),
  award: read.maybe(readAward),
  awards: read.maybe(awards),
});
export type Claim = read.Read<typeof readClaim>;

export const amountOf = (type: string, all: readonly Award[]): number | undefined =>
  all.find(award => award.type === type)?.count;
