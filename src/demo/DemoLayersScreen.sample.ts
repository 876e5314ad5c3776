/*
 * Gives the gallery its sample of the screen `demoLayers`.
 */
import { sample } from '#gallery/sample';

export default sample('demoLayers');
