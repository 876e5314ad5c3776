import { Events } from './events';

/** Values and listeners of marked properties, by property and class. */
const values = new Map<string, { value: unknown; active: boolean }>();
const bus = new Events();

/** Objects watched one by one: their listeners, and which properties tell of equal values too. */
class Watched extends Events {
  every = new Map<string, boolean>();
}
let watched = new WeakMap<object, Watched>();

/** Components and controllers carry a class name that survives minifying. */
type Owner = { className?: string };

const keyOf = (property: string, owner: string | Owner): string =>
  `_DataUI_${property}_${typeof owner === 'string' ? owner : (owner.className ?? owner.constructor.name)}`;

/** Observable properties: whoever listens gets the new and the previous value. */
export const DataUI = {
  /**
   * Marks an accessor, as in `@DataUI.dataUI() accessor score = 0`. All instances of a class share one value. With
   * `every` false an assignment of the same value is not told.
   */
  dataUI(active = true, every = true) {
    return <T extends Owner, V>(
      _: ClassAccessorDecoratorTarget<T, V>,
      context: ClassAccessorDecoratorContext<T, V>,
    ): ClassAccessorDecoratorResult<T, V> => {
      const key = (owner: T) => keyOf(String(context.name), owner);
      return {
        // Later instances find the value that their class already has.
        init(value) {
          if (value !== undefined && !values.has(key(this))) values.set(key(this), { value, active });
          return value;
        },
        get() {
          return values.get(key(this))?.value as V;
        },
        set(value) {
          const stored = values.get(key(this));
          const last = stored?.value;
          values.set(key(this), { value, active: stored?.active ?? active });
          if (stored?.active && (every || value !== last)) bus.trigger(key(this), value, last);
        },
      };
    };
  },

  /** Marks a method as a listener of a class's property, on every instance for as long as it lives. */
  dataUICB(property: string, className: string) {
    return <T extends { isValid?: boolean }, F extends (this: T, ...args: any[]) => void>(
      method: F,
      context: ClassMethodDecoratorContext<T, F>,
    ): void => {
      const key = keyOf(property, className);
      context.addInitializer(function () {
        const instance = new WeakRef(this);
        const listener = (...change: unknown[]) => {
          const self = instance.deref();
          if (self && self.isValid !== false) method.apply(self, change);
          else bus.off(key, listener);
        };
        bus.on(key, listener);
      });
    };
  },

  /** Switches what a marked property tells on or off, once it has a value. */
  dataUIActive(property: string, className: string, active: boolean): void {
    const stored = values.get(keyOf(property, className));
    if (stored) stored.active = active;
  },

  /** Forgets the values of all marked properties, and every listener. */
  dataUIClear(): void {
    values.clear();
    bus.clear();
    watched = new WeakMap();
  },

  /** Makes a property of one object observable and listens to it. */
  addDataUIListion<T extends object, K extends keyof T & string>(
    property: K,
    object: T,
    callback: (value: T[K], last: T[K]) => void,
    context?: unknown,
    every = false,
  ): void {
    const listeners = watched.get(object) ?? new Watched();
    watched.set(object, listeners);
    if (!listeners.every.has(property)) {
      let value = object[property];
      Object.defineProperty(object, property, {
        configurable: true,
        enumerable: true,
        get: () => value,
        set(next: T[K]) {
          const last = value;
          value = next;
          const told = watched.get(object);
          if (next !== last || told?.every.get(property)) told?.trigger(`_${property}`, next, last);
        },
      });
    }
    listeners.every.set(property, every || !!listeners.every.get(property));
    listeners.on(`_${property}`, callback, context);
  },

  removeDataUIListion<T extends object>(
    property: keyof T & string,
    object: T,
    callback: (...change: never[]) => void,
    context?: unknown,
  ): void {
    watched.get(object)?.off(`_${property}`, callback as () => void, context);
  },
};
