import { dirname, relative, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { assignChunks, type Roots } from './assignChunks.ts';
import { tableOf } from './bundleModules.ts';
import { bundleId, bundleNames, restId } from './bundlePlugin.ts';
import { firstBundles, lobbyBundles } from './firstBundles.ts';

const SOURCES = resolve(import.meta.dirname, '../src');

/** Screens in these folders are wanted in every lobby, and come with its scene. */
const LOBBY = /^lobby\/(base|shell)\//;

/** The folder whose screens come together: a game, a feature or one of its sub-folders, or else a layer. */
const FEATURE = /^(games\/[^/]+|lobby\/features\/[^/]+(\/[^/]+)?|[^/]+)/;

/** Cuts the code by when it is wanted. Left alone, the bundler makes a chunk of every screen and every shared scrap. */
export function chunkPlan(): { plugin: Plugin; nameOf(id: string): string | null } {
  let chunks = new Map<string, string>();
  const plugin: Plugin = {
    name: 'chunk-plan',
    apply: 'build',
    buildEnd() {
      const modules = [...this.getModuleIds()].flatMap(id => this.getModuleInfo(id) ?? []);
      const screensOf = (bundle: string) => this.getModuleInfo(tableOf(bundle))?.dynamicallyImportedIds ?? [];
      const pages = modules.filter(module => module.isEntry).map(module => module.id);
      const imported = modules.flatMap(module => module.dynamicallyImportedIds);
      const roots = rootsOf(pages, imported, screensOf);
      chunks = assignChunks(roots, id => this.getModuleInfo(id)?.importedIds ?? []);
    },
  };
  return { plugin, nameOf: id => chunks.get(id) ?? null };
}

function rootsOf(pages: string[], imported: string[], screensOf: (bundle: string) => string[]): Roots {
  const screens = bundleNames().flatMap(screensOf);
  const later = bundleNames().filter(name => ![...firstBundles, ...lobbyBundles].includes(name));
  const stages: Roots['stages'] = [
    ...firstBundles.map(name => ({ name, roots: [bundleId(name), ...screensOf(name)] })),
    ...lobbyBundles.map(name => ({ name, roots: [bundleId(name)] })),
    { name: 'lobby', roots: [...lobbyBundles.map(restId), ...screens.filter(id => LOBBY.test(placeOf(id)))] },
  ];
  const staged = new Set(stages.flatMap(stage => stage.roots));
  const features = new Map([
    ...screens.filter(id => !staged.has(id)).map(id => [id, featureOf(id)] as const),
    ...later.map(name => [bundleId(name), `bundle/${name}`] as const),
  ]);
  const others = [...new Set(imported)].filter(id => !staged.has(id) && !features.has(id));
  return { pages, others, stages, features };
}

const placeOf = (id: string): string => relative(SOURCES, id).replaceAll('\\', '/');
const featureOf = (id: string): string => FEATURE.exec(dirname(placeOf(id)))?.[0] ?? '';
