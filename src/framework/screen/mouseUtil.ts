const cursors = [
  'default',
  'crosshair',
  'pointer',
  'move',
  'e-resize',
  'ne-resize',
  'nw-resize',
  'n-resize',
  'se-resize',
  'sw-resize',
  's-resize',
  'w-resize',
  'text',
  'wait',
  'help',
];

export const MouseUtil = {
  /** Gives an element of the page the cursor of that number. */
  setMouseStyle(element: HTMLElement, index = 0): void {
    element.style.cursor = cursors[index] ?? cursors[0];
  },
};
