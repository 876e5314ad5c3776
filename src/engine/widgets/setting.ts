import { Component } from '../component';

/** The base of a component that hears when one of these fields changes: `extends withSettings({ spacing: 0 })`. */
export function withSettings<S extends object>(defaults: S): abstract new () => Component & S {
  abstract class WithSettings extends Component {
    /** A plain record, so that it is copied with the component. */
    settings = { ...defaults };

    /** Code has changed a setting of a component that is loaded already. */
    abstract onSettingChanged(): void;
  }
  for (const name of Object.keys(defaults) as (keyof S)[])
    Object.defineProperty(WithSettings.prototype, name, {
      get(this: WithSettings) {
        return this.settings[name];
      },
      set(this: WithSettings, value: S[keyof S]) {
        if (value === this.settings[name]) return;
        this.settings[name] = value;
        if (this.life.loaded) this.onSettingChanged();
      },
    });
  return WithSettings as unknown as abstract new () => WithSettings & S;
}
