import type { Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { lobbyHeadController } from '#lobby/base/identity/index';
import { UserData } from '#session/userData';

export function showOwnHead(sprite: Sprite): void {
  const { sex, headid, headUrl } = UserData;
  loadRemoteImage(sprite, lobbyHeadController.getSelfHeadPath(sex, headid, headUrl), 'hall');
}
