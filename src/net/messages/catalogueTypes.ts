/** What a scalar field holds. */
export interface Scalars {
  int32: number;
  uint32: number;
  sint32: number;
  int64: number;
  uint64: number;
  sint64: number;
  fixed32: number;
  sfixed32: number;
  fixed64: number;
  sfixed64: number;
  float: number;
  double: number;
  bool: boolean;
  string: string;
  bytes: Uint8Array;
}

export type Rule = 'repeated' | 'packed';

/** A field in the catalogue: its number, its type, and for a list how its elements stand. */
export type FieldRow = readonly [id: number, type: string, rule?: Rule];

/** One package of the catalogue: messages and enumerations by name, a message's own ones inside it. */
export type Package = Readonly<Record<string, object>>;

/** The package's message at a path such as "PlayerSet.Data". */
type Member<Of, Path> = Path extends keyof Of
  ? Of[Path]
  : Path extends `${infer Head extends keyof Of & string}.${infer Rest}`
    ? Member<Of[Head], Rest>
    : never;

type Value<P, Type> = Type extends keyof Scalars ? Scalars[Type] : MessageFields<P, Type>;

type Field<P, Row> = Row extends readonly [number, infer Type, Rule]
  ? Value<P, Type>[]
  : Row extends readonly [number, infer Type]
    ? Value<P, Type> | (Type extends keyof Scalars ? never : null)
    : never;

type Fields<P, Message> = {
  -readonly [Name in keyof Message as Message[Name] extends FieldRow ? Name : never]: Field<P, Message[Name]>;
};

/** The fields of a package's message. A record that did not arrive is null. */
export type MessageFields<P, Path> = Fields<P, Member<P, Path>>;
