import { calls } from '#engine';
import { shortAmount } from '#framework/format/amounts';
import { art } from '#kit';
import { daysText } from '#lobby/base/props/lasting';
import { PropConfig } from '#lobby/base/props/propConfig';
import { awardPicture, gamePicture, type TaskFace } from '#lobby/base/tasks/index';
import type { TaskAward } from '#lobby/base/tasks/taskAwards';
import { TaskStatus } from '../tasks/taskStatus';
import type { AttractTask } from './attractTask';
import { type GiftTask, isGrandPrize } from './period';

const HEAD_FRAME = 120188;
const GRAND_PRIZE = '本期大奖';

/** A task's award as its row shows it, and what the bubble tells about it. */
export interface Teaser {
  picture: string;
  text: string;
  name: string;
  count: string;
  content: string;
}

function mention({ type, count, propid }: TaskAward): string {
  const name = PropConfig.getPropInfo(propid)?.name;
  if (!name) return '';
  return type === 'proptime' ? `${name}(${daysText(count)})` : `、${name}(x${count})`;
}

function teaserFor(award: TaskAward): Teaser {
  const { type, count, propid } = award;
  const picture = awardPicture(award) ?? art('icon-gift');
  const text = { gold: shortAmount(count), proptime: daysText(count) }[type as string] ?? `x${count}`;
  if (type === 'gold')
    return {
      picture,
      text,
      count: text,
      name: '金币',
      content: '进行游戏的消耗货币，可以通过钻石对换和部分活动获取',
    };
  const { name = '道具', desc = '' } = PropConfig.getPropInfo(propid) ?? {};
  return { picture, text, count: text, name, content: desc };
}

/** Of several awards the last one but a plain prop stands for all. Timed props other than the frame are not shown. */
export function teaserOf(task: GiftTask): Teaser | undefined {
  const { awards } = task;
  if (isGrandPrize(task)) {
    const content = `打开后获得本期大奖 ${awards.map(mention).join('')}`;
    return { picture: art('icon-gift'), text: GRAND_PRIZE, name: GRAND_PRIZE, count: '', content };
  }
  const award = awards.filter(({ type }) => type !== 'prop').at(-1) ?? awards[0];
  return award && (award.type !== 'proptime' || award.propid === HEAD_FRAME) ? teaserFor(award) : undefined;
}

function actionOf(task: GiftTask): Pick<TaskFace, 'state' | 'on'> {
  if (task.status === TaskStatus.claimable)
    return { state: 'claim', on: calls<AttractTask>('onBtnGetAward') };
  if (task.status === TaskStatus.claimed) return { state: 'done' };
  return isGrandPrize(task) ? {} : { state: 'go', on: calls<AttractTask>('onBtnGo') };
}

function pictureOf(task: GiftTask): string {
  if (isGrandPrize(task)) return art('icon-crown');
  return task.type2.gameid ? gamePicture(task.type2.gameid) : art('icon-task');
}

export function faceOf(task: GiftTask): TaskFace {
  const { name: title, progress, target } = task;
  const teaser = teaserOf(task);
  return {
    title,
    picture: pictureOf(task),
    progress,
    target,
    progressText: `<color=#14665A>${shortAmount(Math.min(progress, target))}/${shortAmount(target)}</color>`,
    awards: teaser ? [teaser] : [],
    onAward: calls<AttractTask>('onBtnItemInfo'),
    data: task,
    ...actionOf(task),
  };
}
