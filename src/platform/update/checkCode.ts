import type { UpdateEvent } from '#engine/update/assetManager';

/** What a run reports to its check callback. */
export const CheckCode = {
  /** The package settings or a manifest could not be read. */
  fail: 0,
  /** Nothing to download. */
  success: 1,
  /** A newer version was found; the download begins. */
  needUpdate: 2,
  /** A run without a restart has put its files in place. */
  updateFinish: 3,
  /** The id has neither a stored nor a packaged manifest. */
  notFoundProject: 4,
  /** This id is being updated already. */
  updating: 5,
  /** No address gave a usable answer. */
  noHaveRemoteManifestFile: 6,
  /** The server's manifest is there; check and download follow. */
  startToUpdata: 7,
  downloadFail: 8,
  /** A step of the run, for the progress text. */
  testTip: 9,
  /** A text of the resource verification. */
  checkTip: 10,
} as const;
export type CheckCode = (typeof CheckCode)[keyof typeof CheckCode];

/** `label` alone is given with `testTip` and `checkTip`; most other reports carry the code alone. */
export type CheckCallback = (
  code: CheckCode,
  text?: string,
  localVersion?: string,
  remoteVersion?: string,
  event?: UpdateEvent,
  label?: string,
) => void;

/** `code` is one of the engine's `UpdateCode`; the fractions run from 0 to 1. */
export type UpdateCallback = (
  code: number,
  text: string,
  event: Pick<UpdateEvent, 'code'>,
  byteFraction: number,
  fileFraction: number,
  isDecompressing: boolean,
) => void;
