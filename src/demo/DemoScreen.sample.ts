/*
 * Names the scenes `demo` and `demo2` for the gallery.
 */
import { sample } from '#gallery/sample';

export default sample(['demo', 'demo2']);
