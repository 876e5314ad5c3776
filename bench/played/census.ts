import type { CDPSession } from 'playwright-core';

/** What is alive in a page, wherever it hangs. */
export type Census = Record<'heap' | 'nodes' | 'textures' | 'listeners' | 'timers', number>;

interface HeapSnapshot {
  snapshot: {
    meta: { node_fields: string[]; node_types: [string[]]; edge_fields: string[]; edge_types: [string[]] };
  };
  nodes: number[];
  edges: number[];
  strings: string[];
}

interface Thing {
  type: string;
  name: string;
  size: number;
  fields: string[];
}

/** The build renames classes, but not their fields. The browser's own objects go by their names. */
const KINDS: [kind: keyof Census, is: (thing: Thing) => boolean][] = [
  ['nodes', having('children', 'components', 'tags')],
  ['textures', having('_source', 'uvs')],
  ['listeners', having('fn', 'ctx')],
  ['listeners', having('callback', 'kValue')],
  ['listeners', named(/^(blink::)?(JS)?EventListener$/)],
  ['timers', having('owner', 'fn', 'over')],
  ['timers', having('steps', 'target')],
  ['timers', named(/^(blink::)?DOMTimer$/)],
];

/** Compiled code grows as more of the client gets hot, and the browser's own objects are not ours to free. */
const DATA = /^(object|closure|array|regexp|number|.*string)$/;

function having(...fields: string[]) {
  return (thing: Thing) => fields.every(field => thing.fields.includes(field));
}

function named(name: RegExp) {
  return (thing: Thing) => thing.type === 'native' && name.test(thing.name);
}

/** Counts in a snapshot of the heap, which holds no garbage. `heap` is in kB. */
export async function takeCensus(devTools: CDPSession): Promise<Census> {
  const census = { heap: 0, nodes: 0, textures: 0, listeners: 0, timers: 0 };
  for (const thing of thingsIn(await snapshotOf(devTools))) {
    if (DATA.test(thing.type)) census.heap += thing.size / 1024;
    for (const [kind, is] of KINDS) if (is(thing)) census[kind]++;
  }
  return census;
}

async function snapshotOf(devTools: CDPSession): Promise<HeapSnapshot> {
  const chunks: string[] = [];
  const keep = ({ chunk }: { chunk: string }) => chunks.push(chunk);
  // The console holds on to whatever was logged, but only while somebody looks at it.
  await devTools.send('Runtime.discardConsoleEntries');
  devTools.on('HeapProfiler.addHeapSnapshotChunk', keep);
  await devTools.send('HeapProfiler.takeHeapSnapshot');
  devTools.off('HeapProfiler.addHeapSnapshotChunk', keep);
  return JSON.parse(chunks.join(''));
}

function* thingsIn({ snapshot: { meta }, nodes, edges, strings }: HeapSnapshot): Generator<Thing> {
  const [type, name, size, edgeCount] = ['type', 'name', 'self_size', 'edge_count'].map(field =>
    meta.node_fields.indexOf(field),
  );
  const property = meta.edge_types[0].indexOf('property');
  for (let at = 0, edge = 0; at < nodes.length; at += meta.node_fields.length) {
    const fields: string[] = [];
    // An edge begins with its type and its name.
    for (let left = nodes[at + edgeCount]; left > 0; left--, edge += meta.edge_fields.length)
      if (edges[edge] === property) fields.push(strings[edges[edge + 1]]);
    yield {
      type: meta.node_types[0][nodes[at + type]],
      name: strings[nodes[at + name]],
      size: nodes[at + size],
      fields,
    };
  }
}
