import { Button, type Node } from '#engine';

/** Popups that the back key leaves alone. */
const exempt = new Set(['clickEffect', 'realName', 'loginLuckAward', 'logLayer', 'natureBackGift']);

type Popups = ReadonlyMap<string, Node>;

const open = (popups: Popups): Node[] => [...popups.values()].filter(n => n.isValid && n.active);

export const countOpen = (popups: Popups, ...ignored: string[]): number =>
  open(popups).filter(n => !ignored.includes(n.name)).length;

/** The popup that the back key closes: of equally high ones the one opened first. */
export function topPopup(popups: Popups): Node | undefined {
  let top: Node | undefined;
  let height = -1;
  for (const node of open(popups)) {
    const z = node.tags.zIndex ?? 0;
    if (exempt.has(node.name) || z <= height) continue;
    top = node;
    height = z;
  }
  return top;
}

const visible = (node: Node): Node[] => (node.active ? [node, ...node.children.flatMap(visible)] : []);

/** The button with which the player leaves the popup, or the panel that lies on top in it. */
export function wayOut(popup: Node): Button | undefined {
  return visible(popup)
    .filter(({ name }) => name === 'btnClose' || name === 'btnBack')
    .flatMap(node => node.getComponent(Button) ?? [])
    .filter(button => button.interactable)
    .at(-1);
}
