/*
 * Reuses `AdScreen`, as the `popUpLayer` screen does, with `SubGameNoticeLayer` as its component.
 */
import { AdScreen, SubGameNoticeLayer } from '#lobby/popups/index';

export default <AdScreen name="subGameNoticeLayer" component={SubGameNoticeLayer} />;
