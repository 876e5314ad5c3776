import { smallBgPath } from '#framework/bundles/loadImages';
import { GameConfig } from '#framework/config/gameConfig';
import { GlobalData } from '#framework/config/globalData';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { saveLocalDataByNumid } from '#framework/util/playerRecords';
import { connect } from '#net/connection/Connect';
import { describeMessage } from '#net/log';
import { Processid } from '#net/messages/Processid';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserData } from '#session/userData';
import { DressType, NEVER } from './catalogue/prop';
import { defaultDress } from './defaultDress';
import { PropConfig } from './propConfig';
import * as records from './propRecords';

const { ReqNewPlayerPropsData, ReqNewUseProps, RespNewUserProps, XYID } = ToolProtocol;

type PropsReply = ToolProtocol.RespNewPlayerPropsData;
/** A refusal by the client itself has only a flag. */
type UseReply = { flag: number; askid?: number };

/** What changes about the player's props, as the screens hear of it. */
type PropMessages = {
  /** The props that the bag doesn't mark as new. */
  LOCAL_BAG_RED_POINT: [seen: number[]];
  NormalPropInfo: [owned: typeof UserData.propInfo];
  DressPropInfo: [worn: typeof UserData.dressPropInfo];
  UserYbInfo: [diamonds: number];
  UserCharmInfo: [charm: number];
  HeadFramePropId: [id: number];
  LobbyBgPropId: [id: number];
  GameBgPropId: [id: number];
  TipsPropId: [id: number];
  RolePropId: [id: number];
  /** The reply's `askid` is the id of the prop that was used, where the request has said so. */
  UserUseProp: [reply: UseReply];
  /** A refusal. */
  UserPropInfoMsg: [reply: UseReply];
};

type WearEvent = Extract<keyof PropMessages, `${string}PropId`>;

/** What tells of a newly worn prop, and what keeps it. Card backs are read from `UserData` when they are drawn. */
const wearing: Record<number, [event: WearEvent, keep?: (id: number) => void]> = {
  [DressType.headFrame]: ['HeadFramePropId', records.setHeadFrameId],
  [DressType.lobbyBackground]: ['LobbyBgPropId', records.setLobbyBgId],
  [DressType.tableBackground]: ['GameBgPropId', records.setGameBgId],
  [DressType.bubble]: ['TipsPropId', records.setTipsBgId],
  [DressType.role]: ['RolePropId'],
};

/** The `askid` with which a prop is taken off because a free one takes its place. */
const REPLACED = 0;

const isFree = (id: number): boolean => PropConfig.getPropInfo(id)?.local === 1;

/** By rising key, as the entries of every record with numbers for keys. */
const entriesOf = <T>(record: Record<number, T>): [key: number, value: T][] =>
  Object.entries(record).map(([key, value]) => [Number(key), value]);

/**
 * Keeps the player's props and dress in step with the tool service. What everybody has, the service doesn't know:
 * the device alone remembers whether it is worn.
 */
class LobbyPropController extends ControllerChannel<PropMessages> {
  readonly className = 'LobbyPropController';
  /** The latest request's. It hears of every reply until the next request. */
  private callback?: (reply: PropsReply) => void;
  /** What the server has been asked to take off, and may still report: something free has taken its place. */
  private readonly replaced = new Set<number>();

  /** Everybody who listens has to subscribe again. */
  init(): void {
    this.clear();
    this.replaced.clear();
    connect.on(Processid.tool, XYID.kRespNewPlayerPropsData, this, this.respPropInfo, this.className);
    connect.on(Processid.tool, XYID.kRespNewUseProps, this, this.respUserProp, this.className);
    connect.on('socketRoom', 'reConnect', this, this.takeOffReplaced, this.className);
  }

  override clear(): void {
    connect.clearByKValue(this.className);
    super.clear();
  }

  /** Fetches props, dress, diamonds and charm. The callback comes before `UserData` has them. */
  reqNewProp(callback?: (reply: PropsReply) => void): void {
    this.callback = callback;
    connect.send(new ReqNewPlayerPropsData({ askid: 1, gameid: 0 }));
  }

  /** Uses a prop; one that is worn is put on with count 1 and taken off with 0. The reply brings `askid` back. */
  reqNewUseProps(askid: number, propid: number, count = 1, gameid = GameConfig.lobbyid, param = ''): void {
    const { channelid } = GameConfig;
    connect.send(new ReqNewUseProps({ askid, gameid, channelid, propid, count, param }));
  }

