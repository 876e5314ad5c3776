import { HEAD_EM } from '#lobby/base/identity/headConfig';
import type { readInformation } from '#lobby/features/profile/aiHead/aiHeadController';
import { News, Work } from '#lobby/features/profile/aiHead/work';
import { imModuleConfig } from '#session/im/imModule';
import { Appointments } from '../../../gateway/Appointments';
import { dailyStateOf } from '../../../gateway/calendar';
import { payDiamonds } from '../../../gateway/goods/diamondPayment';
import { pushIm } from '../../../gateway/im';
import type { Player } from '../../../gateway/Player';
import { passingStateOf, stateOf } from '../../../gateway/stateOf';
import { accepted, refused } from '../../../gateway/web/forPlayer';
import { sendMail } from '../mail/mailbox';
import { candidateAddress, keepCandidate, wearCandidate } from './pictures';

const A_DAY = 3;
const PRICE = 60;
const STEP = 25;
const REVIEW_SECONDS = 5;

interface Job {
  state: number;
  imageurls?: string[];
  modelid?: number;
  progress?: number;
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

/** He has paid for them, so they outlast a restart. */
export const reviews = new Appointments('portraitReviewTimes', player => {
  wearCandidate(player);
  player.headid = HEAD_EM.AI_HEAD;
  sendMail(player, { subject: '头像审核通过', content: '您的智能头像已通过审核，并已为您换上。' });
  push(player, { type: News.reviewed });
});

const isDrawing = (player: Player): boolean => studioOf(player).job.state === Work.running;

function busyWith(player: Player): string | undefined {
  if (isDrawing(player)) return '头像正在生成中，请稍候';
  return reviews.has(player) ? '头像正在审核中，请稍候' : undefined;
}

export const information = (player: Player) =>
  accepted<typeof readInformation>({
    ...studioOf(player).job,
    ...(reviews.has(player) && { state: Work.review, imageurls: [candidateAddress(player)], reviewid: 0 }),
    applyleft: attemptsOf(player).left - Number(isDrawing(player)),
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
      return push(player, { type: News.failed, message: '图片生成失败，次数已退还' });
    }
    const { job } = studio;
    const progress = (job.progress ?? 0) + STEP;
    job.progress = progress;
    if (progress < 100) clock.after(1, advance);
    else {
      job.state = Work.ready;
      // Not before: the servers may end meanwhile.
      attemptsOf(player).left--;
    }
    push(player, { type: News.progress, progress });
  }

  studioOf(player).job = { state: Work.running, imageurls, modelid, progress: 0 };
  clock.after(1, advance);
  return accepted<typeof readInformation>({ imageurls });
}

export function review(player: Player, address: string) {
  const busy = busyWith(player);
  if (busy) return refused(busy);
  const isHis = studioOf(player).job.imageurls?.includes(address) && keepCandidate(player, address);
  if (!isHis) return refused('请选择最新生成的头像');
  if (!payDiamonds(player, reviewCost(player))) return refused('钻石不足');
  reviewsOf(player).count++;
  reviews.make(player, REVIEW_SECONDS);
  return accepted();
}
