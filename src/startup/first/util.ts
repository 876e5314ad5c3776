import { type Component, getScene, Node } from '#engine';

export const Util = {
  /** Capitalises the first word that begins with a small letter, and no other. */
  firstToUpperCase: (text: string): string => text.replace(/(^| )[a-z]/, at => at.toUpperCase()),

  /**
   * A component by its class name in the edition's or the running scene's variant; of a node alone, the one that is
   * named after the node.
   */
  getComponentSp<T extends Component>(name: string | Node, node?: Node, skinName = ''): T | null {
    if (name instanceof Node)
      return (name.components.find(c => c.className.includes(name.name)) ?? null) as T | null;
    for (const variant of [name + skinName, `${name}_${getScene()?.name}`]) {
      const found = node?.getComponent(variant) ?? node?.getComponent(Util.firstToUpperCase(variant));
      if (found) return found as T;
    }
    return null;
  },
};
