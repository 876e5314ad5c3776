import { TREE_FILE, type TreeNode, treeParts } from '#net/roomTree/treeFile';
import * as ToolProtocol from '#net/services/toolMessages';
import { md5 } from '../../digests';
import { type Answers, on } from '../answers';
import type { World } from '../World';
import { roomTree, withoutPopups } from './roomTree';

const { ReqFile, ReqFileVer, RespFileVer } = ToolProtocol;

const TREE_INDEX = 0;

function packed(tree: TreeNode) {
  const parts = treeParts(tree);
  const digest = md5(Buffer.concat(parts.map(({ pak }) => pak)));
  return { parts, record: { file_name: TREE_FILE, md5: digest, file_index: TREE_INDEX } };
}

const whole = packed(roomTree);
const quiet = packed(withoutPopups(roomTree));

const treeIn = ({ options }: World) => (options.popups ? whole : quiet);

/** The files that every lobby fetches: the room tree alone. */
export const files: Answers = [
  on(ReqFileVer, (_, { world }) => new RespFileVer({ id: 1, file_records: [treeIn(world).record] })),
  on(ReqFile, ({ file_index }, { world }) => (file_index === TREE_INDEX ? treeIn(world).parts : undefined)),
];
