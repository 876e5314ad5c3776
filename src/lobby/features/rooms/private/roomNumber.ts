export const NUMBER_LENGTH = 6;

export interface RoomNumber {
  /** One of `BoxRoomIndex`. */
  kind: number;
  table: number;
  /** One digit. */
  password: string;
}

/** 030127 is table 12 of kind 3, with the password 7. */
export function readRoomNumber(digits: string): RoomNumber | null {
  const [, kind, table, password] = /^(\d\d)(\d{3})(\d)$/.exec(digits) ?? [];
  return password ? { kind: Number(kind), table: Number(table), password } : null;
}
