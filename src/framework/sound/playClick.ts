import { setSounds } from '#engine';
import { effects } from './effects';
import { sound } from './sound';

const CLICK = 'res/sound/Public/button';

setSounds([[CLICK, effects.click]]);

/** The sound of every button in the lobby. */
export const playClick = (): void => sound.playEffect(CLICK, false, 'hall');
