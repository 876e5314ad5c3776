import type { Message } from '#net/messages/Message';

// The games have their own classes, under their own ids, for much that they say with the same fields.

export type Outgoing<Fields> = new (fields: Fields) => Message;
export type Incoming<Fields = object> = new (fields?: never) => Message & Fields;