  /** Puts a prop on, or with count 0 takes it off. What everybody has can only be replaced. */
  reqDress(askid: number, propid: number, count = 1): void {
    const prop = PropConfig.getPropInfo(propid);
    if (!prop) this.HandleMsg('UserPropInfoMsg', { flag: 1 });
    else if (!isFree(propid)) {
      if (count) this.replaced.delete(propid);
      this.reqNewUseProps(askid, propid, count);
    } else if (count === 1) this.dressFree(propid, prop.type!);
  }

  /** The player has looked at a new prop. */
  reqTouchNewProp(propid: number): void {
    const seen = [...records.readLocalPropInfo(), propid];
    records.saveLocalPropInfo(seen);
    records.saveLocalTouchPropInfo([...records.readLocalTouchPropInfo(), propid]);
    this.HandleMsg('LOCAL_BAG_RED_POINT', seen);
  }

  getAllLocalProp = records.readLocalPropInfo;
  getAllTouchLocalProp = records.readLocalTouchPropInfo;

  private respPropInfo(reply: PropsReply): void {
    this.callback?.(reply);
    UserData.setLobbyPropData(reply);
    const { dressPropInfo, propInfo } = UserData;

    // The server's dress goes before the device's.
    const chosen = records.readLocalDressInfo();
    for (const [type, { props_id }] of entriesOf(dressPropInfo))
      if (this.replaced.has(props_id)) delete dressPropInfo[type];
      else chosen[type] = props_id;
    for (const [type, id] of entriesOf(chosen)) {
      if (type === DressType.lobbyBackground) this.keepWallpaper(id);
      if (isFree(id)) dressPropInfo[type] = { props_id: id };
    }
    for (const [type, id] of defaultDress()) dressPropInfo[type] ??= { props_id: id };
    for (const id of PropConfig.getAllFreePropInfo()) propInfo[id] = { timeend: NEVER };
    for (const [type, { props_id }] of entriesOf(dressPropInfo)) this.wear(type, props_id);
    records.saveLocalDressInfo(chosen);

    const known = records.readLocalPropInfo().filter(id => id in propInfo);
    const seen = known.length ? known : Object.keys(propInfo).map(Number);
    records.saveLocalPropInfo(seen);
    this.HandleMsg('LOCAL_BAG_RED_POINT', seen);
    this.HandleMsg('NormalPropInfo', propInfo);
    this.HandleMsg('DressPropInfo', dressPropInfo);
    this.HandleMsg('UserYbInfo', UserData.yb);
    this.HandleMsg('UserCharmInfo', UserData.charm);
  }

  private respUserProp(reply: ToolProtocol.RespNewUserProps): void {
    console.log('使用了道具的返回：', describeMessage(reply));
    if (reply.askid === REPLACED) this.replaced.clear();
    if (reply.flag !== RespNewUserProps.FLAG.SUCCESS) return void this.HandleMsg('UserPropInfoMsg', reply);
    this.reqNewProp();
    this.HandleMsg('UserUseProp', reply);
  }

  private dressFree(id: number, type: number): void {
    const chosen = records.readLocalDressInfo();
    chosen[type] = id;
    const before = UserData.dressPropInfo[type]?.props_id;
    // The server has to forget the prop that it knows of.
    if (before && PropConfig.getPropInfo(before) && !isFree(before)) {
      this.replaced.add(before);
      this.reqNewUseProps(REPLACED, before, 0);
    }
    UserData.dressPropInfo[type] = { props_id: id };
    if (type === DressType.lobbyBackground) this.keepWallpaper(id);
    records.saveLocalDressInfo(chosen);
    this.wear(type, id);
    this.HandleMsg('DressPropInfo', UserData.dressPropInfo);
    this.HandleMsg('NormalPropInfo', UserData.propInfo);
  }

  /** A lost link may have taken the request or its answer along. */
  private takeOffReplaced(): void {
    for (const id of this.replaced) this.reqNewUseProps(REPLACED, id, 0);
  }

  private wear(type: number, id: number): void {
    const [event, keep] = wearing[type] ?? [];
    keep?.(id);
    if (event) this.HandleMsg(event, id);
  }

  /** The login scene has the wallpaper's small picture ready for the lobby. */
  private keepWallpaper(id: number): void {
    const picture = PropConfig.lobbyFashionBgProp[id]?.pic;
    if (picture === undefined) return;
    const small = smallBgPath(picture);
    saveLocalDataByNumid(UserData.numid, 'ZW_LOBBY_STROESCENEBG_BIZHI_PATH', small);
  }
}

export const lobbyPropController = new LobbyPropController();

declare module '#framework/hall' {
  interface HallServices {
    lobbyPropController: LobbyPropController;
  }
}

Hall.add('lobbyPropController', lobbyPropController);
GlobalData.addData('PropController', lobbyPropController);
