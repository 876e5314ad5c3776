import { Component, component, Prefab } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { firstToUpperCase } from '#framework/util/plainTexts';

export type Told = [view: string, event: string, ...args: unknown[]];

export interface StandIns {
  /** By UI name: the views that lie on the layer besides the one of its own name. */
  layers: Record<string, string[]>;
  /** What is called on views directly; it is noted like an event. */
  methods: string[];
}

function standIn(className: string, methods: string[], note: (event: string, ...args: unknown[]) => void) {
  @activeUIEmit
  @component(className)
  class StandIn extends Component {
    override onListens(event: string, ...args: unknown[]): void {
      note(event, ...args);
    }
  }
  for (const method of methods) Reflect.set(StandIn.prototype, method, note.bind(null, method));
  return StandIn;
}

/** A table's layers, with views that only note what they are told. */
export function standInLayers(
  gameId: string,
  { layers, methods }: StandIns,
  told: Told[],
): Record<string, Prefab> {
  const viewOf = (view: string) =>
    standIn(`${firstToUpperCase(view)}_${gameId}`, methods, (...call) => told.push([view, ...call]));
  return Object.fromEntries(
    Object.entries(layers).map(([name, more]) => [
      name,
      new Prefab('node', { name, component: [name, ...more].map(viewOf) }, []),
    ]),
  );
}
