import { clamp } from '../clamp';
import { easings } from '../easing';

/** One axis of a scroll view. Offsets are counted from the content's start; only a pull or a fling leaves 0..max. */
export interface Axis {
  offset: number;
  /** The offset at which the content's end meets the view's. */
  max: number;
  /** Length of the view. */
  view: number;
  /** Units per second. */
  velocity: number;
  state: 'rest' | 'held' | 'free' | 'timed';
  /** Where the finger would have the content if nothing held it back. */
  grip: number;
  /** Where a free content is drawn to; null lets it run out. */
  home: number | null;
  from: number;
  to: number;
  passed: number;
  seconds: number;
  isEased: boolean;
  /** Whether the content is on its way back into its bounds. */
  bounces: boolean;
  /** When the finger last moved, in ms. */
  movedAt: number;
  /** The content's coordinate when it was last placed; when it differs now, somebody else has moved the content. */
  placedAt: number | null;
  /** The offset that listeners know of. */
  told: number;
}

export interface Feel {
  /** 0 lets a fling run on, 1 stops it at once. */
  brake: number;
  /** Whether the content can leave its bounds, to spring back. */
  elastic: boolean;
}

/** How fast springs pull, per second. */
const SPRING = 13;
/** Below this speed a fling ends. */
const SLOW = 20;
/** Shares of the finger's way that the content follows beyond its bounds: this at first, less and less later. */
const GIVE = 0.5;
/** The finger's speed is taken over about this many ms. */
const MEMORY = 30;
/** A finger that rested for so many ms before it was lifted had no speed. */
const STILL = 80;

export const restingAxis = (): Axis => ({
  offset: 0,
  max: 0,
  view: 0,
  velocity: 0,
  state: 'rest',
  grip: 0,
  home: null,
  from: 0,
  to: 0,
  passed: 0,
  seconds: 0,
  isEased: true,
  bounces: false,
  movedAt: 0,
  placedAt: null,
  told: 0,
});

export const inBounds = (axis: Axis, offset: number): number => clamp(offset, 0, axis.max);

const friction = (brake: number): number =>
  brake >= 1 ? Number.POSITIVE_INFINITY : (2 * brake) / (1 - brake);

/** The end that the content has left or is about to leave, null while it is inside. */
function edgeLeft({ offset, max, velocity }: Axis): number | null {
  if (offset < 0 || (offset === 0 && velocity < 0)) return 0;
  if (offset > max || (offset === max && velocity > 0)) return max;
  return null;
}

function stop(axis: Axis): void {
  axis.state = 'rest';
  axis.velocity = 0;
  axis.home = null;
  axis.bounces = false;
}

export function jump(axis: Axis, offset: number): void {
  if (axis.state !== 'held') stop(axis);
  axis.offset = axis.grip = inBounds(axis, offset);
}

/** Counts the offsets anew after something has grown or shrunk before what is in view, which stays where it is. */
export function shift(axis: Axis, way: number): void {
  axis.offset += way;
  axis.grip += way;
  axis.from += way;
  axis.to += way;
  if (axis.home !== null) axis.home += way;
}

export function moveTo(axis: Axis, offset: number, seconds: number, isEased: boolean): void {
  stop(axis);
  Object.assign(axis, { state: 'timed', from: axis.offset, to: offset, passed: 0, seconds, isEased });
}

/** Lays a finger on the content. */
export function hold(axis: Axis, now: number): void {
  stop(axis);
  axis.state = 'held';
  axis.movedAt = now;
  const beyond = axis.offset - inBounds(axis, axis.offset);
  // The inverse of the give in `pull`, so that the content does not jump below the finger.
  const share = Math.min(0.95, Math.abs(beyond) / (axis.view || 1));
  axis.grip = axis.offset - beyond + (Math.sign(beyond) * axis.view * share) / (1 - share) / GIVE;
}

/** Moves the finger by `way`. */
export function pull(axis: Axis, way: number, now: number, elastic: boolean): void {
  const before = axis.offset;
  axis.grip += way;
  const inside = inBounds(axis, axis.grip);
  const beyond = (axis.grip - inside) * GIVE;
  if (elastic) axis.offset = inside + (beyond * axis.view) / (axis.view + Math.abs(beyond) || 1);
  else axis.offset = axis.grip = inside;
  sense(axis, axis.offset - before, now);
}

function sense(axis: Axis, way: number, now: number): void {
  const passed = now - axis.movedAt;
  // Several moves of one moment count together with the next one.
  const weight = 1 - Math.exp(-Math.max(passed, 1) / MEMORY);
  axis.velocity += ((way * 1000) / Math.max(passed, 1) - axis.velocity) * weight;
  axis.movedAt = now;
}

/** Lets the content run on with the finger's speed. */
export function letGo(axis: Axis, now: number, inertia: boolean): void {
  if (axis.state === 'held' && (!inertia || now - axis.movedAt > STILL)) axis.velocity = 0;
  axis.state = 'free';
  axis.home = null;
}

/** Moves the content on by `dt` seconds. */
export function advance(axis: Axis, dt: number, feel: Feel): void {
  if (dt <= 0) return;
  if (axis.state === 'timed') goOn(axis, dt);
  else if (axis.state === 'free') glide(axis, dt, feel);
}

function goOn(axis: Axis, dt: number): void {
  const before = axis.offset;
  axis.passed += dt;
  const share = Math.min(1, axis.passed / axis.seconds);
  const to = inBounds(axis, axis.to);
  axis.offset = axis.from + (to - axis.from) * (axis.isEased ? easings.cubicOut(share) : share);
  axis.velocity = (axis.offset - before) / dt;
  if (share === 1) jump(axis, to);
}

function glide(axis: Axis, dt: number, { brake, elastic }: Feel): void {
  const home = axis.home === null ? edgeLeft(axis) : inBounds(axis, axis.home);
  axis.bounces = axis.home === null && home !== null;
  if (home !== null) return spring(axis, home, dt);
  const slowing = friction(brake);
  const way = slowing > 0 ? (axis.velocity / slowing) * (1 - Math.exp(-slowing * dt)) : axis.velocity * dt;
  axis.velocity *= Math.exp(-slowing * dt);
  // A fling that meets an end there gives its speed to the spring.
  axis.offset = inBounds(axis, axis.offset + way);
  const isAtEnd = edgeLeft(axis) !== null;
  if (Math.abs(axis.velocity) < SLOW || (isAtEnd && !elastic)) stop(axis);
}

/** A spring that is damped just so much that it does not swing. */
function spring(axis: Axis, home: number, dt: number): void {
  const away = axis.offset - home;
  const push = axis.velocity + SPRING * away;
  const fade = Math.exp(-SPRING * dt);
  axis.offset = home + (away + push * dt) * fade;
  axis.velocity = (axis.velocity - SPRING * push * dt) * fade;
  if (Math.abs(axis.offset - home) < 0.5 && Math.abs(axis.velocity) < SLOW) jump(axis, home);
}

export const isMoving = ({ state }: Axis): boolean => state === 'free' || state === 'timed';

/** How far the content still goes on its own. */
export function wayLeft(axis: Axis, brake: number): number {
  if (axis.state === 'timed') return Math.abs(inBounds(axis, axis.to) - axis.offset);
  if (axis.state !== 'free') return 0;
  const home = axis.home ?? edgeLeft(axis);
  if (home !== null) return Math.abs(axis.offset - home) + Math.abs(axis.velocity) / SPRING;
  return Math.abs(axis.velocity) / friction(brake);
}
