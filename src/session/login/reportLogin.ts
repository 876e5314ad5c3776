import { analyticsController } from '#framework/analytics/analyticsController';
import { UserData } from '../userData';

/** Tells the analytics of a step on the way to the lobby, as far as the player is known by then. */
export function reportLogin(id: number, label: string, more: object = {}): void {
  const { userId = 0, numId = 0 } = UserData;
  analyticsController.evt(userId, id, { label, numid: numId, ...more }, true);
}
