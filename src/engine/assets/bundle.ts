import { puppetFor } from '../animation/puppets';
import { soundFor } from '../audio/sounds';
import { later } from '../later';
import type { Prefab } from '../prefab';
import { type Asset, type AssetKind, DataAsset, PrefabAsset, SceneAsset } from './asset';
import { placeholder } from './missing';
import { Frame, Picture, type PictureSource, pictureDecoder, type Slice } from './picture';
import { readyPictures } from './shownPictures';

/** One file of a bundle, as the build lists it. `path` has no file ending. */
export interface Entry {
  path: string;
  kind: Exclude<AssetKind, 'frame'>;
  /** The screen, scene, text or record itself, or the address of a sound. */
  content?: unknown;
  picture?: { width: number; height: number; slice?: Slice; source: PictureSource };
}

export interface Listed {
  path: string;
  kind: AssetKind;
}

export type LoadProgress = (finished: number, total: number, item?: unknown) => void;
export type Done<T = Asset> = (error: Error | null, result?: T) => void;

const FRAME = '/spriteFrame';

/** A loaded asset bundle: it lists its files and hands out their assets, always on a later turn. */
export class Bundle {
  private listed = new Map<string, Entry[]>();
  private loaded = new Map<string, Asset>();

  constructor(
    readonly name: string,
    readonly entries: Entry[],
  ) {
    for (const e of entries) this.listed.set(e.path, [...(this.listed.get(e.path) ?? []), e]);
  }

  /** Everything at or under a folder; a picture is listed with the frame that it holds. */
  list(folder = '', kind: AssetKind | null = null): Listed[] {
    const root = folder.replace(/^\/+|\/+$/g, '');
    const found: Listed[] = [];
    for (const { path, kind: own } of this.entries) {
      if (root && path !== root && !path.startsWith(`${root}/`)) continue;
      if (!kind || own === kind) found.push({ path, kind: own });
      if (own === 'picture' && (!kind || kind === 'frame')) found.push({ path: path + FRAME, kind: 'frame' });
    }
    return found;
  }

  has(path: string, kind: AssetKind | null = null): boolean {
    return !!this.entryOf(path, kind);
  }

  /** The asset, when it has been loaded and not been freed. */
  get<T extends Asset = Asset>(path: string, kind: AssetKind): T | null {
    return (this.loaded.get(key(path, kind)) as T) ?? null;
  }

  load(path: string, kind: AssetKind | null, progress: LoadProgress | null, done: Done<any>): void {
    this.make(path, kind).then(
      asset =>
        later(() => {
          progress?.(1, 1, asset);
          done(null, asset);
        }),
      (error: Error) => later(() => done(error)),
    );
  }

  /**
   * Loads all of a kind under a folder. One that fails is left out and reported at the end. Pictures are drawn when
   * they are first shown: of a whole folder only a few ever are.
   */
  loadDir(folder: string, kind: AssetKind | null, progress: LoadProgress | null, done: Done<any[]>): void {
    const items = this.list(folder, kind);
    const assets: Asset[] = [];
    let failed: Error | null = null;
    let finished = 0;
    const one = async ({ path, kind }: Listed) => {
      try {
        assets.push(
          kind === 'frame' || kind === 'picture' ? this.pixelsLater(path, kind) : await this.make(path, kind),
        );
      } catch (error) {
        failed = error as Error;
      }
      progress?.(++finished, items.length, path);
    };
    Promise.all(items.map(one)).then(() => later(() => done(failed, assets)));
  }

  preload(path: string, kind: AssetKind | null, done?: Done<any>): void {
    this.load(path, kind, null, done ?? (() => {}));
  }

  preloadDir(
    folder: string,
    kind: AssetKind | null,
    progress?: LoadProgress | null,
    done?: Done<any[]>,
  ): void {
    this.loadDir(folder, kind, progress ?? null, done ?? (() => {}));
  }

  release(path: string, kind: AssetKind): void {
    this.get(path, kind)?.release();
  }

  releaseAll(): void {
    for (const asset of [...this.loaded.values()]) asset.release();
  }

  private entryOf(path: string, kind: AssetKind | null): Entry | undefined {
    if ((!kind || kind === 'frame') && path.endsWith(FRAME))
      return this.entryOf(path.slice(0, -FRAME.length), 'picture');
    return this.listed.get(path)?.find(e => !kind || e.kind === kind);
  }

  private async make(path: string, kind: AssetKind | null): Promise<Asset> {
    const entry = this.entryOf(path, kind) ?? standIn(this.name, path, kind);
    const wanted = kind ?? (path.endsWith(FRAME) ? 'frame' : entry?.kind);
    if (wanted === 'frame' || wanted === 'picture') {
      const made = this.pixelsLater(path, wanted);
      await pictureDecoder.decode(made instanceof Frame ? made.picture : made);
      return made;
    }
    const known = wanted && this.get(path, wanted);
    if (known) return known;
    if (!entry) throw new Error(`the bundle "${this.name}" has no "${path}"`);
    const id = `${this.name}/${path}`;
    if (entry.kind === 'prefab') (entry.content as Prefab).bundleName = this.name;
    if (entry.kind === 'prefab' || entry.kind === 'scene')
      await readyPictures(entry.content as Prefab, this.name);
    if (entry.kind === 'prefab')
      return this.keep(new PrefabAsset(id, path, this.name, entry.content as Prefab));
    if (entry.kind === 'scene')
      return this.keep(new SceneAsset(id, path, this.name, entry.content as Prefab));
    return this.keep(new DataAsset(entry.kind, id, path, this.name, entry.content));
  }

  private pixelsLater(path: string, kind: 'frame' | 'picture'): Frame | Picture {
    return kind === 'frame' ? this.frameNow(path) : this.pictureNow(path);
  }

  /** The frame of a picture at once; its pixels may follow. */
  frameNow(path: string): Frame {
    const base = path.endsWith(FRAME) ? path.slice(0, -FRAME.length) : path;
    const known = this.get<Frame>(base + FRAME, 'frame');
    if (known) return known;
    const picture = this.pictureNow(base);
    picture.addRef();
    return this.keep(new Frame(picture, this.entryOf(base, 'picture')?.picture?.slice ?? null));
  }

  /** A picture that nobody lists is a visible placeholder. */
  private pictureNow(path: string): Picture {
    const known = this.get<Picture>(path, 'picture');
    if (known) return known;
    const { width, height, source } = this.entryOf(path, 'picture')?.picture ?? placeholder(this.name, path);
    return this.keep(new Picture(`${this.name}/${path}`, width, height, source, path, this.name));
  }

  private keep<T extends Asset>(asset: T): T {
    const at = key(asset.path, asset.kind);
    this.loaded.set(at, asset);
    asset.onRelease = () => {
      this.loaded.delete(at);
      if (asset instanceof Frame) asset.picture.decRef();
    };
    return asset;
  }
}

/** Skeletons and sounds without a file are made from records, as pictures are. */
function standIn(bundle: string, path: string, kind: AssetKind | null): Entry | undefined {
  if (kind === 'skeleton') return { path, kind, content: puppetFor(bundle, path) };
  if (kind === 'sound') return { path, kind, content: soundFor(bundle, path) };
}

const key = (path: string, kind: AssetKind): string => `${kind}:${path}`;
