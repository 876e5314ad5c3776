import { frameAt } from '../assets/frameAt';
import { pictureDecoder } from '../assets/picture';
import type { Node } from '../node';
import type { Prefab } from '../prefab';
import { Label } from '../widgets/label';
import { Sprite } from '../widgets/sprite';
import type { Layer, Move } from './layers';
import { KIT, titleFont } from './lookParts';
import { keyAt } from './motion';

/*
 * A layer is two nodes: the joint, which stands at the pivot and moves, and inside it the content, which has the layer's
 * name and holds one node for its look, then the joints of its own layers.
 */

const FADE = 200;
const FRAME_TIME = 70;
const ORIGIN = [0, 0];
const STILL: Move[] = [];
/** How the values of several moves come together. */
const ADDED = ['x', 'y', 'angle'] as const;
const MULTIPLIED = ['scale', 'scaleX', 'scaleY', 'opacity'] as const;

export function buildLayers(layers: Layer[], folder = KIT): Node {
  return (<node name="look">{layers.map(layer => joint(layer, folder))}</node>).build();
}

function joint(layer: Layer, folder: string): Prefab {
  const { art = [], size, tint, text, font, pivot: [x, y] = [0, 0] } = layer;
  const frames = [art].flat().map(name => frameAt(name.includes(':') ? name : folder + name));
  // What appears for a moment only must not have to wait for its pixels then.
  for (const frame of frames) if (frame) pictureDecoder.decode(frame.picture);
  return (
    <node name="joint">
      <node name={layer.name ?? 'layer'} at={[-x, -y]}>
        <node name="art">
          {frames.map(frame => (
            <Sprite frame={frame} size={size} color={tint ?? '#FFFFFF'} />
          ))}
          {layer.node}
          {text && <Label text={text} {...titleFont(font?.fontSize ?? 44)} {...font} />}
        </node>
        {layer.layers?.map(inner => joint(inner, folder))}
      </node>
    </node>
  );
}

/** `time` is the ms into the round, and `total` those since the first round began. */
export function poseLayers(root: Node, layers: Layer[], time: number, total: number): void {
  poseAll(root.children, layers, time, total);
}

function poseAll(joints: readonly Node[], layers: Layer[], time: number, total: number): void {
  layers.forEach((layer, i) => {
    const { from = 0, until = Number.POSITIVE_INFINITY, fade = FADE } = layer;
    const node = joints[i];
    node.active = time >= from && time < until;
    if (!node.active) return;
    place(node, layer, time - from, total - from, Math.min(1, (until - time) / fade));
    const [look, ...inner] = node.children[0].children;
    if (Array.isArray(layer.art)) {
      const shown = Math.floor((total - from) / (layer.frameTime ?? FRAME_TIME)) % layer.art.length;
      for (const frame of layer.art.keys()) look.children[frame].active = frame === shown;
    }
    if (layer.layers) poseAll(inner, layer.layers, time - from, total - from);
  });
}

function place(node: Node, layer: Layer, time: number, total: number, fading: number): void {
  const { at = ORIGIN, pivot = ORIGIN, scale = 1, angle = 0, opacity = 1, move = STILL } = layer;
  const moved = { x: 0, y: 0, angle: 0, scale, scaleX: 1, scaleY: 1, opacity };
  for (const one of Array.isArray(move) ? move : [move]) {
    const now = one.every ? total % one.every : time;
    for (const name of ADDED) if (one[name]) moved[name] += keyAt(one[name], now);
    for (const name of MULTIPLIED) if (one[name]) moved[name] *= keyAt(one[name], now);
  }
  const side = layer.flip ? -1 : 1;
  node.setPosition(at[0] + pivot[0] * scale * side + moved.x, at[1] + pivot[1] * scale + moved.y);
  node.angle = angle + side * moved.angle;
  node.scaleX = side * moved.scale * moved.scaleX;
  node.scaleY = moved.scale * moved.scaleY;
  node.opacity = 255 * fading * moved.opacity;
}
