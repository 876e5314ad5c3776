import { engineEvents } from '../engineEvents';

/** Something that is being heard. */
export interface Sounding {
  setVolume(volume: number): void;
  stop(): void;
}

let context: AudioContext | null = null;
let waiting: (() => void)[] = [];
/** The player has touched the page, and the browser is about to give out sound. */
let isWaking = false;

/** Browsers give out sound only after the player has touched the page, and some take it back during a phone call. */
function wake(): void {
  try {
    context ??= new AudioContext();
    if (context.state !== 'running') {
      isWaking = true;
      context.resume().then(endWaking, endWaking);
    }
  } catch {
    return;
  }
  const due = waiting;
  waiting = [];
  for (const begin of due) begin();
}

function endWaking(): void {
  isWaking = false;
}

if (typeof document !== 'undefined' && typeof AudioContext !== 'undefined') {
  for (const event of ['pointerdown', 'pointerup', 'keydown'])
    addEventListener(event, wake, { capture: true });
}

// A game in the background is silent.
engineEvents.on('hide', () => {
  endWaking();
  context?.suspend();
});
engineEvents.on('show', () => context?.resume());

/**
 * Plays samples. Before the first touch and in a silent page a loop waits, and everything else is never heard: it would
 * all sound at once as soon as the page is heard again.
 */
export function playBuffer(buffer: AudioBuffer, volume: number, loop: boolean, offset: number): Sounding {
  let gain: GainNode | null = null;
  let source: AudioBufferSourceNode | null = null;
  let stopped = false;
  const begin = () => {
    if (!context || stopped) return;
    gain = new GainNode(context, { gain: volume });
    source = new AudioBufferSourceNode(context, { buffer, loop });
    source.connect(gain).connect(context.destination);
    source.onended = () => gain?.disconnect();
    source.start(0, offset);
  };
  const glideTo = (to: number) => {
    volume = to;
    if (context) gain?.gain.setTargetAtTime(to, context.currentTime, 0.015);
  };
  if (context && (loop || isWaking || context.state === 'running')) begin();
  else if (loop) waiting.push(begin);
  return {
    setVolume: glideTo,
    // A sound that is cut off within a wave would click.
    stop: () => {
      stopped = true;
      glideTo(0);
      if (context) source?.stop(context.currentTime + 0.08);
    },
  };
}
