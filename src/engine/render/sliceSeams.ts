import type { CanvasRenderer, NineSliceSprite } from 'pixi.js';

/** Draws the stretched pictures on a 2D canvas, each in nine parts. It is private: `package.json` names the exact version. */
interface SlicePipe {
  execute(sprite: NineSliceSprite): void;
}

/**
 * Has the parts of a stretched picture meet between two pixels of the screen, never inside one: there each part would
 * cover the pixel only by half, and the background would shine through as a hairline.
 */
export function closeSeams({ canvasContext, renderPipes }: CanvasRenderer): void {
  const pipe = (renderPipes as unknown as { nineSliceSprite: SlicePipe }).nineSliceSprite;
  const draw = pipe.execute.bind(pipe);
  pipe.execute = sprite => {
    const context = canvasContext.activeContext;
    context.save();
    canvasContext.setContextTransform(sprite.groupTransform);
    const { a, b, c, d, e, f } = context.getTransform();
    context.restore();
    const isUpright = !b && !c && a && d;
    draw(isUpright ? withWholeSeams(sprite, [a, e], [d, f]) : sprite);
  };
}

type Axis = [scale: number, offset: number];

function withWholeSeams(sprite: NineSliceSprite, across: Axis, down: Axis): NineSliceSprite {
  const { anchor, bottomHeight, height, leftWidth, rightWidth, topHeight, width } = sprite;
  const [left, right] = wholeEnds(leftWidth, rightWidth, -anchor.x * width, width, across);
  const [top, bottom] = wholeEnds(topHeight, bottomHeight, -anchor.y * height, height, down);
  return Object.create(sprite, {
    leftWidth: { value: left },
    rightWidth: { value: right },
    topHeight: { value: top },
    bottomHeight: { value: bottom },
  });
}

/** The lengths of the two ends of a stretched length, changed by less than a pixel. An end of 0 stays away. */
export function wholeEnds(
  first: number,
  last: number,
  start: number,
  length: number,
  [scale, offset]: Axis,
): [first: number, last: number] {
  const whole = (at: number) => (Math.round(at * scale + offset) - offset) / scale;
  return [first && whole(start + first) - start, last && start + length - whole(start + length - last)];
}
