import { type Component, Node } from '#engine';
import { viewOf } from '../ui/viewOf';

/** A component by its name in the edition's variants; of a node alone, the one that is named after the node. */
export function getComponentSp<T extends Component>(
  name: string | Node | null | undefined,
  node?: Node | null,
): T | null {
  const found =
    name instanceof Node
      ? name.components.find(c => c.className.includes(name.name))
      : viewOf(name ?? '', node);
  return (found ?? null) as T | null;
}
