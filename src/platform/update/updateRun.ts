import { type CheckCallback, CheckCode, type UpdateCallback } from './checkCode';
import type { GameId } from './places';

export interface UpdateWishes {
  /** The client starts anew with the updated files. */
  isRestart?: boolean;
  /** First deletes a stored update that the package has caught up with. */
  isClearLocalFile?: boolean;
}

/** One run as its caller sees it. */
export class UpdateRun {
  /** Until the last report, whatever the run is doing: nobody may enter a game that is half there. */
  _updating = true;

  constructor(
    readonly id: GameId,
    readonly wishes: UpdateWishes,
    readonly report: CheckCallback,
    readonly reportProgress: UpdateCallback,
  ) {}

  /** The steps have numbers, which the login view shows while it waits. */
  readonly tip = (...steps: string[]): void => {
    for (const step of steps) this.report(...textAlone(CheckCode.testTip, step));
  };

  /** Whoever hears the last report may begin the next run. */
  end(...lastReport: Parameters<CheckCallback>): void {
    this._updating = false;
    this.report(...lastReport);
  }

  /** For what the run waits for: if it has ended by then, nothing follows. */
  wait<T>(awaited: Promise<T>): Promise<T> {
    return new Promise(done => void awaited.then(result => this._updating && done(result)));
  }
}

/** A report that is nothing but a text. */
export const textAlone = (code: CheckCode, text: string): Parameters<CheckCallback> => [
  code,
  undefined,
  undefined,
  undefined,
  undefined,
  text,
];
