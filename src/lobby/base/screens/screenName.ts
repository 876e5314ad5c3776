import type { OutsideName, UIName } from '#framework/ui/names';
import type { PrefabManger } from '#framework/ui/prefabManger';
import type { ViewNamed } from '#framework/uibus/views';

export type ScreenName = UIName | OutsideName;

/** The chain in which a screen opens, for the calls on its view. */
export type Opening<Name extends ScreenName> = PrefabManger<ViewNamed<Name>>;
