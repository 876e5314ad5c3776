import { UserData } from '#session/userData';
import { ActivityClient } from './activityClient';
import type { OnReply } from './answers';

interface PassState {
  season: number;
  /** 1 while it runs. */
  status: number;
  reddot: number;
}

let state: PassState | null = null;

/** What the service has told of the battle pass. */
export const rivEvivEdavData = { getActiveReddot: (): PassState | null => state };

/** The season's battle pass. */
class RivEvivEdavController extends ActivityClient<{ showRivEvivEdavRed: [] }> {
  readonly className = 'RivEvivEdavController';

  getReddot(answer?: OnReply<PassState>): void {
    this.ask<PassState>('202209/skksl/reddot', { numid: UserData.numid }, reply => {
      if (reply.code === 0) {
        state = reply.data ?? null;
        this.HandleMsg('showRivEvivEdavRed');
      }
      answer?.(reply.code, reply.data, reply);
    });
  }
}

export const rivEvivEdavController = new RivEvivEdavController();
