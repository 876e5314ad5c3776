import { getScene, Label, type Node } from '#engine';

/** The node at the end of a list of names, each somewhere below the one before. */
export const nodeAt = (...names: string[]): Node =>
  names.reduce((node, name) => node.find(name) as Node, getScene() as Node);

export const isShown = (...names: string[]): boolean => nodeAt(...names).activeInHierarchy;

/** Nothing while the text is hidden. */
export const textAt = (...names: string[]): string | undefined =>
  isShown(...names) ? nodeAt(...names).getComponent(Label)?.text : undefined;
