import type { Hears } from '#framework/uibus/views';
import type { EntryTile } from './entryTile';
import type { Way } from './way';

/** A feature's button in one of the lobby's panels. The feature provides it, and the shell gives it a place. */
export interface Entry {
  /** The name of its node. */
  name: string;
  text: string;
  /** One of the shared icons, or the address of a picture. */
  icon: string;
  /** Without this it is hidden until its feature shows it. */
  isAlways?: boolean;

  /** The name of its red dot, which `counts` what waits, or `calls` for attention. */
  dot?: string;
  counts?: boolean;
  calls?: boolean;
  /** The name of its badge "新". */
  badge?: string;
  /** The name of the plate that tells how long it goes on. */
  time?: string;

  /** Where a tap leads, or all that a tap does. */
  opens: Way | ((tile: EntryTile) => void);
  /** A lobby begins: the entry asks and listens for what shows it and its dot. */
  start?(tile: EntryTile): void;
  /** The events that its panel takes for it on the UI bus. */
  hears?(tile: EntryTile): Hears;
}

/** The address of a picture that only the lobby's entries have. */
export const picture = (name: string): string => `hall:res/texture/entries/${name}`;
