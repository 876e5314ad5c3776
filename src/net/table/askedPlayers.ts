import { Layout } from '../messages/declare';

const MOST = 4;

interface AskedPlayers {
  count: number;
  n_AreaID: number[];
  n_NumID: number[];
}

/** Pairs of area and number, as many as the body holds: their count is not on the wire. */
export const askedPlayers = new Layout<AskedPlayers>(
  message => Object.assign(message, { count: 0, n_AreaID: [], n_NumID: [] }),
  (from, message) => {
    while (message.count < MOST && from.avail()) {
      message.n_AreaID.push(from.readInt());
      if (!from.avail()) return;
      message.n_NumID.push(from.readInt());
      message.count++;
    }
  },
  (to, { count, n_AreaID, n_NumID }) => {
    for (let i = 0; i < count; i++) to.writeIntArr([n_AreaID?.[i], n_NumID?.[i]], 2);
  },
);
