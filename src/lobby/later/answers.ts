/** What an activity's service answers. Any code but 0 means that there is nothing to show. */
export interface Reply<T = any> {
  code: number;
  data?: T;
}

export type OnReply<T = any> = (code: number, data?: T, reply?: Reply<T>) => void;

/** The answer of a feature that is off. */
export const OFF = -1;
