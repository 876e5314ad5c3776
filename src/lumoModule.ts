/** The framework in one import, for bundles that are written against it as a whole. Loading it also puts the hosts' bridges in place. */
export { List, ListItem } from '#engine';
export { AnalyticsControl, analyticsController } from '#framework/analytics/analyticsController';
export { BugreportController, bugreportController } from '#framework/analytics/bugreportController';
export { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
export { TK_ID } from '#framework/analytics/ids';
export { ThinkDataSDKConfig } from '#framework/analytics/thinkDataSDKConfig';
export { Anim } from '#framework/anim/anim';
export { CefUtil } from '#framework/bridges/cefUtil';
export { LocalData } from '#framework/bridges/localData';
export { BundleUtil } from '#framework/bundles/bundleUtil';
export { ChannelListID } from '#framework/config/channel';
export { ChargeSourceUtil, ProductSource, SubProductSource } from '#framework/config/chargeSource';
export {
  BaoTiLeiXingID,
  SkinCommonBundleName,
  SkinCommonName,
  UniquePackageName,
} from '#framework/config/edition';
export { GameConfig } from '#framework/config/gameConfig';
export { GlobalData } from '#framework/config/globalData';
export { PLATFORM, Platform } from '#framework/config/platform';
export { RealNameGameId } from '#framework/config/realNameGameId';
export { ReviewConfig, ReviewType, TEST_FLAG } from '#framework/config/review';
export { SceneName } from '#framework/config/sceneName';
export { Srs, VkrClientKey } from '#framework/config/servers';
export { DataUI } from '#framework/events/dataUI';
export { EM, EventManger } from '#framework/events/eventManger';
export { Events } from '#framework/events/events';
export { EventTarget } from '#framework/events/eventTarget';
export { MEvents, ModuleEvent } from '#framework/events/moduleEvent';
export { featureModule as lumoModule } from '#framework/featureModule';
export { Format } from '#framework/format/format';
export { StringUtils } from '#framework/format/stringUtils';
export { UrlUtil } from '#framework/format/urlUtil';
export { Hall } from '#framework/hall';
export { Net } from '#framework/http/net';
export { PageViewUtil } from '#framework/lists/pageViewUtil';
export { RepeatScrollViewComponent } from '#framework/lists/repeatScrollView';
export { ScrollViewUtil } from '#framework/lists/scrollViewUtil';
export { ChatUtil } from '#framework/screen/chatUtil';
export { MouseUtil } from '#framework/screen/mouseUtil';
export { RenderUtil } from '#framework/screen/renderUtil';
export { ScreenUtil } from '#framework/screen/screenUtil';
export { audiomanager } from '#framework/sound/audiomanager';
export { sound } from '#framework/sound/sound';
export { EnvUtil } from '#framework/start/envUtil';
export { Index } from '#framework/start/index';
export { LoginWebModeConfig } from '#framework/start/loginWebModeConfig';
export { ByteToDimString, IsUTF8, TextDecoderGBK, TextEncoderGBK } from '#framework/text/gbk';
export { pfbm } from '#framework/ui/pfbm';
export { PrefabManger } from '#framework/ui/prefabManger';
export { activeUIEmit } from '#framework/uibus/activeUIEmit';
export { UIEmit } from '#framework/uibus/uiEmit';
export { Util } from '#framework/util';
export { baseUI } from '#framework/views/baseUI';
export { ViewBase } from '#framework/views/viewBase';
export { Connect, connect } from '#net/connection/Connect';
export { Socket } from '#net/connection/Socket';
export { SocketBase } from '#net/connection/SocketBase';
export { SocketBaseCef } from '#net/relay/SocketBaseCef';
export { toolController } from '#net/roomTree/toolController';
export { ToolController } from '#net/roomTree/treeDownload';
export { RePluginSdk } from '#platform/plugins/rePluginSdk';
export { WVEventName, WVNormalEventName, WVSysEventId, WVUtilType } from '#platform/webHost/wvNames';
export { WVUtil } from '#platform/webHost/wvUtil';
export { WxLoginCode } from '#platform/weChat/wxLoginCode';
export { WxUtil } from '#platform/weChat/wxUtil';
