import { type Component, fieldKinds, findHandler, type Node } from '#engine';

/** Fields of widgets that name a method of the view. */
const handlers = [
  'on',
  'render',
  'onTap',
  'onSelect',
  'onTurn',
  'onBegan',
  'onChanged',
  'onEnded',
  'onReturned',
];

function unbound(view: Component): string[] {
  const values = view as unknown as Record<string, unknown>;
  return Object.keys(fieldKinds(view.constructor))
    .filter(field => values[field] == null || (Array.isArray(values[field]) && values[field].includes(null)))
    .map(field => `${view.className}.${field} is bound to nothing`);
}

function unheard(node: Node, widget: Component): string[] {
  const values = widget as unknown as Record<string, unknown>;
  return handlers
    .map(field => values[field])
    .filter(name => typeof name === 'string' && name !== '' && !findHandler(node, name))
    .map(name => `"${node.name}" calls "${name}", which nobody has`);
}

/** The fields and handlers of a newly built screen that lead nowhere. */
export function wiringFaults(screen: Node): string[] {
  const faults: string[] = [];
  screen.walk(node => {
    for (const c of node.components) faults.push(...unbound(c), ...unheard(node, c));
  });
  return faults;
}
