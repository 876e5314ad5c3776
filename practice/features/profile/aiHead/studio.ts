import { HEAD_EM } from '#lobby/base/identity/headConfig';
import type { readInformation } from '#lobby/features/profile/aiHead/aiHeadController';
import { News, Work } from '#lobby/features/profile/aiHead/work';
import { imModuleConfig } from '#session/im/imModule';
import { dailyStateOf } from '../../../gateway/calendar';
import { payDiamonds } from '../../../gateway/goods/diamondPayment';
import { pushIm } from '../../../gateway/im';
import type { Player } from '../../../gateway/Player';
import { passingStateOf, stateOf } from '../../../gateway/stateOf';
import { accepted, refused } from '../../../gateway/web/forPlayer';
import { sendMail } from '../mail/mailbox';
import { draftAt, keepPortrait } from './pictures';

const A_DAY = 3;
const PRICE = 60;
const STEP = 25;
const REVIEW_SECONDS = 5;

interface Job {
  state: number;
  imageurls?: string[];
  modelid?: number;
  progress?: number;
  reviewid?: number;
}

/** It ends with the servers, as its drafts do. A test sets `failsNext` to see a generation fail. */
export const studioOf = passingStateOf((_: Player): { job: Job; failsNext: boolean } => ({
  job: { state: Work.none },
  failsNext: false,
}));

export const attemptsOf = dailyStateOf('portraitAttempts', (_: Player) => ({ left: A_DAY }));
const reviewsOf = stateOf('portraitReviews', (_: Player) => ({ count: 0 }));

const reviewCost = (player: Player): number => (reviewsOf(player).count ? PRICE : 0);

function push(player: Player, news: object): void {
  pushIm(player, `type=${imModuleConfig.IM_EVENT_TYPE.AI_HEAD_REVIRE};data=${JSON.stringify(news)}`);
}

function busyWith(player: Player): string | undefined {
  const { state } = studioOf(player).job;
  if (state === Work.running) return '头像正在生成中，请稍候';
  return state === Work.review ? '头像正在审核中，请稍候' : undefined;
}

export const information = (player: Player) =>
  accepted<typeof readInformation>({
    ...studioOf(player).job,
    applyleft: attemptsOf(player).left,
    reviewcost: reviewCost(player),
  });

/** `publish` is called only when the generation begins, and answers the addresses of its results. */
export function generate(player: Player, modelid: number, publish: () => string[]) {
  const refusal = busyWith(player) ?? (attemptsOf(player).left > 0 ? undefined : '今日生成次数已用完');
  if (refusal) return refused(refusal);
  const before = studioOf(player).job;
  const imageurls = publish();
  const { clock } = player.world;

  function advance(): void {
    const studio = studioOf(player);
    if (studio.failsNext) {
      Object.assign(studio, { job: before, failsNext: false });
      // The day can have turned, and the new one has them all.
      attemptsOf(player).left = Math.min(A_DAY, attemptsOf(player).left + 1);
      return push(player, { type: News.failed, message: '图片生成失败，次数已退还' });
    }
    const { job } = studio;
    const progress = (job.progress ?? 0) + STEP;
    job.progress = progress;
    if (progress < 100) clock.after(1, advance);
    else job.state = Work.ready;
    push(player, { type: News.progress, progress });
  }

  attemptsOf(player).left--;
  studioOf(player).job = { state: Work.running, imageurls, modelid, progress: 0 };
  clock.after(1, advance);
  return accepted<typeof readInformation>({ imageurls });
}

export function review(player: Player, address: string) {
  const busy = busyWith(player);
  if (busy) return refused(busy);
  const { job } = studioOf(player);
  const reviewid = job.imageurls?.indexOf(address) ?? -1;
  const draft = reviewid < 0 ? undefined : draftAt(address, player.world);
  if (!draft) return refused('请选择最新生成的头像');
  if (!payDiamonds(player, reviewCost(player))) return refused('钻石不足');
  reviewsOf(player).count++;
  Object.assign(job, { state: Work.review, reviewid });
  player.world.clock.after(REVIEW_SECONDS, () => {
    studioOf(player).job.state = Work.ready;
    keepPortrait(player, address, draft);
    player.headid = HEAD_EM.AI_HEAD;
    sendMail(player, { subject: '头像审核通过', content: '您的智能头像已通过审核，并已为您换上。' });
    push(player, { type: News.reviewed });
  });
  return accepted();
}
