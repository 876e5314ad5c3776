import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';

export const CancellationStatus = { none: 0, pending: 1 } as const;

export const readStatus = read.record({ status: read.code });

const SIGNING = { key: 'param' } as const;

const player = () => ({ numid: Number(UserData.numId) });

/** Only what has succeeded is told. */
type Messages = { getstatus: [status: number]; apply: []; withdrawapply: [] };

/** Applies for the end of the account, and takes that back. */
class ZhuXiaoController extends ActivityClient<Messages> {
  readonly className = 'ZhuXiaoController';
  protected override readonly service = 'operations';

  getstatus(): void {
    const answer = ({ code, data }: Reply<{ status: number }>) => {
      if (code === 0 && data) this.HandleMsg('getstatus', data.status);
    };
    this.askSigned('cancelaccount/getstatus', player(), readStatus, answer, SIGNING);
  }

  /** With `sid` the service also ends a login through Apple. */
  apply(): void {
    this.send('apply', { ...player(), sid: UserData.appleSession || undefined });
  }

  withdrawapply(): void {
    this.send('withdrawapply', player());
  }

  private send(request: 'apply' | 'withdrawapply', fields: object): void {
    const answer = ({ code }: Reply) => code === 0 && this.HandleMsg(request);
    this.postSigned(`cancelaccount/${request}`, fields, read.later, answer, SIGNING);
  }
}

export const zhuXiaoController = new ZhuXiaoController();
