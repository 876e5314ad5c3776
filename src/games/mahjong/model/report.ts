import { analyticsController } from '#framework/analytics/analyticsController';
import { UserData } from '#session/userData';

/** An analytics event's id and label. */
type Reported = readonly [id: Parameters<typeof analyticsController.evt>[1], label: string];

export function report([id, label]: Reported): void {
  analyticsController.evt(UserData.userId ?? '', id, { label, numid: UserData.numid }, true);
}
