import settings from '#settings';

/** Outside services that a deployment can do without. */
interface Services {
  analytics?: {
    /** Takes the client's own event reports, at "/tqrd/json". */
    receiver: string;
    /** Project ids and receivers of the analytics client; the first pair serves the collection edition. */
    projects: [string, string];
    hosts: [string, string];
  };
  /** The mahjong edition's application id for payments inside WeChat. */
  wechatPayAppId?: number;
}

export const services: Services = settings as object;
