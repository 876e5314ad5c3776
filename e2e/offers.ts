import type { Player } from './browser';

/** Other screens have buttons of the same name, so the dialog must be there first. */
export async function presses(player: Player, dialog: string, button: string): Promise<void> {
  await player.sees(dialog);
  await player.taps(button);
}

export async function closes(player: Player, dialog: string, button = 'btnClose'): Promise<void> {
  await presses(player, dialog, button);
  await player.seesNo(dialog);
}

export async function takesReward(player: Player): Promise<void> {
  await player.sees('恭喜获得');
  await player.taps('开心收下');
  await player.seesNo('awardBox');
}

/** Pays for an offer, and takes its reward. */
export async function pays(player: Player, dialog: string): Promise<void> {
  await presses(player, dialog, 'btnBuy');
  await closes(player, 'awardBox', '开心收下');
}

/** The same for an offer that then goes by itself. */
export async function buys(player: Player, dialog: string): Promise<void> {
  await pays(player, dialog);
  await player.seesNo(dialog);
}
