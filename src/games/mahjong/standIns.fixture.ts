import { Component, component, Prefab } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { firstToUpperCase } from '#framework/util/plainTexts';

export type Told = [view: string, event: string, ...args: unknown[]];

/** The views on each layer. */
const LAYERS: Record<string, string[]> = {
  baseLayer: ['baseLayer'],
  cardAniBaseLayer: ['cardAniBaseLayer'],
  dealCard: ['dealCard'],
  playerLayer: ['playerManager', 'talkBubble'],
  actionLayer: ['actionLayer'],
  matchLayer: ['matchLayer'],
  btnLayer: ['btnLayer', 'wlRecord'],
  aniLayer: ['aniLayer'],
  talkLayer: ['talkLayer'],
  resultLayer: ['resultLayer'],
  downUpLayer: ['downUpLayer'],
  startGameAni: ['startGameAni'],
  specfLayer: ['specfLayer'],
  fupanPanel: ['fupanPanel'],
};

function standIn(view: string, told: Told[]) {
  const noted =
    (method: string) =>
    (...args: unknown[]) =>
      told.push([view, method, ...args]);

  @activeUIEmit
  @component(`${firstToUpperCase(view)}_42092`)
  class StandIn extends Component {
    init = noted('init');
    onShow = noted('onShow');
    updateContent = noted('updateContent');

    override onListens(event: string, ...args: unknown[]): void {
      noted(event)(...args);
    }
  }
  return StandIn;
}

/** The table's layers, with views that only note what they are told. */
export const standInLayers = (told: Told[]): Record<string, Prefab> =>
  Object.fromEntries(
    Object.entries(LAYERS).map(([name, views]) => [
      name,
      new Prefab('node', { name, component: views.map(view => standIn(view, told)) }, []),
    ]),
  );
