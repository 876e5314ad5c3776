import { DataAsset } from '../assets/asset';
import { Component } from '../component';
import type { Node } from '../node';
import { buildLayers, poseLayers } from './layerNodes';
import type { Box } from './lookParts';
import { looks } from './looks';
import { bindMotions, type Channel, pose } from './motion';
import { advance, type Cue, cuesOf, newPlay, type Play, wayOf } from './play';
import { type Appearance, appearanceOf, eventsOf, type Puppet } from './puppets';

/** The data of a skeleton, as a bundle hands it out. */
export type SkeletonData = DataAsset<Puppet>;

/**
 * Plays the animations of a puppet record: its look moves below the node, and rounds and named events are told to
 * whoever listens. The look is built when it is first shown. An animation that the record lacks lasts one second.
 */
export abstract class PuppetPlayer extends Component {
  timeScale = 1;
  paused = false;
  /** Plays over and over from the start. */
  startAnimation = '';

  private _data: SkeletonData | null = null;
  /** The node has the size of the data until somebody gives it one. */
  private followsData = false;
  private entry: Play | null = null;
  private awaited: string[] = [];
  private body: Node | null = null;
  /** What the body was built for. */
  private built: Appearance = {};
  private channels: Channel[] = [];
  private moves: 'enter' | 'idle' | '' = '';
  private idleTime = 0;

  /** Whether the round that has just ended is reported as a completion. */
  protected abstract completes(entry: Play): boolean;

  get data(): SkeletonData | null {
    return this._data;
  }
  /** Other data end the animation; the listeners stay. */
  set data(data: SkeletonData | null) {
    if (data === this._data) return;
    this._data = data;
    this.stop();
    this.dropBody();
    if (!data) return;
    if (!this.node.width && !this.node.height) this.followsData = true;
    if (this.followsData) this.node.setSize(...(data.data.size ?? [200, 200]));
  }

  /** A screen's own record, in place of data from a bundle. */
  get puppet(): Puppet | null {
    return this._data?.data ?? null;
  }
  set puppet(puppet: Puppet | null) {
    this.data = puppet && new DataAsset('skeleton', '', '', '', puppet);
  }

  get animations(): string[] {
    return Object.keys(this.puppet?.animations ?? {});
  }

  get playing(): Play | null {
    return this.entry;
  }

  /** The node of a named layer of the animation that has been started last, to put something into it. */
  layer(name: string): Node | null {
    if (this.entry) this.show(this.entry);
    return this.body?.find(name) ?? null;
  }

  /** Hears of completions. There is one listener: a new one takes the place of the old one. */
  setCompleteListener(fn: ((entry: Play) => void) | null): void {
    this.node.off('skeleton-complete');
    if (fn) this.node.on('skeleton-complete', fn);
  }

  /** Hears of named events, as the only one. The names that it waits for come even when the record lacks them. */
  setEventListener(fn: ((entry: Play, event: Cue) => void) | null, names: string[] = []): void {
    this.node.off('skeleton-event');
    if (fn) this.node.on('skeleton-event', fn);
    this.awaited = names;
    const { entry } = this;
    if (!entry) return;
    entry.cues = this.cuesFor(entry.name);
    entry.next = entry.cues.filter(c => c.at < wayOf(entry)).length;
  }

  /** Ends the animation and leaves the look as it stands. */
  stop(): void {
    if (this.entry) this.entry.over = true;
    this.entry = null;
  }

  override start(): void {
    if (this.startAnimation && !this.entry) this.begin(this.startAnimation, Number.POSITIVE_INFINITY);
  }

  override update(dt: number): void {
    const { entry } = this;
    if (!entry || this.paused) return;
    const passed = dt * this.timeScale;
    this.idleTime += passed;
    const onCue = (cue: Cue) => this.node.emit('skeleton-event', entry, cue);
    const onRound = () => {
      if (entry.over) {
        this.show(entry);
        this.entry = null;
      }
      if (this.completes(entry)) this.node.emit('skeleton-complete', entry);
    };
    advance(entry, passed, onCue, onRound);
    if (!entry.over) this.show(entry);
  }

  protected begin(name: string, times: number): Play {
    this.stop();
    const seconds = this.puppet?.animations?.[name]?.seconds ?? 1;
    this.entry = newPlay(name, seconds, times, this.cuesFor(name));
    if (this.moves === 'enter') this.moves = '';
    return this.entry;
  }

  private cuesFor(animation: string): Cue[] {
    return cuesOf(eventsOf(this.puppet, animation, this.awaited));
  }

  private show(entry: Play): void {
    const { puppet } = this;
    if (!puppet) return;
    const appearance = appearanceOf(puppet, entry.name);
    const body = this.bodyFor(appearance, puppet.folder);
    if (appearance.layers) {
      const time = wayOf(entry) * entry.seconds;
      const earlier = (entry.over ? entry.rounds - 1 : entry.rounds) * entry.seconds;
      poseLayers(body, appearance.layers, time * 1000, (earlier + time) * 1000);
      return;
    }
    const look = lookOf(appearance);
    const moves = entry.repeatCount > 1 || puppet.animations?.[entry.name]?.idles ? 'idle' : 'enter';
    if (moves !== this.moves) {
      this.channels = bindMotions(body, look[moves](this.box), this.channels);
      this.moves = moves;
      this.idleTime = 0;
    }
    pose(this.channels, moves === 'enter' ? wayOf(entry) : (this.idleTime / look.idleSeconds) % 1);
  }

  private get box(): Box {
    return { width: this.node.width, height: this.node.height };
  }

  private bodyFor(appearance: Appearance, folder?: string): Node {
    if (this.body?.isValid && isSame(appearance, this.built)) return this.body;
    this.dropBody();
    const { layers } = appearance;
    this.body = layers ? buildLayers(layers, folder) : lookOf(appearance).body(appearance, this.box).build();
    this.built = appearance;
    this.node.insertChild(this.body, 0);
    return this.body;
  }

  private dropBody(): void {
    this.body?.destroy();
    this.body = null;
    this.channels = [];
    this.moves = '';
  }
}

const lookOf = ({ look = 'glow' }: Appearance) => looks[look];

const isSame = (a: Appearance, b: Appearance): boolean =>
  a.layers === b.layers && a.look === b.look && a.art === b.art && a.text === b.text;
