import { Spots } from '#games/common/views/Spots';

/** Where the players' heads are, for what flies to them. */
export const headSpots = new Spots(null);
