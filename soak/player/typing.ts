import { EditBox, type Node } from '#engine';
import type { Random } from '../../practice/gateway/random';

const ANYWHERE = [
  '',
  ' ',
  '0',
  '-1',
  '1.5',
  '3',
  '999999999999',
  '你好',
  '😀👍',
  '<b>&"\'\\',
  '长'.repeat(300),
];

/** What gets a player further, by the name of the box or of a node around it. */
const FITTING: [where: RegExp, texts: string[]][] = [
  [/accout/i, ['regular', 'new1', 'newbroke1', 'broke1', 'back1', 'noname', 'oldhand']],
  [/pwd|password/i, ['lotus88']],
  [/code/i, ['HUANYING', 'ZHUOBU88']],
  [/realName.*id/i, ['11010519491231002X']],
  [/phone|contact/i, ['13800000000']],
  [/./, ['张三', '2', '这是一条足够长的意见和建议']],
];

const FITS = 0.85;

/** Types into a box, and then into the others of its form. */
export function fillForm(box: EditBox, random: Random): void {
  const filled = new Set<EditBox>();
  for (let open: EditBox | undefined = box; open && !filled.has(open); open = boxInUse(box.node)) {
    filled.add(open);
    const way = wayTo(open.node);
    open.type(random.pick(random() < FITS ? FITTING.find(([where]) => where.test(way))![1] : ANYWHERE));
    open.editNext(1);
  }
  boxInUse(box.node)?.finish();
}

const wayTo = (node: Node | null): string => (node ? `${wayTo(node.parent)}/${node.name}` : '');

const boxInUse = (node: Node): EditBox | undefined =>
  node.parent ? boxInUse(node.parent) : node.getComponentsInChildren(EditBox).find(box => box.isEditing);
