interface Named {
  name: string;
  new?(): unknown;
}

/** A service is missing when the module that adds it was not loaded; its user should learn which one. */
const tellingOfGaps = (registry: string): ProxyHandler<BaseProxy> => ({
  get(services, name) {
    if (typeof name === 'string' && !(name in services))
      throw new Error(`${registry} has no service "${name}"`);
    return Reflect.get(services, name);
  },
});

/** A registry of services by name, so that those who use a service need not import who offers it. */
export class BaseProxy {
  static baseProxyMap = new Map<string, BaseProxy>();

  /** The one registry of a name. */
  static new(name = 'hall'): BaseProxy {
    let registry = BaseProxy.baseProxyMap.get(name);
    if (!registry)
      BaseProxy.baseProxyMap.set(name, (registry = new Proxy(new BaseProxy(), tellingOfGaps(name))));
    return registry;
  }

  /** Offers a value under a name, or an object under its own; a class with a shared instance offers that instance. */
  add(name: string, value: unknown): void;
  add(offered: Named): void;
  add(offered: string | Named, value?: unknown): void {
    if (typeof offered === 'string') Reflect.set(this, offered, value);
    else Reflect.set(this, offered.name, offered.new ? offered.new() : offered);
  }

  remove(member: string | Named): void {
    Reflect.deleteProperty(this, typeof member === 'string' ? member : member.name);
  }
}

/**
 * What `Hall` offers. Whoever adds a service declares it:
 * `declare module '#framework/hall' { interface HallServices { RoomData: RoomData } }`.
 */
export interface HallServices extends BaseProxy {}

/** The services of the lobby, which the games reach through here alone. */
export const Hall = BaseProxy.new('Hall') as HallServices;
