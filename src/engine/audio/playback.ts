import { renderEffect } from './effect';
import { playBuffer, type Sounding } from './output';
import { type SoundClip, type SoundData, secondsOf } from './sounds';
import { speak, voiceCall } from './speech';
import { RATE } from './synth';
import { renderTune } from './tune';

/** The samples of clips that have been played; they go with their clip. */
const buffers = new WeakMap<SoundClip, Promise<AudioBuffer | null>>();

function bufferOf(clip: SoundClip): Promise<AudioBuffer | null> {
  let buffer = buffers.get(clip);
  if (!buffer) {
    // Where sound can't be made the clip only takes its time.
    buffer =
      typeof AudioBuffer === 'undefined' ? Promise.resolve(null) : makeBuffer(clip.data).catch(() => null);
    buffers.set(clip, buffer);
  }
  return buffer;
}

async function makeBuffer(data: SoundData): Promise<AudioBuffer> {
  if (typeof data === 'string') {
    const answer = await fetch(data);
    return new OfflineAudioContext(1, 1, RATE).decodeAudioData(await answer.arrayBuffer());
  }
  const samples =
    'parts' in data ? await renderTune(data) : renderEffect('tones' in data ? data : voiceCall(data.woman));
  const buffer = new AudioBuffer({ length: samples.length, sampleRate: RATE });
  buffer.copyToChannel(samples as Float32Array<ArrayBuffer>, 0);
  return buffer;
}

/** One playing of a clip. Its end comes by the clock, so that it also comes where nothing can be heard. */
export class Playback {
  isRunning = false;
  private sounding: Sounding | null = null;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private startedAt = 0;
  /** Seconds that have been played before the last pause. */
  private position = 0;
  private starts = 0;

  constructor(
    readonly clip: SoundClip,
    private volume: number,
    private loop: boolean,
    private ended: () => void = () => {},
  ) {}

  /** Plays on from where it was paused. */
  async start(): Promise<void> {
    if (this.isRunning) return;
    this.isRunning = true;
    this.startedAt = performance.now();
    const start = ++this.starts;
    const { data } = this.clip;
    this.sounding = typeof data === 'object' && 'say' in data ? speak(data, this.volume) : null;
    const buffer = this.sounding ? null : await bufferOf(this.clip);
    if (start !== this.starts) return;
    const seconds = buffer?.duration ?? secondsOf(data);
    this.startedAt = performance.now();
    this.position %= seconds;
    if (buffer) this.sounding = playBuffer(buffer, this.volume, this.loop, this.position);
    if (!this.loop) this.timer = setTimeout(() => this.finish(), (seconds - this.position) * 1000);
  }

  get isPaused(): boolean {
    return !this.isRunning && this.position > 0;
  }

  pause(): void {
    if (!this.isRunning) return;
    this.position += (performance.now() - this.startedAt) / 1000;
    this.halt();
  }

  stop(): void {
    this.position = 0;
    this.halt();
  }

  setVolume(volume: number): void {
    this.volume = volume;
    this.sounding?.setVolume(volume);
  }

  private halt(): void {
    this.isRunning = false;
    this.starts++;
    clearTimeout(this.timer);
    this.sounding?.stop();
    this.sounding = null;
  }

  private finish(): void {
    this.isRunning = false;
    this.position = 0;
    this.sounding = null;
    this.ended();
  }
}
