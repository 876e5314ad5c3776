import { expect, it } from 'vitest';
import { toLocal, toScene, worldBox } from './geometry';
import { Node } from './node';

/** A box of 100 x 40 with its anchor at the left, turned and scaled by what is above it. */
function tree() {
  const above = new Node('above');
  above.setPosition(200, 50);
  above.scale = 2;
  above.angle = 90;
  const node = new Node('node');
  node.setPosition(10, 0);
  node.setAnchor(0, 0.5);
  node.setSize(100, 40);
  above.addChild(node);
  return node;
}

it('places a node in the scene through turned and scaled parents, and finds the way back', () => {
  const node = tree();
  const end = toScene(node, { x: 100, y: 0 });
  expect(end.x).toBeCloseTo(200);
  expect(end.y).toBeCloseTo(270);
  const back = toLocal(node, end);
  expect(back.x).toBeCloseTo(100);
  expect(back.y).toBeCloseTo(0);
  const box = worldBox(node);
  expect([box.x, box.y, box.width, box.height].map(Math.round)).toEqual([160, 70, 80, 200]);
});
