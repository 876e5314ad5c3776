/** Bits of a packet's first field. */
export const PacketFlag = { none: 0, encrypt: 1, ver32: 16384, verPb: 32768 } as const;

/** Widths in bytes; `base` is the whole header, `base_flow` that of the desktop shell's relay. */
export const PacketHeadLength = {
  flag: 2,
  packet: 2,
  xyid: 2,
  processid: 2,
  appid: 4,
  base: 12,
  base_flow: 4,
} as const;

export interface PacketHead {
  flag: number;
  /** The body's. */
  length: number;
  xyid: number;
  processid: number;
  appid: number;
}

const viewOf = (packet: Uint8Array) => new DataView(packet.buffer, packet.byteOffset, packet.byteLength);

export function writeHead(packet: Uint8Array, head: PacketHead): void {
  const view = viewOf(packet);
  view.setUint16(0, head.flag, true);
  view.setUint16(2, head.length, true);
  view.setUint16(4, head.xyid, true);
  view.setUint16(6, head.processid, true);
  view.setUint32(8, head.appid, true);
}

export function readHead(packet: Uint8Array): PacketHead {
  const view = viewOf(packet);
  return {
    flag: view.getUint16(0, true),
    length: view.getUint16(2, true),
    xyid: view.getUint16(4, true),
    processid: view.getUint16(6, true),
    appid: view.getUint32(8, true),
  };
}

/** The relay's packets name neither process nor application and are always encrypted. */
export function writeFlowHead(packet: Uint8Array, head: Pick<PacketHead, 'length' | 'xyid'>): void {
  const view = viewOf(packet);
  view.setUint16(0, head.length, true);
  view.setUint16(2, head.xyid, true);
}

export function readFlowHead(packet: Uint8Array): Pick<PacketHead, 'length' | 'xyid'> {
  const view = viewOf(packet);
  return { length: view.getUint16(0, true), xyid: view.getUint16(2, true) };
}
