/** What the other modules use of the login. */

import './weChatMiniGameComp';
import './weChatWebComp';

export { UserData } from '../userData';
export type { LoginCallback, RefusedReply } from './BaseComp';
export { ClientType, LoginType, UserType, WXAuthType } from './codes';
export { dependentLinks } from './dependentLinks';
export { LoginManager } from './LoginManager';
export { LoginData, THIRD_LOGIN_TYPE } from './loginData';
export { EventName, type ReconnectNotice } from './loginEvents';
export { LoginErrorCodeMsg, LoginStateErrorCode } from './refusals';
