import { TK_ID } from '#framework/analytics/ids';
import { UIEmit } from '#framework/uibus/uiEmit';
import { askPlayer, showMessage } from '#lobby/base/boxes/openBoxes';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { UpdateManager } from '#platform/update/index';

/** Back to the login, once the lobby has had its word. */
export function switchAccount(): void {
  reportEvent(TK_ID.ZW_TK_EVENT_BTN_CHANGE_USER, '点击切换账号');
  if (UpdateManager.getInstance().isUpdating()) showMessage('请等待游戏安装队列全部安装完毕再进行操作哦~');
  else UIEmit.emit('hall', 'onGameExitTips', () => UIEmit.emit('hall', 'enterLoadingScene'));
}

export function clearCache(): void {
  askPlayer('是否确认清理缓存？', () => {
    const updates = UpdateManager.getInstance();
    updates.clearAllLocalFile();
    // The box that is just closing is used again.
    setTimeout(() => askPlayer('缓存清理完成，是否立即重启？', () => updates.restart()), 0);
  });
}
