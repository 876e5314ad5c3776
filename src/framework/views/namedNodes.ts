import type { Node } from '#engine';

/** Screens mark the nodes that code reaches by name. */
const MARK = 'ZW_';

/** The marked nodes below a view by name; of two with the same name the later one counts. */
export function namedNodes(root: Node): Record<string, Node> {
  const nodes: Record<string, Node> = {};
  for (const child of root.children)
    child.walk(node => {
      if (node.name.includes(MARK)) nodes[node.name] = node;
    });
  return nodes;
}
