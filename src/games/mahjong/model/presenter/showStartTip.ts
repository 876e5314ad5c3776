import { SceneName } from '#framework/config/sceneName';
import { ui } from '../bus';
import { table } from '../table/table';

/** Below the dice and the joker, which come while it is read. */
const TIP_Y = -166;

/** The ms that a tip needs to be read. */
const READING_TIME = 2000;

/** A toast at the start of a hand. The rules and the fee come close together, and then share it. */
export function showStartTip(tip: string): void {
  const last = table.looks.lastTip;
  const isUnread = last && last.tip !== tip && Date.now() - last.at < READING_TIME;
  const text = isUnread ? `${last.tip}\n${tip}` : tip;
  table.looks.lastTip = { tip, at: Date.now() };
  ui.async()
    .ui('messageSimpleBox', '', SceneName.hall)
    .show()
    .callFun('setContent', text, undefined, TIP_Y)
    .autoTop();
}
