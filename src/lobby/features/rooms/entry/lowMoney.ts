import { getSceneName } from '#framework/bundles/sceneMemory';
import { GameConfig } from '#framework/config/gameConfig';
import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';
import type { UIRecord } from '#framework/ui/record';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { isYoung } from '#lobby/base/data/accountTimes';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyPropController } from '#lobby/base/props/lobbyPropController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import type { Opening, ScreenName } from '#lobby/base/screens/screenName';
import { UserData } from '#session/userData';

/** The most that a room may ask for when the first purchase is offered for it. */
const FIRST_CHARGE_LIMIT = 100_000;

const NO_GOLD = '您的金币已不足，请补充后再来~';

/**
 * Helps a player who can't afford a room: with the relief, or with the offer that suits the room. Without a level and
 * a minimum he can afford none.
 */
export function enterRoomMinscore(level = 0, minscore?: number): void {
  if (level === 0) popRechargeLayersLow(level, minscore);
  else if (level <= 3) popRechargeLayersMiddle(level, minscore);
  else popEnterRoomGiftPack(level, minscore);
}

const hasFirstCharge = (minscore?: number): boolean =>
  minscore !== undefined && HallData.isShowFisrtCharge(minscore, FIRST_CHARGE_LIMIT);

function popRechargeLayersLow(level: number, minscore?: number): void {
  if (!isYoung()) popRechargeLayersMiddle(level, minscore);
  else if (HallData.getBrokenApplyCount() > 0) popBankrupt();
  else if (hasFirstCharge(minscore)) popFirstCharge();
  else popEnterRoomGiftPack(level, minscore);
}

function popRechargeLayersMiddle(level: number, minscore?: number): void {
  if (hasFirstCharge(minscore)) popFirstCharge(() => popEndDiBao(minscore));
  else popEnterRoomGiftPack(level, minscore);
}

function popFirstCharge(closed?: () => void): void {
  const shown = () => closed && UIEmit.emit('firstChargeLayer', 'callbackClose', closed, true);
  open('firstChargeLayer', closed).show(shown).autoTop();
}

function popEnterRoomGiftPack(roomLv: number, minscore?: number): void {
  const closed = () => popEndDiBao(minscore);
  open('enterRoomGiftPack', closed)
    .show()
    .callFun('setData', { roomLv, minscore })
    .callFun('setCloseCallBack', closed)
    .autoTop();
}

/** Opens an offer. Whoever can't be shown it still reads what is the matter, and is helped on. */
function open<Name extends ScreenName>(name: Name, closed?: () => void, instead = NO_GOLD): Opening<Name> {
  const orTell = (offer: UIRecord | null) => void (offer?.newNode || showMessage(instead, closed, closed));
  return pfbm.async().ui(name).cb(orTell);
}

/** The player has declined an offer. The relief comes only if it is enough for the room. */
function popEndDiBao(minscore = 0): void {
  const gold = Number(UserData.sr);
  const isEnough = gold + HallData.getBrokeAward() >= minscore;
  if (gold < minscore && isEnough && HallData.getBrokenApplyCount() > 0) popBankrupt();
}

function popBankrupt(): void {
  lobbyAwardController.onReqBankruptcy(GameConfig.lobbyid, ({ info }) => {
    if (getSceneName() !== SceneName.hall) return false;
    lobbyPropController.reqNewProp();
    const tell = () => UIEmit.emit('dibaoLayer', 'updateDiBaoInfo', info, null, null, { showVip: true });
    open('dibaoLayer', undefined, `您已领取${info.award}金币`).show(tell).autoTop();
  });
}
