import { calls } from '#engine';
import { Dialog, RoundButton } from '#kit';
import { Purses, Shelves } from '#lobby/base/offer/index';
import { StoreSimpleLayer } from './storeSimpleLayer';

export default (
  <Dialog name="StoreSimpleLayer" component={StoreSimpleLayer} title="购买金币" size={[920, 620]}>
    <Purses at={[0, 236]} />
    <RoundButton
      name="btnTips"
      icon="help"
      width={60}
      on={calls<StoreSimpleLayer>('onBtnTips')}
      at={[-376, 240]}
    />
    <Shelves columns={4} size={[1080, 632]} scale={0.77} at={[0, -42]} />
  </Dialog>
);
