import { GameConfig } from '#framework/config/gameConfig';
import { HallData } from '#lobby/base/data/hallData';
import { itemsOf, ProductItemList } from '#lobby/base/purchase/index';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import { type Ad, type AdGroups, readAdGroups, SHOP_ADS } from './ads';

const MOST_BANNERS = 3;
const PROPS: unknown[] = [ProductItemList.PROP_NORMAL, ProductItemList.PROP_TIME];

/** Fetches and keeps what is advertised among the shop's special offers. */
class ShopTeHuiController extends ActivityClient<{ getShopTeHuiInfo: [] }> {
  readonly className = 'shopTeHuiController';
  protected override readonly service = 'operations';
  /** The ads tell what this player has bought today. There are none until the service has answered. */
  readonly known = visitState((): { groups?: AdGroups } => ({}));

  getShopTeHuiInfo(): void {
    const { channelid, lobbyid: gameid } = GameConfig;
    const fields = { channelid, gameid, adclass: SHOP_ADS, numid: UserData.numid };
    const keep = ({ code, data = [] }: { code: number; data?: AdGroups }) => {
      if (code === 0) this.known.groups = data;
      this.HandleMsg('getShopTeHuiInfo');
    };
    this.ask('ads/get', fields, readAdGroups, keep, { isOpen: true });
  }

  getBanner(): Ad[] | null {
    const isOpen = ({ cmddata }: Ad) => cmddata.jump !== 'shouchong' || HallData.getUserIsFisrtCharge();
    const group = this.known.groups?.find(({ position }) => position === 'Banner');
    return group?.ads.filter(isOpen).slice(0, MOST_BANNERS) ?? null;
  }

  readonly getTheme = (): Ad | null => this.firstAt('Theme');
  readonly getDeal1 = (): Ad | null => this.firstAt('Deal1');
  readonly getDeal2 = (): Ad | null => this.firstAt('Deal2');

  /** Whether an offer brings the prop along with its main item. */
  checkHasSpecialPropId(id: number | string): boolean {
    return [...(this.getBanner() ?? []), this.getTheme(), this.getDeal1(), this.getDeal2()]
      .flatMap(ad => (ad?.goodsinfo ? itemsOf(ad.goodsinfo).slice(1) : []))
      .some(({ type, propid }) => PROPS.includes(type) && propid === Number(id));
  }

  private firstAt(place: string): Ad | null {
    return this.known.groups?.find(({ position, ads }) => position === place && ads.length)?.ads[0] ?? null;
  }
}

export const shopTeHuiController = new ShopTeHuiController();
