import type { LoadItem } from '#framework/bundles/loadLists';
import { SkinCommonBundleName } from '#framework/config/edition';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { collectionPictures, hallPictures } from './firstPictures';
import { figures, pictures, screens } from './folders';
import { SkinName } from './skinConfig';

/** What the login view loads before the lobby, in this order. */
interface LobbyLists {
  readonly bundleNames: string[];
  readonly dirNames: LoadItem[];
}

const hallFigures = ['awardBox', 'gamebtn', 'headFrame', 'rivEvivEdavCache'];
const emotion = 'spine/emotion';
const bomb = 'spine/bomb';

/** The web-view host brings the lobby together with its games. Behind a game's bundle stand its figures. */
const withGames = (ofHall: string[], games: [game: string, ...figures: string[]][]): LobbyLists => ({
  bundleNames: ['hall', ...games.map(([game]) => game)],
  dirNames: [
    ...pictures('hall', ...hallPictures),
    ...figures('hall', ...ofHall),
    ...screens('hall', ''),
    ...games.flatMap(([game, ...own]) => [
      ...pictures(game, ''),
      ...figures(game, ...own),
      ...screens(game, ''),
    ]),
  ],
});

const byPlatform = (normal: LobbyLists, webView: LobbyLists): LobbyLists => {
  const lists = () => (pcFrame.PLATFORM === Platform.WEB_WV ? webView : normal);
  return {
    get bundleNames() {
      return lists().bundleNames;
    },
    get dirNames() {
      return lists().dirNames;
    },
  };
};

/** By edition. */
export const BundleConfig = {
  DVSK: byPlatform(
    {
      bundleNames: ['hall', SkinCommonBundleName, `hall${SkinName}`],
      dirNames: [
        ...pictures('hall', ...hallPictures),
        ...pictures(`hall${SkinName}`, 'gameIcon'),
        ...figures('hall', ...hallFigures),
      ],
    },
    withGames(hallFigures, [
      ['42092', 'emoji'],
      ['42038', emotion],
      ['42083', emotion],
      ['42205'],
      ['42208'],
      ['42210', emotion],
      ['42225', emotion],
    ]),
  ),
  TROV: byPlatform(
    {
      bundleNames: ['hall'],
      dirNames: [
        ...pictures('hall', ...collectionPictures),
        ...figures('hall', 'awardBox', 'gamebtn', 'headFrame', 'game42228', 'rivEvivEdavCache', 'role'),
      ],
    },
    withGames(
      [...hallFigures, 'game42228'],
      [
        ['42092', 'emoji'],
        ['42038', emotion, bomb],
        ['42083', emotion, bomb],
        ['42205'],
        ['42208'],
        ['42210', emotion],
        ['42225'],
      ],
    ),
  ),
};
