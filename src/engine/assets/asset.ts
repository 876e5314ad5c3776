import type { Prefab } from '../prefab';
import { Scene } from '../scene';

export type AssetKind =
  'prefab' | 'scene' | 'picture' | 'frame' | 'sound' | 'skeleton' | 'animation' | 'text' | 'json';

/** Something loaded from a bundle or from an address. It stays loaded until its last reference is given back or it is released. */
export class Asset {
  refCount = 0;
  private freed = false;
  /** Set by whoever keeps the asset; runs when it is freed. */
  onRelease: (() => void) | null = null;

  constructor(
    readonly kind: AssetKind,
    readonly id: string,
    public path = '',
    public bundleName = '',
  ) {}

  get isValid(): boolean {
    return !this.freed;
  }

  get name(): string {
    return this.path.slice(this.path.lastIndexOf('/') + 1);
  }

  addRef(): this {
    this.refCount++;
    return this;
  }

  /** Gives one reference back; the asset is freed with the last one unless `free` is false. */
  decRef(free = true): this {
    if (this.refCount > 0) this.refCount--;
    if (free && this.refCount === 0) this.release();
    return this;
  }

  release(): void {
    if (this.freed) return;
    this.freed = true;
    this.onRelease?.();
  }
}

export class PrefabAsset extends Asset {
  constructor(
    id: string,
    path: string,
    bundleName: string,
    readonly prefab: Prefab,
  ) {
    super('prefab', id, path, bundleName);
  }
}

export class SceneAsset extends Asset {
  constructor(
    id: string,
    path: string,
    bundleName: string,
    readonly prefab: Prefab,
  ) {
    super('scene', id, path, bundleName);
  }

  build(): Scene {
    const scene = new Scene(this.name);
    scene.assetId = this.id;
    scene.addChild(this.prefab.build());
    return scene;
  }
}

/** Texts, JSON records, sound sources, skeleton and clip records: data that needs no class of its own. */
export class DataAsset<T = unknown> extends Asset {
  constructor(
    kind: AssetKind,
    id: string,
    path: string,
    bundleName: string,
    readonly data: T,
  ) {
    super(kind, id, path, bundleName);
  }
}
