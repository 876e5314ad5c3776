import { AccountComp } from './AccountComp';
import type { BaseComp } from './BaseComp';
import { LoginType } from './codes';
import { SessiongComp } from './SessiongComp';
import { SessionMD5Comp } from './SessionMD5Comp';

/** What logs in for each login type; it gets its manager's name. Those of a host join when their module loads. */
export const loginComponents = new Map<LoginType, new (name: string) => BaseComp>([
  [LoginType.account, AccountComp],
  [LoginType.vkr, AccountComp],
  [LoginType.session, SessiongComp],
  [LoginType.sessionMD5, SessionMD5Comp],
]);
