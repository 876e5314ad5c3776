import { type EventArgs, Events } from './events';

/** The bus of one feature module. */
class ModuleBus<M extends EventArgs = EventArgs> extends Events<M> {
  emit = this.trigger;
  onNew = this.bindLast;
}

/** The buses of the feature modules, by module name. */
export class ModuleEvent {
  private static shared?: ModuleEvent;

  static new(): ModuleEvent {
    return (ModuleEvent.shared ??= new ModuleEvent());
  }

  eventMaps = new Map<string, ModuleBus>();

  Module<M extends EventArgs = EventArgs>(name: string): ModuleBus<M> {
    let bus = this.eventMaps.get(name);
    if (!bus) this.eventMaps.set(name, (bus = new ModuleBus()));
    return bus as unknown as ModuleBus<M>;
  }
}

declare global {
  var moduleEvent: ModuleEvent;
}

export const MEvents = ModuleEvent.new();
globalThis.moduleEvent = MEvents;
