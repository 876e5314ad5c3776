/*
 * Makes the gallery's sample of the screen gameH599001.
 */
import { sample } from '#gallery/sample';

export default sample('gameH599001');
