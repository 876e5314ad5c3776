import { getScene, Node, type Point } from '#engine';
import { Armature } from '#engine/animation/armature';
import { ClipPlayer } from '#engine/animation/clips';
import type { Cue, Play } from '#engine/animation/play';
import { Skeleton } from '#engine/animation/skeleton';
import { isSpine, type Spine, type SpineHolder } from '../bundles/spines';

export interface AnimOptions {
  /** Takes the skeleton, in place of a node of its own. */
  node?: Node;
  /** Where the skeleton's own node goes; the scene otherwise. */
  parent?: Node;
  layer?: number;
  pos?: Point;
  position?: Point;
  armatureName?: string;
}

/** A skeleton counts its rounds; the other players report once, at the end. */
type Done = (error?: null, count?: number) => void;
type EventDone = (event: string, entry: Play, cue: Cue) => void;

/**
 * One way to play the client's three kinds of animation: armatures, skeletons and clips. Made from a node that has
 * one of them, from skeletal data, or from the holder of data that are still loading.
 */
export class Anim {
  armNode: Node | null = null;
  dragonDisplay: Armature | null = null;
  spine: Skeleton | null = null;
  animClip: ClipPlayer | null = null;
  animState: Play | null = null;

  /** What was asked of a skeleton that is still loading: of each kind, the last call is made when it is there. */
  private waiting: Map<'play' | 'size' | 'active' | 'events', () => void> | null = null;
  private onClipFinished: (() => void) | null = null;

  constructor(
    source: Node | Spine | SpineHolder,
    readonly name = '',
    private readonly options: AnimOptions = {},
  ) {
    if (isSpine(source)) this.take(this.nodeFor(source));
    else if (source instanceof Node) this.take(source);
    else {
      this.waiting = new Map();
      source.asyncCb = (_error, data) => data && this.arrive(data);
    }
  }

  setSkeletonData(data: unknown): void {
    if (this.spine && isSpine(data)) this.spine.data = data;
  }

  /** Plays one animation, without end when `times` is 0, and without a name the first one. */
  play(name?: string | null, times = 0, done?: Done | null, crossFade = false, fadeSeconds = 0.3): void {
    this.forgetDone();
    if (this.dragonDisplay) this.playArmature(this.dragonDisplay, name, times, done);
    else if (this.spine) this.playSkeleton(this.spine, name, times, done);
    else if (this.animClip) {
      const fade = crossFade ? fadeSeconds : 0;
      this.playClip(this.animClip, name ?? undefined, times, done, fade);
    } else {
      console.log('无法播放动画');
      this.waiting?.set('play', () => this.play(name, times, done, crossFade, fadeSeconds));
    }
  }

  /** Plays animations one after another, each the same number of times. Only the last one can be without end. */
  plays(names: string[], times = 0, done?: Done | null, crossFade = false): void {
    const [name, ...rest] = names;
    const rounds = rest.length || !names.length ? times || 1 : times;
    const next: Done = (_error, count = rounds) => {
      if (count < rounds) return;
      if (rest.length) this.plays(rest, times, done);
      else done?.();
    };
    this.play(name, rounds, next, crossFade);
  }

  pause(): void {
    if (this.dragonDisplay) this.dragonDisplay.timeScale = 0;
    else if (this.spine) this.spine.paused = true;
    else this.animClip?.pause();
  }

  resume(): void {
    if (this.dragonDisplay) this.dragonDisplay.timeScale = 1;
    else if (this.spine) this.spine.paused = false;
    else this.animClip?.resume();
  }

  /** Ends the animation where it is; nobody is told. */
  stop(): void {
    this.forgetDone();
    this.waiting?.delete('play');
    (this.dragonDisplay ?? this.spine ?? this.animClip)?.stop();
  }

  setSpeed(speed: number): void {
    const puppet = this.dragonDisplay ?? this.spine;
    if (puppet) puppet.timeScale = speed;
    else if (this.animClip) this.animClip.getState().speed = speed;
  }

  setArmatureName(name = 'armatureName'): void {
    if (this.dragonDisplay) this.dragonDisplay.armatureName = name;
  }

  /** Hears of one named event of the animation. There is one listener: a later call takes its place. */
  actionCallBackByKey(event: string, cb: EventDone): void {
    this.actionCallBackByKeys([event], cb);
  }

