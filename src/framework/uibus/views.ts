import type { OutsideName } from '../ui/names';
import type { Tag } from './members';

/**
 * The views that others call by name. Whoever defines one declares it under its class name with a small first letter:
 * `declare module '#framework/uibus/views' { interface Views { awardBox: AwardBox } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declarations elsewhere
export interface Views {}

/** What a view does at each event of the UI bus. */
export type Hears = Record<string, (...args: never[]) => unknown>;

/** A view of which only the events are known. */
export interface Hearing<Events> {
  hears(): Events;
}

/** Stands for the scenes of all games, which are named by number. */
export type AnyGame = `${number}`;

type Skin = 'DVSK' | 'commonSkin';
type Plain<Key, Scene extends string> = Key extends `${infer Name}_${Skin | Scene}` ? Name : Key;

/** A variant answers to the plain name as well, so that one name can mean several classes. */
type ByName<Scene extends string> = { [Key in keyof Views as Key | Plain<Key, Scene>]: Views[Key] };

type Unchecked = Record<string, (...args: unknown[]) => void>;

export type ViewName<Scene extends string = AnyGame> =
  keyof ByName<Scene> | Capitalize<keyof ByName<Scene> & string> | OutsideName;

export type ViewNamed<Name, Scene extends string = AnyGame> = Name extends OutsideName
  ? Unchecked & Hearing<Unchecked>
  : ByName<Scene>[Uncapitalize<Name & string> & keyof ByName<Scene>];

export type MethodOf<View> = View extends unknown
  ? { [Key in keyof View]-?: View[Key] extends Function ? Key : never }[keyof View] & string
  : never;

export type ArgumentsOf<View, Method> = View extends unknown
  ? View[Method & keyof View] extends (...args: infer Arguments) => void
    ? Method extends keyof View
      ? Arguments
      : never
    : never
  : never;

type EventsOf<View> = View extends Hearing<infer Events> ? Events : never;
type NamesIn<Target> = Target extends string
  ? Target
  : Target extends readonly (infer Name)[]
    ? Name
    : keyof Target;
type Heard<Target, Scene extends string> = EventsOf<ViewNamed<NamesIn<Target>, Scene>>;

/** Sends an event to the views of a name, of a list of names, or of names with a tag each. One at least must hear it. */
export type Send<Scene extends string = AnyGame> = <
  const Target extends ViewName<Scene> | readonly ViewName<Scene>[] | { [Name in keyof ByName<Scene>]?: Tag },
  Event extends MethodOf<Heard<Target, Scene>>,
>(
  target: Target,
  event: Event,
  ...args: ArgumentsOf<Heard<Target, Scene>, Event>
) => void;
