import { createHash } from 'node:crypto';
import { TREE_FILE, treeParts } from '#net/roomTree/treeFile';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { type Answers, on } from '../answers';
import { roomTree } from '../rooms/roomTree';

const { ReqFile, ReqFileVer, RespFileVer } = ToolProtocol;

const parts = treeParts(roomTree);
const hash = createHash('md5');
for (const { pak } of parts) hash.update(pak);
const file = { file_name: TREE_FILE, md5: hash.digest('hex'), file_index: 0 };

/** The files that every lobby fetches: the room tree alone. */
export const files: Answers = [
  on(ReqFileVer, () => new RespFileVer({ id: 1, file_records: [file] })),
  on(ReqFile, ({ file_index }) => (file_index === file.file_index ? parts : undefined)),
];
