/** What the packet codec and the connections need of a message, whatever its body is made of. */
export interface Message {
  processid: number;
  xyid: number;
  /** For the packet header; without it the one stored for the process serves. */
  appid?: number;
  /** The number by which a reply finds its request. */
  askid?: number;
  pack(): Uint8Array;
  unpack(body: Uint8Array): void;
}

export interface MessageClass {
  new (fields?: any): Message;
  xyid: number;
  processid?: number;
}

/** A message of a table game, which a carrier of the game process takes along. */
export interface GameMessage extends Message {
  cmdid: number;
  cmdId?: number;
  packIn(carrier: MessageClass | undefined): Uint8Array;
}

export interface GameMessageClass {
  new (fields?: any): GameMessage;
  cmdid: number;
}

type GivenValue<T> = T extends number
  ? number | string | null
  : T extends Uint8Array
    ? ArrayLike<number> | null
    : T extends readonly (infer Item)[]
      ? ArrayLike<GivenValue<Item>> | null
      : T extends object
        ? { readonly [K in keyof T]?: GivenValue<T[K]> } | null
        : T | null;

/** The fields from which a message is made: any of them, numbers also as text, bytes as any list. */
export type Given<Fields> = { readonly [K in keyof Fields]?: GivenValue<Fields[K]> } & {
  readonly appid?: number;
};
