import { AdScreen } from './AdScreen';
import { SubGameNoticeLayer } from './subGameNoticeLayer';

export default <AdScreen name="subGameNoticeLayer" component={SubGameNoticeLayer} />;
