import { CheckCode } from '#platform/update/index';

type Lines = readonly [line?: string, second?: string];

/** What an edition shows of an update. Where there is no text, the old one stays. */
export interface UpdateTexts {
  /** `label` comes with the steps of a run. */
  status(code: CheckCode, label: string): string | undefined;
  progress(from: string, to: string, percent: number): Lines;
  finished: Lines;
}

const PREPARING = '准备更新...';

const collectionStatus: Partial<Record<CheckCode, (label: string) => string>> = {
  [CheckCode.success]: () => PREPARING,
  [CheckCode.fail]: () => PREPARING,
  [CheckCode.notFoundProject]: () => PREPARING,
  [CheckCode.downloadFail]: () => PREPARING,
  [CheckCode.noHaveRemoteManifestFile]: label =>
    `当前网络不可用，请检查是否连接了可用的WIFI或移动网络${label || '-'}`,
  [CheckCode.testTip]: label => PREPARING + (label || '-'),
  [CheckCode.checkTip]: label => label,
};

export const updateTexts: Record<'DVSK' | 'TROV', UpdateTexts> = {
  DVSK: {
    status: (code, label) => (code === CheckCode.checkTip ? label : undefined),
    progress: (from, to, percent) => [
      `当前版本:${from}>>>>> 新版本:${to}`,
      `建议在WIFI网络下，正在更新...${percent}%`,
    ],
    finished: [undefined, '更新完成'],
  },
  TROV: {
    status: (code, label) => collectionStatus[code]?.(label) ?? '其他信息...',
    progress: (from, to, percent) => [`正在更新中 ${from}>>>>>${to}...${percent}%`],
    finished: ['更新完成'],
  },
};
