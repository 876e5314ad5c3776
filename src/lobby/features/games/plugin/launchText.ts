/*
 * Builds the JSON text that a plug-in game receives at its start, out of the player's session, the
 * client's configuration and facts about the host app. Two choices shape the keys: the game, which
 * decides on the _Old ones and the source of cpsID, and the build, which decides on the names for
 * payment.
 */
import { analyticsController } from '#framework/analytics/analyticsController';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { isPlatFormGW } from '#framework/util/builds';
import { getPackageName } from '#framework/util/hostInfo';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { RePluginSdk } from '#platform/plugins/rePluginSdk';
import { UserData } from '#session/userData';

/** With what a plug-in game logs the player in, and where it leads him back to. It holds his session: never log it. */
export function launchTextOf(gameId: number): string {
  // Spreading false adds no key, so the text for other games lacks the _Old ones altogether
  // instead of carrying them empty.
  const isOld = gameId === GameIDList.PZBY;
  const { areaId, numId, skAreaidId, skNumberId, skSessionTime, skUserId, ssid, userId } = UserData;
  const { channeltype } = GameConfig;
  return JSON.stringify({
    uaalType: 'shuangkou',
    deviceID: analyticsController.deviceID,
    userID: userId,
    numID: numId,
    areaID: areaId,
    ...(isOld && { userID_Old: skUserId, numID_Old: skNumberId, areaID_Old: skAreaidId }),
    sessionID: `{${ssid}}`,
    channelID: channeltype,
    ...(isOld
      ? { cpsID: channeltype, sessionTime_Old: skSessionTime }
      : { cpsID: RePluginSdk.getZelofishCpsId() }),
    ...(isPlatFormGW()
      ? { aliPay: 'alipayopen_pay', wechatPay: 'weixin_pay' }
      : { thirdPay: 'payForProduct' }),
    hostPackageName: getPackageName(),
    hostActivity: deployment.hostActivity,
  });
}
