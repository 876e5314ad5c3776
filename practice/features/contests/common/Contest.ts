import type { Feature } from '../../../gateway/Feature';
import type { World } from '../../../gateway/World';

export interface Contest extends Feature {
  title: string;
  /** What would else have to be waited for, by the text of its button: `{ 'End the month': endMonth }`. */
  shortcuts: Readonly<Record<string, (world: World) => void>>;
  /** What the page tells of the moment. */
  notes?(world: World): string[];
}
