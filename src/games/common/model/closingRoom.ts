import { Hall } from '#framework/hall';
import { showToast } from './boxes';

/** Seconds for which the guests of a private room outstay its owner. */
const CLOSING_TIME = 3;

/** The lobby follows when the count is over. */
export const countDownToLobby = (): void =>
  Hall.roomController.setDelayExit(CLOSING_TIME, left =>
    showToast(`房主解散房间，房间将在${left}秒后关闭！`, 1),
  );
