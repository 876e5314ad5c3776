import { loadBundle } from '#engine';
import { UpdateCode } from '#engine/update/assetManager';
import { type CheckCallback, CheckCode, type UpdateCallback } from './checkCode';
import type { GameId } from './places';

/** The mini-game host reports each file of a bundle in percent; our own loader gives parts of 1. */
type Report = number | { progress: number };

const percentOf = (report: Report): number => (typeof report === 'object' ? report.progress : report * 100);

/** The share of the bar that each of a game's two bundles has, and where the bar stands once a file of it is there. */
const stages = [
  { ending: '', start: 0, share: 0.35, afterFile: 35 },
  { ending: 'Sp', start: 70, share: 0.25, afterFile: 95 },
];

/** Loads a game's bundle and then the sub-package that belongs to it. */
export function updateWechat(id: GameId, updateCb: UpdateCallback, checkCb: CheckCallback, stage = 0): void {
  const { ending, start, share, afterFile } = stages[stage];
  const code = UpdateCode.progress;
  let base = start;
  const progress = (report: Report) => {
    const percent = percentOf(report);
    const part = (share * percent + base) / 100;
    if (percent === 100) base = afterFile;
    updateCb(code, '', { code }, part, part, false);
  };
  loadBundleWechat(id + ending, progress, (error, outcome) => {
    if (error || stage === stages.length - 1) checkCb(outcome);
    else updateWechat(id, updateCb, checkCb, stage + 1);
  });
}

function loadBundleWechat(
  name: string,
  progress: (report: Report) => void,
  done: (error: Error | null, outcome: CheckCode) => void,
): void {
  loadBundle(name, progress, error => done(error, error ? CheckCode.downloadFail : CheckCode.updateFinish));
}
