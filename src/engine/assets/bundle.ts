import { puppetFor } from '../animation/puppets';
import { soundFor } from '../audio/sounds';
import { later } from '../later';
import { Prefab } from '../prefab';
import { fetchArt } from './art';
import { type Asset, type AssetKind, DataAsset, PrefabAsset, SceneAsset } from './asset';
import { getBundles } from './bundles';
import { type Entry, type Rest, reachesInto } from './entries';
import { placeholder } from './missing';
import { liesIn } from './paths';
import { Frame, Picture, pictureDecoder } from './picture';
import { readyPictures } from './shownPictures';

export interface Listed {
  path: string;
  kind: AssetKind;
}

export type LoadProgress = (finished: number, total: number, item?: unknown) => void;
export type Done<T = Asset> = (error: Error | null, result?: T) => void;

const FRAME = '/spriteFrame';

/** A loaded asset bundle: it lists its files and hands out their assets, always on a later turn. */
export class Bundle {
  readonly entries: Entry[] = [];
  private listed = new Map<string, Entry[]>();
  private loaded = new Map<string, Asset>();
  /** When the latest request for something is answered. Whoever asks first also gets it first. */
  private answers = new Map<string, Promise<void>>();

  constructor(
    readonly name: string,
    entries: Entry[],
    private rest: Rest | null = null,
  ) {
    this.add(entries);
  }

  /** Brings the rest of the list and the code of the scenes. The art of what was handed out so far follows. */
  async complete(): Promise<void> {
    if (!this.rest) return;
    const scenes = this.entries.filter(e => e.kind === 'scene').map(e => e.fetch?.());
    const [entries] = await Promise.all([this.rest.fetch(), ...scenes]);
    if (!this.rest) return;
    this.rest = null;
    this.add(entries);
    Promise.allSettled([...this.loaded.values()].map(asset => asset instanceof Picture && fetchArt(asset)));
  }

  /** Everything at or under a folder; a picture is listed with the frame that it holds. */
  list(folder = '', kind: AssetKind | null = null): Listed[] {
    const root = trimmed(folder);
    const found: Listed[] = [];
    for (const { path, kind: own } of this.entries) {
      if (!liesIn(path, root)) continue;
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
    const answer = this.make(path, kind).then(
      asset => () => {
        progress?.(1, 1, asset);
        done(null, asset);
      },
      (error: Error) => () => done(error),
    );
    const at = key(path, kind);
    const before = this.answers.get(at);
    this.answers.set(
      at,
      Promise.all([answer, before]).then(([tell]) => later(tell)),
    );
  }

  /**
   * Loads all of a kind under a folder. One that fails is left out and reported at the end. Pictures are drawn when
   * they are first shown: of a whole folder only a few ever are. Their art is fetched, once the bundle is complete.
   */
  loadDir(folder: string, kind: AssetKind | null, progress: LoadProgress | null, done: Done<Asset[]>): void {
    if (this.rest && reachesInto(this.rest, trimmed(folder))) {
      this.complete().then(
        () => this.loadDir(folder, kind, progress, done),
        (error: Error) => later(() => done(error, [])),
      );
      return;
    }
    const items = this.list(folder, kind);
    const assets: Asset[] = [];
    let failed: Error | null = null;
    let finished = 0;
    const one = async ({ path, kind }: Listed) => {
      try {
        const isDrawn = kind === 'frame' || kind === 'picture';
        const asset = isDrawn ? this.pixelsLater(path, kind) : await this.make(path, kind);
        assets.push(asset);
        // Art that fails is fetched again when it is shown.
        if (isDrawn && !this.rest) await fetchArt(pictureIn(asset as Frame | Picture)).catch(console.warn);
      } catch (error) {
        failed = error as Error;
      }
      progress?.(++finished, items.length, path);
    };
    Promise.all(items.map(one)).then(() => later(() => done(failed, assets)));
  }

  preload(path: string, kind: AssetKind | null, done?: Done): void {
    this.load(path, kind, null, done ?? (() => {}));
  }

  preloadDir(
    folder: string,
    kind: AssetKind | null,
    progress?: LoadProgress | null,
    done?: Done<Asset[]>,
  ): void {
    this.loadDir(folder, kind, progress ?? null, done ?? (() => {}));
  }

  release(path: string, kind: AssetKind): void {
    this.get(path, kind)?.release();
  }

  releaseAll(): void {
    for (const asset of [...this.loaded.values()]) asset.release();
  }

  private add(entries: Entry[]): void {
    this.entries.push(...entries);
    for (const e of entries) this.listed.set(e.path, [...(this.listed.get(e.path) ?? []), e]);
  }

  private entryOf(path: string, kind: AssetKind | null): Entry | undefined {
    if ((!kind || kind === 'frame') && path.endsWith(FRAME))
      return this.entryOf(path.slice(0, -FRAME.length), 'picture');
    return this.listed.get(path)?.find(e => !kind || e.kind === kind);
  }

  private async make(path: string, kind: AssetKind | null): Promise<Asset> {
    if (this.rest && reachesInto(this.rest, path)) await this.complete();
    const entry = this.entryOf(path, kind) ?? standIn(this.name, path, kind);
    const wanted = kind ?? (path.endsWith(FRAME) ? 'frame' : entry?.kind);
    if (wanted === 'frame' || wanted === 'picture') {
      const made = this.pixelsLater(path, wanted);
      await fetchArt(pictureIn(made));
      if (made.isValid) await pictureDecoder.decode(pictureIn(made));
      return made;
    }
    const known = wanted && this.get(path, wanted);
    if (known) return known;
    if (!entry) throw new Error(`the bundle "${this.name}" has no "${path}"`);
    const id = `${this.name}/${path}`;
    if (entry.kind !== 'prefab' && entry.kind !== 'scene')
      return this.keep(new DataAsset(entry.kind, id, path, this.name, entry.content));
    // What runs in a scene takes the frames of any bundle at once.
    if (entry.kind === 'scene') await Promise.all(getBundles().map(bundle => bundle.complete()));
    // So does a screen with those of its own bundle, and a placeholder would stay for good.
    else if (this.rest) await this.complete();
    const layout = await this.layoutOf(entry);
    const Made = entry.kind === 'scene' ? SceneAsset : PrefabAsset;
    return this.get(path, entry.kind) ?? this.keep(new Made(id, path, this.name, layout));
  }

  /** A copy, since other bundles may name the same layout, and each finds its own pictures for it. */
  private async layoutOf({ content, fetch }: Entry): Promise<Prefab> {
    const { type, props, children } = fetch ? await fetch() : (content as Prefab);
    const layout = new Prefab(type, props, children);
    layout.bundleName = this.name;
    await readyPictures(layout);
    return layout;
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

const pictureIn = (asset: Frame | Picture): Picture => (asset instanceof Frame ? asset.picture : asset);
const trimmed = (folder: string): string => folder.replace(/^\/+|\/+$/g, '');
const key = (path: string, kind: AssetKind | null): string => `${kind}:${path}`;
