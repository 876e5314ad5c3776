import { analyticsController } from '#framework/analytics/analyticsController';
import { UserData } from '#session/userData';

/** Tells at once what the player has done or seen. `id` is one of `TK_ID`. */
export function reportEvent(id: number, label: string, more?: object): void {
  const { userId = '', numId: numid } = UserData;
  analyticsController.evt(userId, id, { label, numid, ...more }, true);
}
