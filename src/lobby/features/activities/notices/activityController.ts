import { GameConfig } from '#framework/config/gameConfig';
import { readLocalData, saveLocalData } from '#framework/util/playerRecords';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import { aiHeadController } from '#lobby/features/profile/index';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import { type AdGroups, type AdList, AdPosition, adsIn, LOBBY_ADS, readAdGroups, type ServerAd } from './ads';

/** Kept for the device, whoever plays. */
const seenVersionKey = (id: number): string => `ZW_UIMESSAGE_VERSION_${AdPosition.actInfo}_${id}`;

/** An ad is shown only if the player can get to what it is for. */
function isShowOneActivityInfo({ subgameid, cmddata: { gameid = 0, classfunc } }: ServerAd): boolean {
  if (!gameid && !subgameid) return false;
  if (gameid > 0 && gameid !== GameConfig.lobbyid) return HallData.getHasLoaclGame(gameid);
  if (classfunc === 'ExchangeLayer') return HallData.getExchangeShowVisivle();
  return classfunc !== 'aiHead' || aiHeadController.canUseAiHead();
}

/** Fetches the lobby's announcements and activities, and knows which of them the player has yet to look at. */
class ActivityController extends ActivityClient<{ activityRedPoint: [count?: number] }> {
  readonly className = 'ActivityController';
  protected override readonly service = 'operations';
  private readonly lists = visitState(
    (): Record<AdList, ServerAd[]> => ({ popInfo: [], actInfo: [], subGameInfo: [] }),
  );

  /** Without an answer the lists stay as they are. */
  getAnnounceList(): void {
    const { channelid, lobbyid: gameid } = GameConfig;
    const fields = { channelid, gameid, adclass: LOBBY_ADS, numid: UserData.numid };
    this.ask('ads/get', fields, readAdGroups, ({ code, data }) => code === 0 && data && this.take(data), {
      isOpen: true,
    });
  }

  /** In the service's order. */
  getActivityHttpInfo(list: AdList): readonly ServerAd[] {
    return this.lists[list];
  }

  /** Whether an ad of the activity centre has a red point. */
  isNew({ id, cmdtype = 0, version }: ServerAd): boolean {
    return cmdtype > 0 && String(readLocalData(seenVersionKey(id), '0')) !== version;
  }

  /** The player has seen this version. */
  setLocalActInfoMsgVersion(id: number, version = '0'): void {
    saveLocalData(seenVersionKey(id), version);
    this.tellRedPoints();
  }

  private take(groups: AdGroups): void {
    for (const list of Object.keys(AdPosition) as AdList[])
      this.lists[list] = adsIn(groups, list, Math.random).filter(isShowOneActivityInfo);
    if (this.lists.popInfo[0]?.cmddata.showtimes) lobbyPopUpController.addPopLayer('popUpLayer');
    if (this.lists.actInfo[0]?.cmddata.showtimes) lobbyPopUpController.addPopLayer('activityLayer');
    this.tellRedPoints();
  }

  private tellRedPoints(): void {
    this.HandleMsg('activityRedPoint', this.lists.actInfo.filter(ad => this.isNew(ad)).length);
  }
}

export const activityController = new ActivityController();
