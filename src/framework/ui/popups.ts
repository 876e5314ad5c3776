import type { Component, Node } from '#engine';

/** Popups that the back key leaves alone. */
const exempt = new Set(['clickEffect', 'realName', 'loginLuckAward', 'logLayer', 'natureBackGift']);

interface Closes {
  onBtnClose(): void;
}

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

/** Closes a popup as its ✕ does, and hides one that has no ✕. */
export function leave(popup: Node): void {
  const view = popup.components.find((one): one is Component & Closes => 'onBtnClose' in one);
  if (view) view.onBtnClose();
  else popup.active = false;
}
