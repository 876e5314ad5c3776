import type { Platform } from './config/platform';

/** What the running frame is. Start-up fills it once; the desktop shell's version may follow later. */
export interface PcFrame {
  ver: string;
  verDate: string;
  des: string;
  cefVer?: string;
  cefDes?: string;
  buildMode: number;
  /** Versions of the asset bundles, by bundle name. */
  md5Obj: Record<string, { version: string }>;
  /** Only in builds for the mini-game host. */
  wechatData?: { suffix: string; spSubpackages: string[] };
  gameVer: string;
  areaid: number;
  gameid: number;
  Platform: typeof Platform;
  /** The running platform, one of `Platform`. */
  PLATFORM: Platform;
}

/** The one record, made by whoever needs it first: a host page may have put it in place before the client loads. */
export const pcFrame: PcFrame = ((globalThis as { pcFrame?: PcFrame }).pcFrame ??= {} as PcFrame);
