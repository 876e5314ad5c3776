/** The names under which UIs open. Each bundle's table of screens adds its own. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declarations elsewhere
export interface UINames {}

/** The names of a table of screens, as `UINames` takes them: a screen opens without its folder. */
export type Named<Table> = Record<WithoutFolder<keyof Table & string>, true>;

type WithoutFolder<Path extends string> = Path extends `${string}/${infer Rest}` ? WithoutFolder<Rest> : Path;

export type UIName = keyof UINames;

/** A name that the compiler can't know. What is called on its view goes unchecked, too. */
export type OutsideName = string & { readonly outside: true };

/** The one door for the name of a UI or a view that comes from a server or a host. */
export const outsideName = (name: string): OutsideName => name as OutsideName;
