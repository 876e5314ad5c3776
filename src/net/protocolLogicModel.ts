import { MEvents } from '#framework/events/moduleEvent';

export const protocolLogicModelConfig = {
  ModuleName: 'protocolLogicModel',
  EventName: {},
  EventDataInterface: {},
};

const { ModuleName, EventName } = protocolLogicModelConfig;
const bus = MEvents.Module(ModuleName);

/** The protocol layer in the form that every feature module has. Its messages go through the connections' buses. */
export class ProtocolLogicManager {
  static readonly EventName = EventName;
  static readonly on = bus.on.bind(bus);
  static readonly onNew = bus.onNew.bind(bus);

  private static readonly instances = new Map<string, ProtocolLogicManager>();

  static getInstance(name = 'def'): ProtocolLogicManager {
    let manager = ProtocolLogicManager.instances.get(name);
    if (!manager) ProtocolLogicManager.instances.set(name, (manager = new ProtocolLogicManager(name)));
    return manager;
  }

  readonly ModuleName = ModuleName;
  readonly SRS = {};

  constructor(readonly name: string) {}

  init(): void {}

  addProtocol(): void {}
}

export const ProtocolLogicModule = {
  /** Makes each entry a global under its key. */
  add(entries: Readonly<Record<string, unknown>>): void {
    Object.assign(globalThis, entries);
  },
};
