import { posix } from 'node:path';

/** The layers of `src/`, from the lowest up. Those in one row may use each other. */
const LAYERS = [
  ['engine'],
  ['kit'],
  ['framework'],
  ['net'],
  ['session', 'platform'],
  ['startup', 'lobby'],
  ['games'],
];
/** The floors inside the lobby. */
const FLOORS = ['base', 'features', 'shell'];

/** The entry of the local servers. They share the client's definitions, which load without its engine. */
const SERVERS = 'practice/main.ts';
const ENGINE = 'engine/index.ts';

/** Both ends are cut into their names: below `src/`, or with "practice" in front; a package begins with "npm". */
export interface Import {
  from: string[];
  to: string[];
  isType: boolean;
}

const layerOf = ([layer]: string[]): number => LAYERS.findIndex(row => row.includes(layer));
const floorOf = ([layer, floor]: string[]): number => (layer === 'lobby' ? FLOORS.indexOf(floor) : -1);
const featureOf = ([layer, floor, name]: string[]) => layer === 'lobby' && floor === 'features' && name;
const gameOf = ([layer, game]: string[]) => layer === 'games' && game;

/** Each rule says which imports break it. */
const RULES: Record<string, (one: Import) => boolean> = {
  'Imports run downwards only.': ({ from, to }) => layerOf(to) > layerOf(from),
  'Only engine/render knows the renderer.': ({ from, to }) =>
    to[0] === 'npm' && to[1] === 'pixi.js' && !from.join('/').startsWith('engine/render/'),

  'In the lobby the base lies below the features, and these below the shell.': ({ from, to }) =>
    from[0] === 'lobby' && floorOf(to) > floorOf(from),
  "Nothing uses the lobby's shell.": ({ from, to }) => from[0] === 'startup' && to[1] === 'shell',
  'A feature is used through its index.ts.': ({ from, to }) =>
    !!featureOf(to) && featureOf(to) !== featureOf(from) && !gameOf(from) && (to[3] ?? 'index') !== 'index',

  'Games reach the lobby through Hall alone; types may be imported.': ({ from, to, isType }) =>
    !!gameOf(from) && ['lobby', 'startup'].includes(to[0]) && !isType,
  'A game uses games/common, and no other game.': ({ from, to }) =>
    !!gameOf(from) && !!gameOf(to) && ![gameOf(from), 'common'].includes(gameOf(to)),
  'A model imports no view.': ({ from, to }) => from.includes('model') && !!gameOf(to) && to[2] === 'views',
  "A table's views read TableData, and never reach the records that it reads.": ({ from, to }) =>
    !!gameOf(from) && from[2] === 'views' && to.slice(2).join('/') === 'model/table/table',
};

const STATEMENT = /^(?:import|export)\s+(?:([^;'=]*?)\s*from\s*)?'([^']+)'|\bimport\(\s*'([^']+)'/gm;
const TYPES_ONLY = /^type\b|^\{(\s*type [^,}]+,?)+\s*\}$/;

/** What the text of a file imports. */
export function importsOf(file: string, text: string): Import[] {
  return [...text.matchAll(STATEMENT)].map(([, names = '', named, loaded]) => ({
    from: file.split('/'),
    to: pathOf(named ?? loaded, file).split('/'),
    isType: TYPES_ONLY.test(names),
  }));
}

function pathOf(module: string, file: string): string {
  if (module.startsWith('#')) return module.slice(1);
  return module.startsWith('.') ? posix.join(file, '..', module) : `npm/${module}`;
}

/** Tests, and what only they and the gallery use, may import anything; so may what stands above the layers. */
const isBound = ({ from }: Import): boolean =>
  layerOf(from) >= 0 && !/\.(test|fixture|samples?)\.tsx?$/.test(from.join('/'));

/** One line for each broken rule. */
export function faultsOf(all: Import[]): string[] {
  const imports = all.filter(isBound);
  const broken = imports.flatMap(one =>
    Object.entries(RULES)
      .filter(([, isBroken]) => isBroken(one))
      .map(([rule]) => `src/${one.from.join('/')} imports ${one.to.join('/')}: ${rule}`),
  );
  const circle = circleOfFeatures(imports);
  if (circle) broken.push(`Features use each other in a circle: ${circle.join(' > ')}.`);
  const way = wayToEngine(all);
  if (way) broken.push(`The local servers may not load the engine: ${way.join(' > ')}.`);
  return broken;
}

/** The shortest way on which the servers would load the whole engine, file by file. */
function wayToEngine(all: Import[]): string[] | undefined {
  const loads = new Map<string, string[]>(all.map(({ from }) => [from.join('/'), []]));
  for (const { from, to, isType } of all) {
    const path = to.join('/');
    const file = [`${path}.ts`, `${path}.tsx`, `${path}/index.ts`].find(name => loads.has(name));
    if (file && !isType) loads.get(from.join('/'))!.push(file);
  }
  const ways = [[SERVERS]];
  const met = new Set<string>();
  for (const way of ways) {
    const file = way[way.length - 1];
    if (file === ENGINE) return way;
    if (!met.has(file)) ways.push(...(loads.get(file) ?? []).map(next => [...way, next]));
    met.add(file);
  }
}

function circleOfFeatures(imports: Import[]): string[] | undefined {
  const uses = new Map<string, Set<string>>();
  for (const { from, to } of imports) {
    const [user, used] = [featureOf(from), featureOf(to)];
    if (user && used && user !== used) uses.set(user, new Set(uses.get(user)).add(used));
  }
  const follow = (way: string[], next: Iterable<string>): string[] | undefined =>
    [...next]
      .map(name =>
        way.includes(name)
          ? [...way.slice(way.indexOf(name)), name]
          : follow([...way, name], uses.get(name) ?? []),
      )
      .find(Boolean);
  return follow([], uses.keys());
}
