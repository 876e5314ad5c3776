import type { Sent } from '#framework/format/read';
import type { readPiece } from '#lobby/features/rooms/records/hallRecordController';
import type { Player } from '../../gateway/Player';
import { reply, type Scripts } from '../../gateway/scripts';
import { passingStateOf, stateOf } from '../../gateway/stateOf';

const UPLOAD = 1;
const LONGEST_PIECE = 2000;
/** A long hand has ten. */
const MOST_PIECES = 50;

/** The replay that each player uploaded last, and the pieces of the one that is arriving. */
const replaysOf = stateOf('replays', (_: Player) => ({ newest: '' }));
const uploadOf = passingStateOf((_: Player) => ({ pieces: [] as string[] }));

/** A piece stands unescaped between the first and the last quote. */
const pieceIn = (data: string): string => data.slice(data.indexOf(";data='") + 7, data.lastIndexOf("'"));

/** Replays come and go in pieces. */
export const replays: Scripts = {
  7810({ data, parameters, player }) {
    const replays = replaysOf(player);
    const { cmdid, total } = parameters;
    const index = Number(parameters.index);
    if (cmdid === UPLOAD) {
      const upload = uploadOf(player);
      const piece = pieceIn(data);
      if (piece.length > LONGEST_PIECE || index > MOST_PIECES) return;
      upload.pieces = [...upload.pieces.slice(0, index - 1), piece];
      if (index === total) replays.newest = upload.pieces.join('');
      return reply('respUploadFupan');
    }
    const { newest } = replays;
    // Clients ask on after the first piece, so that there are always two.
    const length = Math.min(LONGEST_PIECE, Math.ceil(newest.length / 2));
    const piece: Sent<typeof readPiece> = {
      index: newest ? index + 1 : 0,
      total: newest ? Math.ceil(newest.length / length) : 0,
      data: newest.slice(index * length, (index + 1) * length),
    };
    return `respDownloadFupan|${JSON.stringify(piece).replaceAll('|', '\\u007c')}`;
  },
};
