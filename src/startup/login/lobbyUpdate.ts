import { UpdateCode } from '#engine/update/assetManager';
import { GameConfig } from '#framework/config/gameConfig';
import { type CheckCallback, CheckCode, type UpdateCallback } from '#platform/update/checkCode';
import { UpdateManager } from '#platform/update/index';
import { offerRetry } from '../account/prompts';
import type { UpdateTexts } from './updateTexts';

/** Where the update is seen. */
export interface UpdateView {
  setProgress(part: number): void;
  setProgressText(text?: string): void;
  setProgressText2(text?: string): void;
  stopTips(): void;
  /** `failcode` tells why a step has failed. */
  recordStep(step: string, failcode?: number): void;
}

type Question = [text: string, yes: string, no?: string];

const OFFLINE: Question = ['当前网络不可用，请检查是否连接了可用的WIFI或移动网络', '重新连接'];
const FAILED: Question = ['更新失败，请检查是否连接了可用的WIFI或移动网络', '重新更新', '取消'];

const NEEDED = '更新完成后才能进入游戏';

/** What the player is asked when an update ends with one of these. */
const failures: Partial<Record<CheckCode, Question>> = {
  [CheckCode.noHaveRemoteManifestFile]: OFFLINE,
  [CheckCode.fail]: FAILED,
  [CheckCode.notFoundProject]: FAILED,
  [CheckCode.downloadFail]: FAILED,
};

/** Brings the lobby up to date. `done` is called when it is; an update that was loaded starts the client anew. */
export function updateLobby(view: UpdateView, texts: UpdateTexts, done: () => void): void {
  let versions: [from: string, to: string] = ['', ''];
  let part = 0;

  const onStatus: CheckCallback = (code, _text, from = '', to = '', _event, label = '') => {
    versions = [from, to];
    const text = texts.status(code, label);
    if (text !== undefined) view.setProgressText(text);
    if (code === CheckCode.success) {
      view.recordStep('3：热更新成功');
      done();
      return;
    }
    const question = failures[code];
    if (!question) return;
    view.recordStep('4：热更新失败', code);
    const [message, yes, no] = question;
    const again = () => updateLobby(view, texts, done);
    // Behind the box there is no other way on.
    const declined = () => offerRetry(NEEDED, again, yes);
    offerRetry(message, again, yes, no ? { text: no, chosen: declined } : undefined);
  };

  const onProgress: UpdateCallback = (code, _text, _event, fraction) => {
    if (code === UpdateCode.progress) {
      part = fraction || part;
      view.setProgress(part);
      show(view, texts.progress(...versions, Math.round(part * 100)));
    } else if (code === UpdateCode.finished) {
      show(view, texts.finished);
      view.stopTips();
    }
  };

  view.setProgress(0);
  view.setProgressText();
  view.recordStep('2：热更新开始');
  const options = { isRestart: true, isClearLocalFile: true };
  UpdateManager.getInstance().start(GameConfig.gameid, options, onStatus, onProgress);
}

function show(view: UpdateView, [line, second]: readonly [line?: string, second?: string]): void {
  if (line !== undefined) view.setProgressText(line);
  if (second !== undefined) view.setProgressText2(second);
}
