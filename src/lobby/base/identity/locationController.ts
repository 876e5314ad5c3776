import { formatDateString } from '#framework/format/dateTexts';
import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';
import { ActivityClient } from '../requests/activityClient';
import { type Reply, replyWith } from '../requests/answers';

/** Per player: the day of the last answer, and the answer. */
const DAY = 'ZW_DATA_IP_DATA';
const ANSWER = 'ZW_DATA_IP_INFO';

export const readPlace = read.record({ country: read.text, province: read.text, city: read.text });

type LocationMessages = { locationInfo: [place: string] };

/** Knows where the player is, as far as the address of his link tells. */
class LocationController extends ActivityClient<LocationMessages> {
  readonly className = 'LocationController';
  protected override readonly service = 'operations';
  szCountry = '';
  szProvince = '';
  szCity = '';

  /** Asks once a day. */
  reqLocationByIP(): void {
    const { areaid, numid } = UserData;
    const take = (reply: Reply<read.Read<typeof readPlace>>) => this.respLocationByIP(reply);
    if (readLocalDataByNumid(numid, DAY) === formatDateString())
      take(replyWith(readPlace)(readLocalDataByNumid(numid, ANSWER)));
    else this.ask('extendinfo/getipinfo', { areaid, numid }, readPlace, take, { isOpen: true });
  }

  private respLocationByIP(reply: Reply<read.Read<typeof readPlace>>): void {
    if (reply.code !== 0) return;
    const { country = '', province = '', city = '' } = reply.data ?? {};
    Object.assign(this, { szCountry: country, szProvince: province, szCity: city });
    saveLocalDataByNumid(UserData.numid, ANSWER, reply);
    saveLocalDataByNumid(UserData.numid, DAY, formatDateString());
    this.HandleMsg('locationInfo', this.getIPLocationString(' '));
  }

  /** Province and city at home, the country abroad. */
  getIPLocationString(separator = ''): string {
    const isHome = /中国|中华/.test(this.szCountry);
    return isHome ? this.szProvince + separator + this.szCity : this.szCountry;
  }
}

export const locationController = new LocationController();

declare module '#framework/hall' {
  interface HallServices {
    locationController: LocationController;
  }
}

Hall.add('locationController', locationController);
