import type { ProtocolBistream } from '../streams/ProtocolBistream';
import type { ProtocolBostream } from '../streams/ProtocolBostream';
import { type Count, countOf, type Field, readEach, type Values } from './fields';

/**
 * The fields of a hand-written body in the order of the wire, for both directions. `Fields` is the type of the
 * record that it fills.
 */
export class Layout<Fields> {
  declare readonly fields: Fields;

  constructor(
    /** Gives every field its first value. */
    readonly start: (message: Values) => void,
    readonly read: (from: ProtocolBistream, message: Values) => void,
    readonly write: (to: ProtocolBostream, message: Values) => void,
  ) {}
}

/** A table of fields, or a group made by one of the functions below. */
export type Part = Layout<unknown> | Readonly<Record<string, Field<unknown>>>;

type PartFields<P> =
  P extends Layout<infer Fields>
    ? Fields
    : { -readonly [K in keyof P]: P[K] extends Field<infer T, infer First> ? T | First : never };

type AllFields<Parts> = Parts extends readonly [infer Head, ...infer Rest]
  ? PartFields<Head> & AllFields<Rest>
  : unknown;

/** The record that parts in a row fill, as one plain type. */
export type FieldsOf<Parts> = { [K in keyof AllFields<Parts>]: AllFields<Parts>[K] };

function table(fields: Readonly<Record<string, Field<unknown>>>): Layout<unknown> {
  const rows = Object.entries(fields);
  return new Layout(
    message => {
      for (const [name, field] of rows) message[name] = field.first();
    },
    (from, message) => {
      for (const [name, field] of rows) message[name] = field.read(from, message);
    },
    (to, message) => {
      for (const [name, field] of rows) field.write(to, message[name], message);
    },
  );
}

export function layout<const Parts extends readonly Part[]>(...parts: Parts): Layout<FieldsOf<Parts>> {
  const steps = parts.map(part => (part instanceof Layout ? part : table(part)));
  if (steps.length === 1) return steps[0] as Layout<FieldsOf<Parts>>;
  return new Layout(
    message => {
      for (const step of steps) step.start(message);
    },
    (from, message) => {
      for (const step of steps) step.read(from, message);
    },
    (to, message) => {
      for (const step of steps) step.write(to, message);
    },
  );
}

/** Fields that later versions appended: always written, read only while the body has bytes left. */
export function tail<const Parts extends readonly Part[]>(...parts: Parts): Layout<FieldsOf<Parts>> {
  const inner = layout(...parts);
  return new Layout(
    inner.start,
    (from, message) => {
      if (from.avail()) inner.read(from, message);
    },
    inner.write,
  );
}

/** Fields that travel only when an earlier field is above 0, or meets the test. */
export function when<const Parts extends readonly Part[]>(
  condition: string | ((message: Values) => boolean),
  ...parts: Parts
): Layout<FieldsOf<Parts>> {
  const inner = layout(...parts);
  const holds = typeof condition === 'string' ? (message: Values) => message[condition] > 0 : condition;
  return new Layout(
    inner.start,
    (from, message) => {
      if (holds(message)) inner.read(from, message);
    },
    (to, message) => {
      if (holds(message)) inner.write(to, message);
    },
  );
}

/** Parallel lists whose elements stand together on the wire: row by row, one element of each list. */
export function rows<const Parts extends readonly Part[]>(
  count: Count,
  ...parts: Parts
): Layout<{ [K in keyof FieldsOf<Parts>]: FieldsOf<Parts>[K][] }> {
  const inner = layout(...parts);
  const first: Record<string, unknown> = {};
  inner.start(first);
  const names = Object.keys(first);
  const start = (message: Values) => {
    for (const name of names) message[name] = [];
  };
  return new Layout(
    start,
    (from, message) => {
      start(message);
      readEach(from, countOf(count, message), () => {
        const row: Values = {};
        inner.start(row);
        inner.read(from, row);
        for (const name of names) message[name].push(row[name]);
      });
    },
    (to, message) => {
      const length = countOf(count, message);
      for (let i = 0; i < length; i++) {
        const row = Object.fromEntries(names.map(name => [name, message[name]?.[i]]));
        inner.write(to, row);
      }
    },
  );
}

/** One record inside a message. A message without it cannot be packed. */
export function record<const Parts extends readonly Part[]>(
  ...parts: Parts
): Field<FieldsOf<Parts>, undefined> {
  const inner = layout(...parts);
  return {
    first: () => undefined,
    read(from) {
      const fields: Values = {};
      inner.start(fields);
      inner.read(from, fields);
      return fields as FieldsOf<Parts>;
    },
    write(to, fields) {
      if (!fields) throw new TypeError('a record is missing');
      inner.write(to, fields);
    },
  };
}
