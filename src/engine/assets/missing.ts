import type { Entry } from './entries';
import type { RecipeText } from './picture';

/** What was asked for and is neither a file nor drawn from a recipe. */
export const missingPictures = new Set<string>();

/** A missing picture shows its name, and never stops a screen. */
export function placeholder(bundle: string, path: string): NonNullable<Entry['picture']> {
  missingPictures.add(`${bundle}:${path}`);
  const text = path.slice(path.lastIndexOf('/') + 1);
  const size: [number, number] = [96, 96];
  const layers = [{ text, at: [48, 48], size: 20, color: '#E4483A', outline: '#FFFBF0' } as RecipeText];
  return { width: size[0], height: size[1], source: { recipe: { size, layers } } };
}
