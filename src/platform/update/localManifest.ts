import { readText } from '#engine/update/fileTexts';
import { CheckCode } from './checkCode';
import { testCmptOld } from './earlierStorage';
import { type LocalManifest, readManifest, setManifestData } from './manifests';
import { type GameId, packagedManifest, storedManifest } from './places';

/** Every manifest names the engine that it is for in its update addresses. */
const ENGINE = 'engine_ver=3.7.4';

type Found =
  | { local: LocalManifest; fromStorage: boolean }
  /** Why there is none, and the steps that are still told after that. */
  | { failure: CheckCode; steps: string[] }
  /** What is stored can't be used by this engine. */
  | 'outdated';

/** The manifest of the version that runs now: that of the last update, else that of the package. */
export function findLocalManifest(id: GameId, mode: number, tip: (...steps: string[]) => void): Found {
  const stored = storedManifest(id);
  if (stored) {
    tip('3');
    const local = setManifestData(readManifest(stored));
    return local && readText(stored)?.includes(ENGINE) ? { local, fromStorage: true } : 'outdated';
  }
  tip('4');
  const packaged = packagedManifest(mode, id);
  if (!packaged) return { failure: CheckCode.notFoundProject, steps: ['5'] };
  tip('6', '7');
  const path = testCmptOld(id, packaged);
  if (!path) return { failure: CheckCode.notFoundProject, steps: ['8', '9'] };
  tip('8', '10');
  const local = setManifestData(readManifest(path));
  tip('11');
  return local ? { local, fromStorage: false } : { failure: CheckCode.fail, steps: [] };
}
