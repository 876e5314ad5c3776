import { clamp } from '#engine';
import { GlobalData } from '#framework/config/globalData';
import { ControllerChannel, type MsgHandlers } from '#framework/events/controllerChannel';
import { sound } from '#framework/sound/sound';
import { MAKEUSERID } from '#framework/util/values';
import type { BaseGameProtocol } from '#net/messages/BaseGameProtocol';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { gameLink } from '../link/GameChannel';
import { msgFuPan } from './FuPanProtocol';
import type { FP_STEP } from './FupanData';
import { planReplay, type ReplayFilters, type ReplayPlan } from './planReplay';

/** The last four digits of a file's `dwReserved` count its messages. */
const COUNT_DIGITS = 10_000;

/** A damaged file has no messages. */
function stepsOf(file: number[]): FP_STEP[] {
  try {
    const replay = msgFuPan(file);
    return replay?.step.slice(0, replay.fileInfo.dwReserved % COUNT_DIGITS) ?? [];
  } catch (error) {
    console.error('the replay cannot be read', error);
    return [];
  }
}

/** The only message of this kind in a file. */
export function recorded<M extends BaseGameProtocol>(
  file: number[],
  type: { new (): M; cmdid: number },
): M | undefined {
  const step = stepsOf(file).find(({ id }) => id === type.cmdid);
  if (!step) return undefined;
  const message = new type();
  message.unpack(step.pData);
  return message;
}

/** Hands a recorded message to the table's controllers as if the server had sent it. */
function play({ id, pData }: FP_STEP): void {
  const type = protocolManager.getGameProtocol(id);
  if (!type) return;
  try {
    const message = new type();
    message.unpack(pData);
    gameLink().emit('game', id, message);
  } catch (error) {
    console.error(`the recorded message ${id} cannot be played`, error);
  }
}

/** Plays as to a hidden page: at once and in silence. */
function skip(steps: readonly FP_STEP[]): void {
  const { isBackground } = UserData;
  const isOpen = sound.getAllOpen();
  UserData.isBackground = true;
  sound.setAllOpen(false);
  steps.forEach(play);
  UserData.isBackground = isBackground;
  sound.setAllOpen(isOpen);
}

export type ReplayEvents = {
  showFpPanel: [];
  /** The file has been read, and nothing is played yet. */
  fpInit: [];
  /** The hand is about to begin anew. */
  fpCleanTable: [];
  /** False at the last stop. */
  fpAuto: [isPlaying: boolean];
};

/** Plays a recorded hand stop by stop. The replay's panel keeps the time. */
class FuPanController extends ControllerChannel<ReplayEvents> {
  readonly className = 'FupanController';
  private plan: ReplayPlan = { leadIn: [], moves: [] };
  private fpNowStep = 0;
  private fpSpeed = 1;

  /** Shows the table as it was before the first stop. `handlers` are the table's, in place of the last one's. */
  init(file: number[], filters: ReplayFilters, handlers: MsgHandlers<ReplayEvents>): void {
    this.onEach(handlers, 'table');
    this.HandleMsg('showFpPanel');
    this.plan = planReplay(stepsOf(file), filters, MAKEUSERID(GlobalData.areaid, GlobalData.numid));
    this.fpNowStep = 0;
    this.fpSpeed = 1;
    this.HandleMsg('fpInit');
    this.plan.leadIn.forEach(play);
  }

  get fpTotalStep(): number {
    return this.plan.moves.length;
  }

  get hasEnded(): boolean {
    return this.fpNowStep >= this.fpTotalStep;
  }

  /** From 0 to 1. */
  get progress(): number {
    return this.fpNowStep / (this.fpTotalStep || 1);
  }

  fupanForward(): void {
    this.fupanGotoStep(this.fpNowStep + 1);
    if (this.hasEnded) this.HandleMsg('fpAuto', false);
  }

  /** Shows the table as it was after so many stops. Only what the last of them brings is played out. */
  fupanGotoStep(step: number): void {
    const { plan, fpNowStep: from } = this;
    const to = clamp(step, 0, this.fpTotalStep);
    const isBack = to < from;
    if (isBack) this.HandleMsg('fpCleanTable');
    const parts = isBack ? [plan.leadIn, ...plan.moves.slice(0, to)] : plan.moves.slice(from, to);
    this.fpNowStep = to;
    skip(parts.slice(0, -1).flat());
    parts.at(-1)?.forEach(play);
  }

  /** In stops a second. */
  getSpeed(): number {
    return this.fpSpeed;
  }

  setSpeed(speed: number): void {
    this.fpSpeed = speed;
  }
}

export const fuPanController = new FuPanController();
