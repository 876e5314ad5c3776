import { AdScreen } from './AdScreen';
import { PopUpLayer } from './popUpLayer';

export default <AdScreen name="popUpLayer" component={PopUpLayer} />;
