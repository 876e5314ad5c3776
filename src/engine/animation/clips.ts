import { Component, component } from '../component';
import { bindMotions, type Channel, type Motion, pose } from './motion';
import { advance, type CueTimes, cuesOf, newPlay, type Play, wayOf } from './play';
import { readyClips } from './readyClips';

/** An animation of a node and of what is below it, written down in a screen or taken from the ready ones. */
export interface Clip {
  seconds: number;
  /** Repeats for ever unless its state says otherwise. */
  loops?: boolean;
  motions: Motion[];
  /** Methods of the node's own components that are called on the way, with the percentage at which they are. */
  calls?: CueTimes;
}

/** What plays when a name stands for nothing: whoever waits for the end gets it. */
const unknownClip: Clip = { seconds: 1, motions: [] };

/** Plays clips by name. The node hears "finished", with the state of the clip, whenever one has come to its end. */
@component('Animation')
export class ClipPlayer extends Component {
  clips: Record<string, Clip> = {};
  /** The clip that plays without a name; otherwise it is the first one. */
  defaultClip = '';
  playOnLoad = false;
  /** A clip has been played to its end before. */
  hasPlayed = false;
  paused = false;

  private states: Record<string, Play> = {};
  private current = '';
  private channels: Channel[] = [];
  private fadeSeconds = 0;
  private fadePassed = 0;

  override start(): void {
    if (this.playOnLoad && !this.isPlaying) this.play();
  }

  get isPlaying(): boolean {
    return !!this.states[this.current] && !this.states[this.current].over;
  }

  /** Plays from the beginning. What an earlier clip has moved goes back to its place first. */
  play(name?: string): Play {
    return this.begin(name, 0);
  }

  /** As `play`, but everything sets out from where it is now. */
  crossFade(name?: string, seconds = 0.3): Play {
    return this.begin(name, seconds);
  }

  /** Ends the play where it is; nothing is reported. */
  stop(): void {
    const state = this.states[this.current];
    if (state) state.over = true;
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  /** The state of a clip; its speed and number of rounds also hold for later plays. */
  getState(name?: string): Play {
    const known = this.nameOf(name);
    const clip = this.clipOf(known);
    this.states[known] ??= newPlay(
      known,
      clip.seconds,
      clip.loops ? Number.POSITIVE_INFINITY : 1,
      cuesOf(clip.calls),
    );
    return this.states[known];
  }

  on(event: 'finished', fn: (state: Play) => void, ctx?: unknown): void {
    this.node.on(event, fn, ctx);
  }

  once(event: 'finished', fn: (state: Play) => void, ctx?: unknown): void {
    this.node.once(event, fn, ctx);
  }

  off(event: 'finished', fn?: (state: Play) => void, ctx?: unknown): void {
    this.node.off(event, fn, ctx);
  }

  override update(dt: number): void {
    const state = this.states[this.current];
    if (!state || state.over || this.paused) return;
    this.fadePassed += dt;
    advance(
      state,
      dt,
      ({ name }) => this.callOut(name),
      () => state.over && this.finish(state),
    );
    if (!state.over) this.show(state);
  }

  private nameOf(name?: string): string {
    return name || this.defaultClip || Object.keys(this.clips)[0] || '';
  }

  private clipOf(name: string): Clip {
    return this.clips[name] ?? readyClips[name] ?? unknownClip;
  }

  private begin(name: string | undefined, fade: number): Play {
    this.stop();
    const state = this.getState(name);
    Object.assign(state, { time: 0, rounds: 0, next: 0, over: false });
    this.current = state.name;
    this.paused = false;
    this.fadeSeconds = fade;
    this.fadePassed = 0;
    this.channels = bindMotions(this.node, this.clipOf(state.name).motions, this.channels);
    this.show(state);
    return state;
  }

  private show(state: Play): void {
    pose(this.channels, wayOf(state), this.fadeSeconds ? Math.min(1, this.fadePassed / this.fadeSeconds) : 1);
  }

  private finish(state: Play): void {
    this.show(state);
    this.hasPlayed = true;
    this.node.emit('finished', state);
  }

  private callOut(method: string): void {
    for (const c of this.node.components) (c as unknown as Record<string, () => void>)[method]?.();
  }
}
