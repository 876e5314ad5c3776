/** What the other modules use of the login. */

import './weChatMiniGameComp';
import './weChatWebComp';

export { UserData } from '../userData';
export { type LoginCallback, NO_LINK, type RefusedReply } from './BaseComp';
export { LoginType, UserType, WXAuthType } from './codes';
export { NO_ANSWER } from './GatewayLink';
export { LoginManager } from './LoginManager';
export { LoginData, THIRD_LOGIN_TYPE } from './loginData';
export { EventName, type ReconnectNotice } from './loginEvents';
export { LoginErrorCodeMsg, LoginStateErrorCode, TOLD_BY_SERVER } from './refusals';
