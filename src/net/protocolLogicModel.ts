import { MEvents } from '#framework/events/moduleEvent';
import { onePerName } from '#framework/util/onePerName';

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

  static readonly getInstance = onePerName(ProtocolLogicManager);

  readonly ModuleName = ModuleName;
  readonly SRS = {};

  constructor(readonly name: string) {}

  init(): void {}

  addProtocol(): void {}
}

export { featureModule as ProtocolLogicModule } from '#framework/featureModule';
