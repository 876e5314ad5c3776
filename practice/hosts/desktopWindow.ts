import { showCover } from './cover';
import type { DesktopShell } from './desktopShell';
import { ownId } from './ownId';
import settings from './settings';

const BAR = `position:fixed;inset:auto 0 0;height:32px;display:flex;align-items:center;padding-left:12px;
  background:#10201e;color:#fff;font:14px sans-serif`;
const BAR_BUTTON =
  'font:inherit;height:100%;padding:0 16px;border:0;background:none;color:inherit;cursor:pointer';
const ROOM_FOR_BAR = 'html body { height:calc(100% - 32px) }';

/** Covers the page with the reason why there is no table, and ends its loading, so that the client never starts. */
function refuse(reason: string): void {
  const show = () => {
    window.stop();
    showCover(reason, '重新打开', () => location.reload());
  };
  // In a build the page's body is still to come, and the client's scripts wait for all of it.
  if (document.body) show();
  else document.addEventListener('readystatechange', show, { once: true });
}

/**
 * Does what the shell's own lobby does before it opens a table: logs in, picks a room, and writes both into the page's
 * address. Gives the address of the relay, or nothing when there is no seat.
 */
export function enterRoom(game: string): string | undefined {
  const device = ownId('practice.desktopDevice');
  try {
    // The page waits for the answer, since the client reads its address as it starts.
    const request = new XMLHttpRequest();
    request.open('POST', `${settings.accounts}/desktop/enter`, false);
    request.send(new URLSearchParams({ device, game }));
    const { message, ...seat }: Record<string, string> = JSON.parse(request.responseText);
    if (message) return void refuse(message);
    const query = new URLSearchParams({
      ...Object.fromEntries(new URLSearchParams(location.search)),
      ...seat,
    });
    history.replaceState(null, '', `?${query}`);
    return `${settings.servers.lobby[0]}/relay?ssid=${seat.ssid}`;
  } catch {
    console.error(`The local servers have no seat at game ${game}.`);
  }
}

/**
 * Draws the title bar, below the client so that its places stay those of the page. A page can't close its tab, so a
 * closed window is covered.
 */
export function frameWindow(shell: DesktopShell): void {
  const bar = document.createElement('div');
  bar.style.cssText = BAR;
  const title = Object.assign(document.createElement('span'), { textContent: '牌室' });
  title.style.flex = '1';
  bar.append(title, Object.assign(document.createElement('style'), { textContent: ROOM_FOR_BAR }));
  for (const [name, textContent] of [
    ['Help', '帮助'],
    ['Setting', '设置'],
    ['Close', '关闭'],
  ] as const) {
    const button = Object.assign(document.createElement('button'), { textContent });
    button.style.cssText = BAR_BUTTON;
    button.onclick = () => shell.press(name);
    bar.append(button);
  }
  document.documentElement.append(bar);
  shell.onClosed = () => showCover('窗口已关闭', '重新打开', () => location.reload());
}
