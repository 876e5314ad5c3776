/** The service that a packet is for or from; every packet header carries one. */
export const Processid = {
  /** The link server: key agreement, heartbeat, login. */
  srs: 0,
  /** The game process, as listeners name it. */
  game: 1,
  auth: 3,
  label: 18,
  prop: 19,
  tool: 62,
  playerPlace: 69,
  clubLobby: 76,
  clubGame: 77,
  im: 88,
  cust: 107,
  exchange: 121,
  DIVeviduVU: 136,
  /** The game process, as packets name it; its messages are raised under `game`. */
  game140: 140,
  gradeRank: 1011,
} as const;

export const WsStatus = { CLOSED: 0, CLOSEING: 1, CONNECTING: 2, CONNECTED: 3 } as const;
export type WsStatus = (typeof WsStatus)[keyof typeof WsStatus];

/** Message ids of the game process's carriers, inside which in-game messages travel. */
export const CarrierId = { toClient: 11200, toServer: 11201 } as const;
