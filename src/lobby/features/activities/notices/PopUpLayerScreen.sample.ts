import { sample } from '#gallery/sample';
import { showSampleAd } from './ad.fixture';
import { PopUpLayer } from './popUpLayer';

export default sample('popUpLayer', {
  async show({ node, view, pass }) {
    // Without an ad from the server it has closed itself.
    await pass(50);
    node.active = true;
    showSampleAd(view(PopUpLayer).pic);
  },
});
