import type { Node } from './node';
import { type Scheduled, schedule, unschedule } from './schedule';

export type ComponentClass<T extends Component = Component> = (new () => T) & { componentName: string };

const byName = new Map<string, ComponentClass>();

/**
 * Registers a component class under an explicit name, because minifiers change class names and the whole
 * system finds components by name. A class derived by another decorator keeps the name of the class it wraps.
 */
export function component(name: string) {
  return <C extends new () => Component>(cls: C, _context?: unknown): void => {
    Object.defineProperty(cls, 'componentName', { value: name, configurable: true });
    byName.set(name, cls as unknown as ComponentClass);
  };
}

export const componentClass = (name: string): ComponentClass | undefined => byName.get(name);

/** Behaviour on a node. Handlers are looked up on the instance when they are due, so that they can be wrapped. */
export class Component {
  static componentName = 'Component';

  node!: Node;
  /** Bookkeeping of the life cycle; owned by `lifecycle.ts`. */
  life = { loaded: false, enabled: false, started: false, destroyed: false };
  private _enabled = true;

  /** All settings of the screen are in; the node is not active yet. */
  onSettings?(): void;
  onLoad?(): void;
  onEnable?(): void;
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;

  get className(): string {
    return (this.constructor as ComponentClass).componentName;
  }

  get name(): string {
    return `${this.node?.name ?? ''}<${this.className}>`;
  }

  get isValid(): boolean {
    return !this.life.destroyed && (!this.node || this.node.isValid);
  }

  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(value: boolean) {
    if (this._enabled === value) return;
    this._enabled = value;
    this.node?.refreshComponent(this);
  }

  /** Enabled, and every node above it is active in the running scene. */
  get enabledInHierarchy(): boolean {
    return this._enabled && !!this.node?.activeInHierarchy;
  }

  /** Runs `fn` in the frame loop every `interval` seconds (0: every frame), `repeat` more times; it ends with the component. */
  schedule(
    fn: (dt: number) => void,
    interval = 0,
    repeat = Number.POSITIVE_INFINITY,
    delay = interval,
  ): Scheduled {
    return schedule(this, fn, interval, repeat, delay);
  }

  scheduleOnce(fn: (dt: number) => void, delay = 0): Scheduled {
    return schedule(this, fn, 0, 0, delay);
  }

  /** Without `fn` every schedule of this component ends. */
  unschedule(fn?: (dt: number) => void): void {
    unschedule(this, fn);
  }

  getComponent<T extends Component>(type: (abstract new () => T) | string): T | null {
    return this.node.getComponent(type);
  }

  /** The component ends at once; its handlers run at the end of the frame. */
  destroy(): void {
    this.node?.destroyComponent(this);
  }
}
