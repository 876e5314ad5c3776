import { Shelves } from '#lobby/base/offer/index';
import { Store_Product_Bg } from './storeProductBg';

export default (
  <node name="Store_Product_Bg" component={Store_Product_Bg}>
    <Shelves columns={4} size={[1080, 632]} />
  </node>
);
