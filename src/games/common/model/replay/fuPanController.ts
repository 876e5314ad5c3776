import { GlobalData } from '#framework/config/globalData';
import { MAKEUSERID } from '#framework/util/values';
import { protocolManager } from '#net/messages/ProtocolManager';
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

/** Plays a recorded hand stop by stop. The replay's panel keeps the time. */
class FuPanController {
  private plan: ReplayPlan = { leadIn: [], moves: [] };
  private fpNowStep = 0;
  private fpSpeed = 1;
  private cleanTable = (): void => {};

  /** Shows the table as it was before the first stop. `cleanTable` is called before a return to there. */
  init(file: number[], filters: ReplayFilters, cleanTable: () => void): void {
    this.plan = planReplay(stepsOf(file), filters, MAKEUSERID(GlobalData.areaid, GlobalData.numid));
    this.cleanTable = cleanTable;
    this.fpSpeed = 1;
    this.playLeadIn();
  }

  get hasEnded(): boolean {
    return this.fpNowStep >= this.plan.moves.length;
  }

  /** From 0 to 1. */
  get progress(): number {
    return this.fpNowStep / (this.plan.moves.length || 1);
  }

  fupanForward(): void {
    if (!this.hasEnded) this.plan.moves[this.fpNowStep++].forEach(play);
  }

  rewind(): void {
    if (!this.fpNowStep) return;
    this.cleanTable();
    this.playLeadIn();
  }

  /** In stops a second. */
  getSpeed(): number {
    return this.fpSpeed;
  }

  setSpeed(speed: number): void {
    this.fpSpeed = speed;
  }

  private playLeadIn(): void {
    this.fpNowStep = 0;
    this.plan.leadIn.forEach(play);
  }
}

export const fuPanController = new FuPanController();
