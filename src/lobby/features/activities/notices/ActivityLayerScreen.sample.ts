import { sample } from '#gallery/sample';
import { activityController } from './activityController';
import { ActivityLayer } from './activityLayer';
import { showSampleAd } from './ad.fixture';
import { AdPosition } from './ads';
import { answering } from './answering.fixture';

function publish(ads: object[]): void {
  const undo = answering(activityController, () => [{ position: AdPosition.actInfo, ads }]);
  activityController.getAnnounceList();
  undo();
}

export default sample('activityLayer', {
  before() {
    const ad = { version: 1, cmdtype: 1, cmddata: 'gameid=42108;' };
    publish([
      { ...ad, id: 1, name: '每日好礼' },
      { ...ad, id: 2, name: '双扣争霸' },
      { id: 3, name: '幸运宝盒', cmddata: 'gameid=42108;islimit=1;' },
    ]);
    return () => publish([]);
  },
  show({ view }) {
    const { pic } = view(ActivityLayer);
    const { width, height } = pic.node;
    showSampleAd(pic);
    pic.node.setSize(width, height);
  },
});

export const empty = sample('activityLayer');
