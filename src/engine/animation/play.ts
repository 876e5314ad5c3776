/** Something that happens on the way, at a part of it from 0 to 1. */
export interface Cue {
  name: string;
  at: number;
}

/** Names with the percentage of the way at which they come. */
export type CueTimes = Record<string, number>;

export const cuesOf = (times: CueTimes = {}): Cue[] =>
  Object.entries(times)
    .map(([name, percent]) => ({ name, at: percent / 100 }))
    .sort((a, b) => a.at - b.at);

/** One playing of an animation. A plain record, so that a copied node goes on from the same place. */
export interface Play {
  name: string;
  seconds: number;
  speed: number;
  /** Rounds in all; infinite for one that never ends. */
  repeatCount: number;
  /** Finished rounds. */
  rounds: number;
  /** Seconds into the current round. */
  time: number;
  cues: Cue[];
  /** Index of the next cue of this round. */
  next: number;
  over: boolean;
}

export function newPlay(name: string, seconds: number, repeatCount: number, cues: Cue[]): Play {
  return { name, seconds, speed: 1, repeatCount, rounds: 0, time: 0, cues, next: 0, over: false };
}

export const wayOf = (play: Play): number => Math.min(1, play.time / play.seconds);

/** Lets time pass. A callee may set `over`, and nothing more is reported then. */
export function advance(play: Play, dt: number, onCue: (cue: Cue) => void, onRound: () => void): void {
  play.time += dt * play.speed;
  while (!play.over) {
    const way = wayOf(play);
    while (!play.over && play.next < play.cues.length && play.cues[play.next].at <= way) {
      onCue(play.cues[play.next++]);
    }
    if (play.over || way < 1) return;
    play.rounds++;
    if (play.rounds >= play.repeatCount) {
      play.over = true;
    } else {
      play.time -= play.seconds;
      play.next = 0;
    }
    onRound();
  }
}
