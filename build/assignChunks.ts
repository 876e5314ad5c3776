import { basename } from 'node:path';

/** The modules at which loading begins. */
export interface Roots {
  pages: string[];
  /** Imported on demand, and no part of a bundle. */
  others: string[];
  /** The steps on the way to the lobby, in their order. */
  stages: { name: string; roots: string[] }[];
  /** All further screens, each with the folder of those that come together with it. */
  features: Map<string, string>;
}

type Imports = (id: string) => readonly string[];

/**
 * Names the chunk of every module that a bundle needs. A module goes with the first that needs it; one that only
 * features need, with the folder that they have in common. So imports between chunks run one way, as those of modules do.
 */
export function assignChunks(
  { pages, others, stages, features }: Roots,
  imports: Imports,
): Map<string, string> {
  const named = (ids: string[]) => ids.map(id => [id, basename(id).replace(/\W.*/, '')] as const);
  const byPage = reach(named(pages), imports);
  const byOther = reach(named(others), imports);
  const byStage = reach(
    stages.flatMap(({ name, roots }) => roots.map(id => [id, name] as const)),
    imports,
  );
  const byFeature = reach([...features], imports);

  const chunkOf = (id: string): string => {
    const outside = byPage.get(id) ?? byOther.get(id);
    if (outside) return `${byPage.has(id) ? 'page' : 'with'}-${outside.join('-')}`;
    const [stage, ...laterStages] = byStage.get(id) ?? [];
    if (!stage) return commonFolder(byFeature.get(id) ?? []).join('-') || 'common';
    // What a bundle does when it is loaded must not happen because another one shares a module with it.
    const isShared = laterStages.length > 0 || byFeature.has(id);
    return isShared && stage !== stages.at(-1)?.name ? `${stage}-shared` : stage;
  };
  return new Map([...byStage.keys(), ...byFeature.keys()].map(id => [id, chunkOf(id)]));
}

/** For every module the labels of the roots that lead to it, in the order of the roots. */
function reach(roots: (readonly [id: string, label: string])[], imports: Imports): Map<string, string[]> {
  const labels = new Map<string, string[]>();
  const visit = (id: string, label: string): void => {
    const known = labels.get(id) ?? [];
    if (known.includes(label)) return;
    labels.set(id, [...known, label]);
    for (const next of imports(id)) visit(next, label);
  };
  for (const [id, label] of roots) visit(id, label);
  return labels;
}

function commonFolder(folders: string[]): string[] {
  const [first, ...rest] = folders.map(folder => folder.split('/'));
  const parting = first.findIndex((name, i) => rest.some(other => other[i] !== name));
  return parting < 0 ? first : first.slice(0, parting);
}
