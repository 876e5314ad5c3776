import { GameConfig } from '#framework/config/index';
import * as read from '#framework/format/read';
import { playerGameDataController } from '#lobby/base/identity/index';
import { ActivityClient, type Answer, sessionText } from '#lobby/base/requests/activityClient';
import { inParts, type OnReply, type Reply, telling } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import { type Granted, type PassPage, type PassState, readGranted, readPage, readState } from './records';
import { rivEvivEdavData } from './rivEvivEdavData';

/** This service takes its claims like questions. */
const BY_ADDRESS = { method: 'GET' } as const;

const refreshGold = (): void => playerGameDataController.reqNewGameInfo();

const call = (name: string, fields?: object): [path: string, fields: object] => [
  `202209/skksl/${name}`,
  { numid: UserData.numid, ssid: sessionText(), ...fields },
];

/** The season's battle pass. */
class RivEvivEdavController extends ActivityClient<{ showRivEvivEdavRed: [] }> {
  readonly className = 'RivEvivEdavController';

  /** Its listeners stay. */
  override init(): void {}

  getActivePageInfo(answer: OnReply<PassPage>): void {
    const keep = ({ data }: Reply<PassPage>) => data && rivEvivEdavData.setActivePageData(data);
    this.ask(...call('index', { channelid: GameConfig.channelid }), readPage, telling(keep, inParts(answer)));
  }

  getReddot(answer?: OnReply<PassState>): void {
    const keep = ({ data }: Reply<PassState>) => {
      rivEvivEdavData.setActiveReddot(data ?? null);
      this.HandleMsg('showRivEvivEdavRed');
    };
    this.ask(...call('reddot'), readState, telling(keep, inParts(answer)));
  }

  /** The cost is that of all the levels, in diamonds. */
  getBuylevel(cost: number, answer: Answer): void {
    this.claim(...call('buylevel', { cost }), read.later, answer, BY_ADDRESS);
  }

  /** Without an id it claims all that can be claimed. */
  getAward(awardid: number | null, answer: OnReply<Granted>): void {
    const fields = { awardid, t: awardid === null ? 'onekey' : '' };
    this.claim(...call('rev', fields), readGranted, telling(refreshGold, inParts(answer)), BY_ADDRESS);
  }

  setSign(answer: OnReply): void {
    this.claim(...call('sign'), read.later, telling(refreshGold, inParts(answer)), BY_ADDRESS);
  }
}

export const rivEvivEdavController = new RivEvivEdavController();
