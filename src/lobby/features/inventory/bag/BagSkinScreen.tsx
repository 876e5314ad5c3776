import { BagPage } from './BagPage';
import { Bag_commonSkin } from './bag';

export default <BagPage component={Bag_commonSkin} />;
