import { worldBox } from '../geometry';
import type { Node } from '../node';
import { visible, windowSize } from '../screen';

/**
 * Lays an element of the page exactly over a node. With "design" units its sizes are those of the scene and it is
 * scaled as a whole; with "page" units it keeps the page's own pixels.
 */
export function layOver(element: HTMLElement, node: Node, units: 'design' | 'page'): void {
  const box = worldBox(node);
  const { scale } = visible;
  const left = windowSize.width / 2 + box.x * scale;
  const top = windowSize.height / 2 - (box.y + box.height) * scale;
  const zoom = units === 'page' ? 1 : (box.height / node.height || 1) * scale;
  Object.assign(element.style, {
    position: 'fixed',
    left: '0',
    top: '0',
    width: `${(box.width * scale) / zoom}px`,
    height: `${(box.height * scale) / zoom}px`,
    transformOrigin: '0 0',
    transform: `translate(${left}px, ${top}px) scale(${zoom})`,
  });
}
