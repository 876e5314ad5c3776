import { type JsonRecord, recordIn } from '#framework/util/jsonRecord';
import type { ImNotices } from './imChannel';
import { imModuleConfig } from './imModule';

const { AI_HEAD_REVIRE, TASK_RED_POINT_DATA } = imModuleConfig.IM_EVENT_TYPE;

type Notice = [name: keyof ImNotices, data: JsonRecord];

const typedNotices: Record<number, keyof ImNotices | undefined> = {
  [TASK_RED_POINT_DATA]: 'IM_Task_Red_Poing',
  [AI_HEAD_REVIRE]: 'Ai_Head_Review',
};

/** The groups whose exchanges everybody gets to read. */
const ANNOUNCED_GROUPS: readonly number[] = [10010, 10019];

/** Goods that were paid for have arrived. */
export const isDelivery = (text: string): boolean =>
  text.includes('private_order_no') && text.includes('plover_order_no');

/**
 * What a pushed text tells the lobby; many concern other clients. Some are key=value pairs, some JSON, and most can
 * be told only by a word that stands somewhere in them.
 */
export function noticeIn(text: string): Notice | undefined {
  const pairs = pairsIn(text);
  const typed = typedNotices[Number(pairs.type)];
  if (typed && pairs.data) return [typed, recordIn(pairs.data) ?? {}];
  if (isDelivery(text)) return notice('respImChargeMessage', recordIn(text));
  if (text.includes('RUNHORSE')) return notice('RUNHORSE', recordIn(text));
  if (text.includes('msg_exchange')) return notice('RUNHORSE', exchangeLine(pairs));
  if (text.includes('skdajiangsai')) return notice('skdajiangsai', pairs);
  return undefined;
}

const notice = (name: keyof ImNotices, data?: JsonRecord | null): Notice | undefined =>
  data ? [name, data] : undefined;

/** Values hold neither ";" nor "=". */
function pairsIn(text: string): Record<string, string | undefined> {
  const pairs = text.split(';').map(piece => piece.split('='));
  return Object.fromEntries(pairs.filter(({ length }) => length === 2));
}

/** The marquee's line about a prize that somebody has got at the exchange. */
function exchangeLine(pairs: Record<string, string | undefined>): JsonRecord | undefined {
  const { groupid, showgameid, turnexname, turnuserid } = pairs;
  // An empty game counts as none; a missing one does not.
  const isShown = ANNOUNCED_GROUPS.includes(Number(groupid)) && Number(showgameid) === 0;
  if (!isShown || !turnuserid || !turnexname) return undefined;
  const [player, prize] = [turnuserid, turnexname].map(value => value.replaceAll('"', ''));
  const msg = [
    '<color=#ffffff>恭喜玩家 </color>',
    `<color=#ff5933>${player}</color>`,
    '<color=#ffffff>，在领奖中成功兑换</color>',
    `<color=#ff5933>${prize}</color>`,
    '<color=#ffffff>，爽爆了！</color>',
  ];
  return {
    ...pairs,
    turnuserid: player,
    turnexname: prize,
    imType: 'RUNHORSE',
    horseType: 'exchange',
    msg: msg.join(''),
  };
}
