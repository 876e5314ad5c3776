import { Node, type Point, Skeleton, toLocal, tween } from '#engine';
import { Hall } from '#framework/hall';
import { thrownPuppet } from './puppets';

const SECONDS_PER_UNIT = 0.06 / 100;
/** The height of the flight's arc, as a part of its length. */
const ARC = 0.1;

export interface Throw {
  propId: number;
  /** Without one, the prop's own change counts. */
  charm: number;
}

/**
 * Throws a prop from one point of the scene to another, and tells the change of charm when its hit is over. Destroying
 * the children of `parent` ends all flights in silence. An unknown prop shows nothing.
 */
export function throwProp(
  parent: Node,
  { propId, charm }: Throw,
  from: Point,
  to: Point,
  landed: (charm: number) => void,
): void {
  const puppet = thrownPuppet(propId);
  if (!puppet) return;
  const [start, end] = [toLocal(parent, from), toLocal(parent, to)];
  const distance = Math.hypot(end.x - start.x, end.y - start.y);
  const seconds = distance * SECONDS_PER_UNIT;

  const flight = new Node('thrownProp');
  const body = new Node('body');
  flight.setPosition(start.x, start.y);
  flight.addChild(body);
  parent.addChild(flight);
  const skeleton = body.addComponent(Skeleton, { puppet });
  skeleton.setAnimation(0, 'animation1', true);

  const hit = () => {
    skeleton.setAnimation(0, 'animation2');
    skeleton.setCompleteListener(() => {
      flight.destroy();
      landed(charm || (Hall.PropConfig.getPropInfo(propId)?.score ?? 0));
    });
  };
  const arc = tween(body)
    .to(seconds / 2, { y: distance * ARC }, 'quadOut')
    .to(seconds / 2, { y: 0 }, 'quadIn');
  tween(flight).parallel(tween(flight).to(seconds, end), arc).call(hit).start();
}
