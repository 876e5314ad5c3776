import { localStore } from '#engine';
import { BundleUtil } from '#framework/bundles/bundleUtil';
import { UserData } from '#session/userData';

/** The Mandarin voices of the mahjong tables. */
const BUNDLE = 'remoteRes-sound-tpmjPTH';
const DIALECT = '1';

/** Makes the voices ready if the player has them. Without them the tables speak dialect. */
export function preloadDir(): void {
  const key = `AudioLanguage${UserData.numid}`;
  const speak = (language: string) => {
    localStore.setItem(key, language);
    UserData.setAudioLanguage(Number(language));
  };
  BundleUtil.isNeedDownBundle(BUNDLE, (isMissing, error) => {
    if (isMissing) return speak(DIALECT);
    speak(localStore.getItem(key) || DIALECT);
    if (!error) BundleUtil.preloadDir(BUNDLE, '');
  });
}
