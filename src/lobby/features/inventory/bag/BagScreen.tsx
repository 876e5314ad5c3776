import { BagPage } from './BagPage';
import { Bag } from './bag';

export default <BagPage component={Bag} />;
