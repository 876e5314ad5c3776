import { sound } from './sound';

/** The sound of every button in the lobby. */
export const playClick = (): void => sound.playEffect('res/sound/Public/button', false, 'hall');
