import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { visitState } from '#session/visit';
import { type Claimed, Line, type LineRecord, readClaimed, readLine } from './lines';

const PATHS = { [Line.login]: 'alb', [Line.charge]: 'acb', [Line.task]: 'dtb' };

/** `amid` is a `Line`, and `red` counts its awards that wait. */
export const readActivities = read.list(read.record({ amid: read.number, red: read.number }));
export type Activities = read.Read<typeof readActivities>;

/** Awards for visits, purchases and tasks within a few days. */
class HuiKuiActController extends ActivityClient<{ getAllActInfo: [activities: Activities] }> {
  readonly className = 'HuiKuiActController';
  /** The activities that run, as last told. */
  readonly known = visitState(() => ({ activities: [] as Activities }));

  getAllActInfo(): void {
    this.ask('y22/q2/fb/red', {}, readActivities, ({ code, data = [] }) => {
      if (code !== 0) return;
      this.known.activities = data;
      this.HandleMsg('getAllActInfo', data);
    });
  }

  getActInfo(line: Line, answer: (reply: Reply<LineRecord>) => void): void {
    this.ask(`y22/q2/fb/${PATHS[line]}/ls`, {}, readLine, answer);
  }

  /** Without an award's key it claims all that wait. */
  getActAward(line: Line, awardid: number | undefined, answer: (reply: Reply<Claimed>) => void): void {
    const query = awardid === undefined ? { awardid: 0, receiveType: 'onekey' } : { awardid };
    this.ask(`y22/q2/fb/${PATHS[line]}/ra`, query, readClaimed, answer);
  }
}

export const huiKuiActController = new HuiKuiActController();
