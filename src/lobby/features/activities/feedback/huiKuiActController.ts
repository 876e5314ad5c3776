import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import { type Reply, telling } from '#lobby/base/requests/answers';
import { visitState } from '#session/visit';
import { type Claimed, Line, type LineRecord, readClaimed, readLine } from './lines';

const PATHS = { [Line.login]: 'alb', [Line.charge]: 'acb', [Line.task]: 'dtb' };
const NAMES = { [Line.login]: 'Login', [Line.charge]: 'Charge', [Line.task]: 'Task' } as const;
type Name = (typeof NAMES)[Line];

/** `amid` is a `Line`, and `red` counts its awards that wait. */
export const readActivities = read.list(read.record({ amid: read.number, red: read.number }));
export type Activities = read.Read<typeof readActivities>;

type Messages = { getAllActInfo: [activities: Activities] } & {
  [name in `get${Name}ActInfo`]: [record: LineRecord];
} & { [name in `get${Name}ActAward`]: [claimed: Claimed, message?: string] };

/** Awards for visits, purchases and tasks within a few days. */
class HuiKuiActController extends ActivityClient<Messages> {
  readonly className = 'HuiKuiActController';
  /** The activities that run, as last told. */
  readonly known = visitState(() => ({ activities: [] as Activities }));

  getAllActInfo(answer?: (reply: Reply<Activities>) => void): void {
    const tell = telling<Activities>(({ data = [] }) => {
      this.known.activities = data;
      this.HandleMsg('getAllActInfo', data);
    }, answer);
    this.ask('y22/q2/fb/red', {}, readActivities, tell);
  }

  getActInfo(line: Line, answer: (reply: Reply<LineRecord>) => void): void {
    const tell = telling<LineRecord>(
      ({ data }) => data && this.HandleMsg(`get${NAMES[line]}ActInfo`, data),
      answer,
    );
    this.ask(`y22/q2/fb/${PATHS[line]}/ls`, {}, readLine, tell);
  }

  /** Without an award's key it claims all that wait. */
  getActAward(line: Line, awardid: number | undefined, answer: (reply: Reply<Claimed>) => void): void {
    const query = awardid === undefined ? { awardid: 0, receiveType: 'onekey' } : { awardid };
    const tell = telling<Claimed>(
      ({ data, message }) => data && this.HandleMsg(`get${NAMES[line]}ActAward`, data, message),
      answer,
    );
    this.claim(`y22/q2/fb/${PATHS[line]}/ra`, query, readClaimed, tell, { method: 'GET' });
  }
}

export const huiKuiActController = new HuiKuiActController();
