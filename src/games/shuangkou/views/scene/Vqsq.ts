import { component } from '#engine';
import type { LoadItem } from '#framework/bundles/loadLists';
import type { UIName } from '#framework/ui/names';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { addLayer } from '#games/common/model/layers';
import { TableScene } from '#games/common/model/scene/TableScene';
import { resetGame } from '../../model/controllers/resetGame';
import { GAME_ID_STR } from '../../model/gameConfig';

const HIDDEN = true;

/** From the felt upwards. */
const LAYERS: [name: UIName, hidden?: boolean][] = [
  ['tableLayer'],
  ['dealCardLayer'],
  ['playerLayer'],
  ['cardPile', HIDDEN],
  ['buttonLayer', HIDDEN],
  ['resultLayer', HIDDEN],
  ['effectLayer'],
  ['aniLayer'],
  ['trustLayer', HIDDEN],
  ['talkLayer', HIDDEN],
  ['resultLayerNew', HIDDEN],
  ['matchLayer'],
  ['menuLayer'],
  ['extraInfoLayer'],
  ['downUpLayer'],
  ['bigMatchLayer'],
  ['resultActivity'],
];

/** The root of the card table's scene. */
@activeUIEmit
@component('Vqsq_42038')
export class Vqsq extends TableScene {
  protected readonly gameId = GAME_ID_STR;
  protected readonly desktopFiles: LoadItem[] = [
    { bundleName: GAME_ID_STR, path: 'res/texture/prop', type: 'frame' },
    { bundleName: GAME_ID_STR, path: 'res/texture/card', type: 'frame' },
    { bundleName: GAME_ID_STR, path: 'res/ui' },
  ];

  protected readonly reset = resetGame;

  protected openLayers(): Promise<unknown> {
    return Promise.all(LAYERS.map(([name, hidden]) => addLayer(name, hidden)));
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    vqsq_42038: Vqsq;
  }
}
