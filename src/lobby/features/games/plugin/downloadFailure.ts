/** What the player is told of a download that failed, and whether he can try again or just has to wait. */
export interface DownloadFailure {
  text: string;
  next: 'retry' | 'wait' | 'end';
}

/** By the reason that the plug-in framework names. */
const known: Readonly<Record<string, DownloadFailure>> = {
  0: { text: '网络状态异常，请检查网络后重新点击下载', next: 'retry' },
  1: { text: '文件校验异常，请重新点击下载按钮', next: 'retry' },
  2: { text: '正在下载中，请稍后', next: 'wait' },
  3: { text: 'patch下载校验失败，请重新点击下载按钮', next: 'retry' },
  4: { text: '网络异常，请检查网络后重新点击下载', next: 'retry' },
};

/** The message is a reason, "|" and a detail, or a text for the player. */
export function downloadFailure(message: string): DownloadFailure {
  const text = message || '下载失败，请检测您的网络后再试！';
  return known[text.split('|')[0]] ?? { text, next: 'end' };
}
