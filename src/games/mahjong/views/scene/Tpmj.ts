import { component } from '#engine';
import type { LoadItem } from '#framework/bundles/loadLists';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { addLayer } from '#games/common/model/layers';
import { TableScene } from '#games/common/model/scene/TableScene';
import { tell, ui } from '../../model/bus';
import { GAME_ID_STR } from '../../model/config/gameConfig';
import { resetGame } from '../../model/controllers/resetGame';
import { drawAhead } from './drawAhead';

/** From the felt upwards. */
const LAYERS = [
  'baseLayer',
  'cardAniBaseLayer',
  'dealCard',
  'playerLayer',
  'actionLayer',
  'matchLayer',
  'btnLayer',
  'mahHu',
  'aniLayer',
  'talkLayer',
  'resultLayer',
  'downUpLayer',
  'resultActivity',
] as const;

/** Seconds; the table and its players come first. */
const DRAW_AHEAD_AFTER = 0.5;

/** The root of the mahjong table's scene. */
@activeUIEmit
@component('Tpmj_42092')
export class Tpmj extends TableScene {
  protected readonly gameId = GAME_ID_STR;
  protected readonly desktopFiles: LoadItem[] = [
    { bundleName: GAME_ID_STR, path: 'res/texture/mah', type: 'frame' },
    { bundleName: GAME_ID_STR, path: 'res/ui' },
  ];

  protected reset(): void {
    resetGame();
  }

  protected async openLayers(): Promise<void> {
    await Promise.all(LAYERS.map(name => addLayer(name, name === 'talkLayer')));
    if (!this.isValid) return;
    tell('resultLayer', 'setActive', false);
    ui.async().ui('startGameAni');
    this.scheduleOnce(drawAhead, DRAW_AHEAD_AFTER);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    tpmj_42092: Tpmj;
  }
}
