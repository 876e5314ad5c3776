import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { OnReply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';

/** `status` is 1 while it runs. */
const readState = read.record({ season: read.number, status: read.code, reddot: read.number });
type PassState = read.Read<typeof readState>;

/** The season that has a battle pass. */
const SEASON = 3;

export const passRuns = (pass?: PassState | null): boolean => pass?.season === SEASON && pass.status === 1;

let state: PassState | null = null;

/** What the service has told of the battle pass. */
export const rivEvivEdavData = { getActiveReddot: (): PassState | null => state };

/** The season's battle pass. */
class RivEvivEdavController extends ActivityClient<{ showRivEvivEdavRed: [] }> {
  readonly className = 'RivEvivEdavController';

  getReddot(answer?: OnReply<PassState>): void {
    this.ask('202209/skksl/reddot', { numid: UserData.numid }, readState, reply => {
      if (reply.code === 0) {
        state = reply.data ?? null;
        this.HandleMsg('showRivEvivEdavRed');
      }
      answer?.(reply.code, reply.data, reply);
    });
  }
}

export const rivEvivEdavController = new RivEvivEdavController();
