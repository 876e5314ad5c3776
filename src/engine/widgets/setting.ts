import type { Component } from '../component';

interface Watching extends Component {
  /** Code has changed a setting of a component that is loaded already. */
  onSettingChanged(): void;
}

/** A field whose change the component hears of: `@setting accessor spacing = 0`. */
export function setting<C extends Watching, V>(
  _target: ClassAccessorDecoratorTarget<C, V>,
  { name }: ClassAccessorDecoratorContext<C, V>,
): ClassAccessorDecoratorResult<C, V> {
  // An ordinary field holds the value, so that it is copied with the component.
  const field = `_${String(name)}` as keyof C;
  return {
    init(value) {
      this[field] = value as C[keyof C];
      return value;
    },
    get() {
      return this[field] as V;
    },
    set(value) {
      if (value === this[field]) return;
      this[field] = value as C[keyof C];
      if (this.life.loaded) this.onSettingChanged();
    },
  };
}