  /** The same for several events; `last` is called as well for the last one of the list. */
  actionCallBackByKeys(events: string[], cb: EventDone, last?: EventDone): void {
    this.withSkeleton('events', skeleton => {
      const hear = (entry: Play, cue: Cue) => {
        if (!events.includes(cue.name)) return;
        cb(cue.name, entry, cue);
        if (cue.name === events[events.length - 1]) last?.(cue.name, entry, cue);
      };
      skeleton.setEventListener(hear, events);
    });
  }

  setScale(x: number | Point, y?: number, _z?: number): void {
    this.withSkeleton('size', ({ node }) => {
      const scale = typeof x === 'number' ? { x, y: y ?? x } : x;
      node.scaleX = scale.x;
      node.scaleY = scale.y;
    });
  }

  /** Scales the skeleton so that it just fits into a box, or into a square. */
  setSize(size: number | { width: number; height: number }): void {
    this.withSkeleton('size', ({ node }) => {
      const { width, height } = typeof size === 'number' ? { width: size, height: size } : size;
      if (node.width && node.height) node.scale = Math.min(width / node.width, height / node.height);
    });
  }

  setActive(active: boolean): void {
    this.withSkeleton('active', ({ node }) => {
      node.active = active;
    });
  }

  /** A skeleton that is still loading will not appear any more. */
  removeSelf(): void {
    this.waiting = null;
    this.spine?.node.removeFromParent();
  }

  private withSkeleton(kind: 'size' | 'active' | 'events', use: (skeleton: Skeleton) => void): void {
    if (this.spine) use(this.spine);
    else this.waiting?.set(kind, () => this.spine && use(this.spine));
  }

  private arrive(data: Spine): void {
    const { waiting, options } = this;
    this.waiting = null;
    const home = options.node ?? options.parent;
    if (!waiting || home?.isValid === false) return;
    this.take(this.nodeFor(data));
    for (const call of waiting.values()) call();
  }

  private nodeFor(data: Spine): Node {
    const { node, parent = getScene(), layer, pos, position } = this.options;
    if (node) {
      const skeleton = node.getComponent(Skeleton) ?? node.addComponent(Skeleton);
      skeleton.data = data;
      return node;
    }
    const made = new Node(data.name);
    made.addComponent(Skeleton, { data });
    if (layer !== undefined) made.layer = layer;
    const at = pos ?? position;
    if (at) made.setPosition(at.x, at.y);
    parent?.addChild(made);
    return made;
  }

  private take(node: Node): void {
    this.armNode = node;
    this.dragonDisplay = node.getComponent(Armature);
    this.spine = node.getComponent(Skeleton);
    this.animClip = node.getComponent(ClipPlayer);
    this.setArmatureName(this.options.armatureName);
  }

  /** Every play has a listener of its own for its end, and the next play or a stop drops it. */
  private forgetDone(): void {
    (this.dragonDisplay ?? this.spine)?.setCompleteListener(null);
    if (this.onClipFinished) this.animClip?.off('finished', this.onClipFinished);
    this.onClipFinished = null;
  }

  private playArmature(
    display: Armature,
    name: string | null | undefined,
    times: number,
    done?: Done | null,
  ): void {
    this.animState = display.play(name || display.animations[0] || '', times);
    if (!done) return;
    display.setCompleteListener(() => {
      display.setCompleteListener(null);
      done();
    });
  }

  private playSkeleton(
    skeleton: Skeleton,
    name: string | null | undefined,
    times: number,
    done?: Done | null,
  ): void {
    const animation = name || skeleton.animations[0];
    if (!animation) {
      console.log('无法播放动画 no name');
      return;
    }
    skeleton.setAnimation(0, animation, times || true);
    if (!done) return;
    let count = 0;
    skeleton.setCompleteListener(() => {
      if (++count >= times) skeleton.setCompleteListener(null);
      done(null, count);
    });
  }

  private playClip(
    clips: ClipPlayer,
    name: string | undefined,
    times: number,
    done: Done | null | undefined,
    fade: number,
  ): void {
    const state = fade ? clips.crossFade(name, fade) : clips.play(name);
    state.repeatCount = times || Number.POSITIVE_INFINITY;
    if (!done) return;
    this.onClipFinished = () => {
      this.forgetDone();
      done();
    };
    clips.on('finished', this.onClipFinished);
  }
}
