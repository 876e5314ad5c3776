import { Label, type Node, Progress } from '#engine';

/** Shows the tabs of some games, and one of them as the chosen one. */
export function showTabs(tabs: Node, games: number[], chosen: number): void {
  for (const tab of tabs.children) {
    const gameId = Number(tab.name.replace('Toggle', ''));
    tab.active = games.includes(gameId);
    tab.getChildByName('checkmark')!.active = gameId === chosen;
  }
}

/** Covers a tab while its game is being downloaded. */
export function showDownload(tabs: Node, gameId: number | string, percent: number): void {
  const mask = tabs.getChildByName(`Toggle${gameId}`)?.getChildByName('updateMask');
  if (!mask) return;
  mask.active = percent < 100;
  mask.find('ProgressBar')!.getComponent(Progress)!.progress = percent / 100;
  mask.find('Label')!.getComponent(Label)!.text = `${Math.round(percent)}%`;
}
