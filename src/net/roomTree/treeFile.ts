import { gzipSync } from 'fflate';
import { TextDecoderGBK, TextEncoderGBK } from '#framework/text/gbk';
import { inflate } from '../inflate';
import { RespFile } from '../services/toolMessages';

/** The root holds the lobby's settings and the games, a game its rooms, a room its servers. */
export interface TreeNode {
  ext?: Readonly<Record<string, string>>;
  children?: readonly TreeNode[] | Readonly<Record<string, TreeNode>>;
}

/** The tree's name among the tool service's files. Whatever the ending says, it is a gzip stream. */
export const TREE_FILE = 'mobilejsontree.zip';

/** Leaves room in a packet for the fields beside the bytes. */
const PART_LENGTH = 60_000;

const escaped = (character: string) =>
  character
    .split('')
    .map(unit => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`)
    .join('');

/** JSON in GBK; characters that don't survive GBK go as their codes. */
function encode(tree: TreeNode): Uint8Array {
  const json = JSON.stringify(tree).replace(/[^\0-\x7f]/gu, character =>
    TextDecoderGBK(TextEncoderGBK(character)) === character ? character : escaped(character),
  );
  return Uint8Array.from(TextEncoderGBK(json));
}

/** The messages in which the tool service sends the tree. */
export function treeParts(tree: TreeNode, partLength = PART_LENGTH): RespFile[] {
  const file = gzipSync(encode(tree));
  const total_pak = Math.ceil(file.length / partLength);
  return Array.from(
    { length: total_pak },
    (_, cur_pak) =>
      new RespFile({
        pak: file.subarray(cur_pak * partLength, (cur_pak + 1) * partLength),
        cur_pak,
        total_pak,
      }),
  );
}

/** The tree in the joined bytes of its parts; throws when they are damaged. */
export function readTree(file: Uint8Array): TreeNode {
  return JSON.parse(TextDecoderGBK(inflate(file)));
}
