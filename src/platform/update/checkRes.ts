import { host } from '#engine';
import { MANIFEST } from '#engine/update/manifest';
import { type DownFile, DownFileComp } from './downFileComp';
import { readManifest, setManifestData } from './manifests';

/** Looks whether all that an update has downloaded really lies in its folder, and fetches what does not. */
export function checkRes(
  folder: string,
  fileDoneCb: (done: number, total: number, file: DownFile) => void,
  doneCb: (isComplete: boolean) => void,
): void {
  const manifest = setManifestData(readManifest(`${folder}/${MANIFEST}`));
  if (!manifest) {
    doneCb(false);
    return;
  }
  const wrong = Object.entries(manifest.assets).filter(
    ([path, { downloadState, size }]) =>
      downloadState !== undefined &&
      (downloadState !== 2 || host.files?.read(`${folder}/${path}`)?.length !== size),
  );
  console.log('准备资源校验 888:', wrong.length);
  const files = wrong.map(
    ([path, { name, md5 }]): DownFile => ({
      name,
      md5,
      fileStoragePath: `${folder}/${path}`,
      downState: 0,
      fileDwonCount: 0,
      curNetCount: 0,
      fileUrlArr: manifest.file_url,
    }),
  );
  new DownFileComp().downFiles(
    files,
    () => {},
    fileDoneCb,
    // An update that the next start would not find must not lead to one.
    (_error, failed) =>
      host.files!.saved().then(
        () => doneCb(!failed?.length),
        () => doneCb(false),
      ),
  );
}
