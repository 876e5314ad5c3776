import * as read from '#framework/format/read';
import { ActivityClient, type Answer } from '#lobby/base/requests/activityClient';
import { type Reply, telling } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';

export const CancellationStatus = { none: 0, pending: 1 } as const;

export const readStatus = read.record({ status: read.code });
type Status = read.Read<typeof readStatus>;

const player = () => ({ numid: Number(UserData.numId) });

/** Only what has succeeded is told. */
type Messages = { getstatus: [data: Status]; apply: [reply: Reply]; withdrawapply: [reply: Reply] };

/** Applies for the end of the account, and takes that back. `done` also hears of failures. */
class ZhuXiaoController extends ActivityClient<Messages> {
  readonly className = 'ZhuXiaoController';
  protected override readonly service = 'operations';

  getstatus(done?: Answer<Status>): void {
    const tell = telling<Status>(({ data }) => data && this.HandleMsg('getstatus', data), done);
    this.ask('cancelaccount/getstatus', player(), readStatus, tell);
  }

  /** With `sid` the service also ends a login through Apple. */
  apply(done?: Answer): void {
    this.change('apply', { ...player(), sid: UserData.appleSession || undefined }, done);
  }

  withdrawapply(done?: Answer): void {
    this.change('withdrawapply', player(), done);
  }

  private change(request: 'apply' | 'withdrawapply', fields: object, done?: Answer): void {
    const tell = telling(reply => this.HandleMsg(request, reply), done);
    this.claim(`cancelaccount/${request}`, fields, read.later, tell);
  }
}

export const zhuXiaoController = new ZhuXiaoController();
