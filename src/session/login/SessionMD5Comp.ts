import { AccountComp } from './AccountComp';
import type { LoginOrder } from './BaseComp';
import { UserType } from './codes';

/** The player number as the account, and the session digest of an older package of the app as the password. */
export class SessionMD5Comp extends AccountComp {
  override login(order: LoginOrder): void {
    super.login({ ...order, userType: order.userType ?? UserType.sessionMD5 });
  }
}
