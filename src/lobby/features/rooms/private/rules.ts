import { localStore } from '#engine/host/storage';
import { prefixInteger } from '#framework/format/prefixInteger';
import { storedRecord } from '#framework/util/jsonRecord';

export interface Option {
  text: string;
  /** What the server is told; a tick box has none. */
  value?: number;
  /** In brackets behind the text. */
  note?: string;
}

export interface Group {
  caption: string;
  options: readonly Option[];
  /** Any number of them can be chosen, and not just one. */
  isMany?: boolean;
  /** Below the caption. */
  hint?: string;
}

/** What can be chosen for a private table, by group. */
type Groups = Readonly<Record<string, Group>>;

/** The place of the chosen option of each group, or for each tick box whether it is ticked. */
export type Choices = Record<string, number | boolean[]>;

/** How the rules of a game are chosen and written down. */
export interface Rules {
  /** Where the device keeps the player's last choices. */
  key: string;
  groups: Groups;
  byDefault: Choices;
  /** One of `BoxRoomIndex`. */
  kind(choices: Choices): number;
  /** The rule text; `kind` and `password` are the ends of the table's number. */
  write(choices: Choices, kind: number, password: string): string;
}

/** The value of the option that is chosen in a group. */
export const chosenValue = ({ groups }: Rules, choices: Choices, group: string): number =>
  groups[group].options[choices[group] as number].value!;

/** Whether each tick box of a group is ticked. */
export const ticked = (choices: Choices, group: string): boolean[] => choices[group] as boolean[];

/** Such as a=1;b=2; */
export const ruleText = (pieces: Readonly<Record<string, string | number>>): string =>
  Object.entries(pieces)
    .map(([name, value]) => `${name}=${value};`)
    .join('');

export const yes = (is: boolean): number => (is ? 1 : 0);

/** The ends of the table's number. The server adds the middle. */
export const numberEnds = (kind: number, password: string) => ({
  PwdHead: `'${prefixInteger(kind, 2)}'`,
  PwdEnd: `'${password}'`,
});

/** The choices with which a table was made last. What makes no sense is as if it had never been chosen. */
export function readChoices({ byDefault, groups, key }: Rules): Choices {
  const stored = storedRecord(key) ?? {};
  const read = ([name, { isMany, options }]: [string, Group]) => {
    const choice = stored[name];
    const isSound = isMany
      ? Array.isArray(choice) && options.every((_, i) => typeof choice[i] === 'boolean')
      : typeof choice === 'number' && options[choice] !== undefined;
    return [name, isSound ? choice : byDefault[name]];
  };
  return Object.fromEntries(Object.entries(groups).map(read));
}

export const keepChoices = ({ key }: Rules, choices: Choices): void =>
  localStore.setItem(key, JSON.stringify(choices));
