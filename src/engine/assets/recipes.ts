import type { Entry } from './bundle';
import type { Recipe } from './picture';

type Drawing = NonNullable<Entry['picture']>;

let find: (bundle: string, path: string) => Recipe | null = () => null;

/** Tells how to draw pictures that no bundle lists; answers nothing for a path that it does not know. */
export function setPictureRecipes(recipes: typeof find): void {
  find = recipes;
}

/** What was asked for and is neither a file nor known to the recipes. */
export const missingPictures = new Set<string>();

export function pictureFallback(bundle: string, path: string): Drawing {
  let recipe = find(bundle, path);
  if (!recipe) {
    missingPictures.add(`${bundle}:${path}`);
    recipe = placeholder(path);
  }
  return { width: recipe.size[0], height: recipe.size[1], source: { recipe } };
}

const placeholder = (path: string): Recipe => ({
  size: [96, 96],
  layers: [
    {
      text: path.slice(path.lastIndexOf('/') + 1),
      at: [48, 48],
      size: 20,
      color: '#E4483A',
      outline: '#FFFBF0',
    },
  ],
});
