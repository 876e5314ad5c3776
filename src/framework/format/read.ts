/**
 * What a server sends is `unknown` until a reader has made a typed record of it:
 *
 *   const readGift = read.record({ flag: read.code, info: read.record({ countdown: read.number }) });
 *   type Gift = Read<typeof readGift>;
 *
 * A reader never fails. What is missing or of another kind becomes the plain value of its type, so that nobody behind
 * it has to look twice. Fields that it doesn't name are dropped.
 *
 * `Wire` is what a server sends for it. The local servers write their answers as `Sent<typeof readGift>`, so that the
 * compiler holds both ends to the same fields.
 */
export interface Reader<T, Wire = unknown> {
  (value: unknown): T;
  /** Only a type: there is no such field. */
  readonly wire?: { sent: Wire };
}

/** What a reader makes. */
export type Read<R> = R extends Reader<infer T> ? T : never;
/** What a server sends for a reader. */
export type Sent<R> = R extends Reader<unknown, infer Wire> ? Wire : never;

type Shape = Record<string, Reader<unknown>>;

/** Those fields can be left out that are `optional` or `maybe`. */
type SentRecord<S extends Shape> = {
  [Field in keyof S as IsOptional<Sent<S[Field]>> extends true ? never : Field]: Sent<S[Field]>;
} & { [Field in keyof S as IsOptional<Sent<S[Field]>> extends true ? Field : never]?: Sent<S[Field]> };
type IsOptional<Wire> = unknown extends Wire ? false : undefined extends Wire ? true : false;

const fieldsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};

/** Servers write numbers as texts, too. */
export const numberOr =
  <Fallback extends number | undefined>(
    fallback: Fallback,
  ): Reader<number | Fallback, number | string | (Fallback & undefined)> =>
  value => {
    const found = typeof value === 'string' && value.trim() ? Number(value) : value;
    return typeof found === 'number' && Number.isFinite(found) ? found : fallback;
  };

export const number: Reader<number, number | string> = numberOr(0);

/** A flag, code or state in which 0 has a meaning, such as success: a missing one is -1. */
export const code: Reader<number, number | string> = numberOr(-1);

export const text: Reader<string, string | number> = value =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** True, or any number but 0. */
export const boolean: Reader<boolean, boolean | number> = value => value === true || number(value) !== 0;

/** An id that is kept as it was sent, as a number or as a text. */
export const id: Reader<number | string, number | string> = value =>
  typeof value === 'number' ? value : text(value);

/** Leaves a value to whoever knows how to read it. */
export const later: Reader<unknown> = value => value;

/** For what comes as it is, or as its JSON text. A text that is no JSON counts as missing. */
export const json =
  <T, Wire>(read: Reader<T, Wire>): Reader<T, Wire | string> =>
  value =>
    read(typeof value === 'string' ? parsed(value) : value);

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** For a field whose absence means something. */
export const optional =
  <T, Wire>(read: Reader<T, Wire>): Reader<T | undefined, Wire | undefined | null> =>
  value =>
    value === undefined || value === null ? undefined : read(value);

/** For a field that a server may leave out, and that is then plain. */
export const maybe: <T, Wire>(read: Reader<T, Wire>) => Reader<T, Wire | undefined> = read => read;

/** Makes something else of what a reader has read. */
export const made =
  <T, Wire, Made>(read: Reader<T, Wire>, make: (value: T) => Made): Reader<Made, Wire> =>
  value =>
    make(read(value));

export const record =
  <S extends Shape>(shape: S): Reader<{ [Field in keyof S]: Read<S[Field]> }, SentRecord<S>> =>
  value =>
    mapValues(shape, (read, field) => read(fieldsOf(value)[field])) as { [Field in keyof S]: Read<S[Field]> };

/** A record of which the server may leave out any field. */
export const partial =
  <S extends Shape>(shape: S): Reader<{ [Field in keyof S]?: Read<S[Field]> }, Partial<SentRecord<S>>> =>
  value =>
    record(mapValues(shape, optional))(value) as { [Field in keyof S]?: Read<S[Field]> };

/** The scripts write a list also as a record with the keys 1, 2, 3 …, and an empty one as {}. */
export const list =
  <T, Wire>(read: Reader<T, Wire>): Reader<T[], readonly Wire[]> =>
  value =>
    Object.entries(fieldsOf(value))
      .filter(([key]) => /^\d+$/.test(key))
      .map(([, item]) => read(item));

/** Values of one kind under keys that the server chooses, such as ids. */
export const table =
  <T, Wire>(
    read: Reader<T, Wire>,
  ): Reader<Partial<Record<string, T>>, Readonly<Record<string, Wire | undefined>> | readonly Wire[]> =>
  value =>
    mapValues(fieldsOf(value), read);

function mapValues<From, To>(
  values: Record<string, From>,
  make: (value: From, key: string) => To,
): Record<string, To> {
  return Object.fromEntries(Object.entries(values).map(([key, value]) => [key, make(value, key)]));
}
