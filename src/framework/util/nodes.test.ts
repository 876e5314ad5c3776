/*
 * Checks sibling order by z index, the arc of a jump, and how nodes give way to WeChat's menu
 * button. The last group changes the shared configuration, platform and bridge, which its
 * afterEach restores.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { Node } from '#engine';
import { Edges } from '#engine/widgets/edges';
import { hostBridges } from '../bridges/hostBridges';
import { GameConfig } from '../config/gameConfig';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';
import { adpaterWechatNodePos, getWXMenuButtonBoundingX } from './menuButton';
import { setNodeZIndex } from './nodes';
import { Tween } from './tweenJump';

// A sibling without a z index counts as 0. For [7, 3] and z 5 the walk from the top stops at once
// at 3, so the new node stays last although 7 is higher.
it.each([
  [[0, 5, 9], 5, [0, 5, 'new', 9]],
  [[3, 5], 1, ['new', 3, 5]],
  [[], 1, ['new']],
  [[9, undefined], 1, [9, undefined, 'new']],
  // Only the way from the top decides, not a sort.
  [[7, 3], 5, [7, 3, 'new']],
])('among siblings %j a node of z index %i makes %j', (siblings, z, order) => {
  const parent = new Node();
  const node = new Node();
  // Added before its siblings, the node starts at the bottom and has to be moved in the cases that
  // have siblings.
  parent.addChild(node);
  for (const zIndex of siblings) {
    const sibling = new Node();
    sibling.tags.zIndex = zIndex;
    parent.addChild(sibling);
  }
  setNodeZIndex(node, z);
  expect(parent.children.map(child => (child === node ? 'new' : child.tags.zIndex))).toEqual(order);
});

it('jumps in an arc', () => {
  const { value, progress } = Tween.jumpTo({ x: 10, y: 20, z: 0 }, 50);
  const at = (ratio: number) => [value.x, value.y, value.z].map(end => progress(0, end, 0, ratio));
  // Halfway, y is half of the end value 20 plus the full height 50, which makes 60; x simply runs
  // evenly to 10.
  expect([at(0), at(0.5), at(1)]).toEqual([
    [0, 0, 0],
    [5, 60, 0],
    [10, 20, 0],
  ]);
});

describe('beside the menu button of WeChat', () => {
  const { baotileixing } = GameConfig;
  const { menuButton } = hostBridges.miniGame;
  afterEach(() => {
    GameConfig.baotileixing = baotileixing;
    hostBridges.miniGame.menuButton = menuButton;
    Reflect.deleteProperty(pcFrame, 'PLATFORM');
  });

  // Without a usable left edge the fixed -180 applies. Otherwise the distance is scaled to design
  // units: 1334 * (567 - 667) / 667 = -200.
  it.each([
    [null, -180],
    [{ left: 0, screenWidth: 667 }, -180],
    [{ left: 567, screenWidth: 667 }, -200],
  ])('%j leaves %i', (button, x) => {
    hostBridges.miniGame.menuButton = () => button;
    expect(getWXMenuButtonBoundingX()).toBeCloseTo(x);
  });

  // Here the button's distance is -180, so an offset of 20 makes x = -160. Edges count inwards
  // from the border, hence right = 10 + 160 = 170 and top = 10 + 34 = 44. The last two cases lack
  // either WeChat or the edition, and nothing moves.
  it.each([
    [3, Platform.WECHAT, { x: 20, y: -34 }, false, { node: [-160, -34], right: 170, top: 44 }],
    [3, Platform.WECHAT, { x: 20, y: -34 }, true, { node: [20, -34], right: -10, top: 44 }],
    [3, Platform.WEB, undefined, false, { node: [0, 0], right: 10, top: 10 }],
    [1, Platform.WECHAT, undefined, false, { node: [0, 0], right: 10, top: 10 }],
  ])(
    'a node of edition %i on platform %i with offset %j moves, absolutely %s, to %j',
    (edition, platform, offset, absolute, to) => {
      GameConfig.baotileixing = edition;
      pcFrame.PLATFORM = platform;
      // One node is placed by its position and one is held by Edges, since the two are moved in
      // different ways.
      const [free, held] = [new Node(), new Node()];
      const edges = held.addComponent(Edges, { right: 10, top: 10 });
      for (const node of [free, held]) adpaterWechatNodePos(node, offset, absolute);
      expect({ node: [free.x, free.y], right: edges.right, top: edges.top }).toEqual(to);
    },
  );
});
