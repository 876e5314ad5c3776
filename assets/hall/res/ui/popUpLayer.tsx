/*
 * Pairs `AdScreen` with `PopUpLayer`; the node name equals the screen key.
 */
import { AdScreen, PopUpLayer } from '#lobby/popups/index';

export default <AdScreen name="popUpLayer" component={PopUpLayer} />;
