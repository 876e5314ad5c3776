/*
 * Gallery samples of the activity layer with three, four and seven ads, and one that publishes
 * none. `publish` sends the ads through the controller's own request, so they reach the layer the
 * usual way, and `before` hands back a step that publishes an empty list again.
 */
import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { activityController } from './activityController';
import { ActivityLayer } from './activityLayer';
import { showSampleAd } from './ad.fixture';
import { AdPosition } from './ads';
import { answering } from './answering.fixture';

function publish(ads: object[]): void {
  // The prepared answer is in place only around this one request.
  const undo = answering(activityController, () => [{ position: AdPosition.actInfo, ads }]);
  activityController.getAnnounceList();
  undo();
}

const ad = { version: 1, cmdtype: 1, cmddata: 'gameid=42108;' };
const ads = [
  { ...ad, id: 1, name: '双扣争霸', cmddata: 'gameid=42061;' },
  { ...ad, id: 2, name: '钻石商城', cmddata: 'gameid=42108;classfunc=[[StoreLayer]];' },
  { id: 3, name: '幸运宝盒', cmddata: 'gameid=42108;classfunc=[[luckyBoxLayer]];islimit=1;' },
  { ...ad, id: 4, name: '每日好礼' },
  { ...ad, id: 5, name: '麻将任务' },
  { ...ad, id: 6, name: '周末加场' },
  { ...ad, id: 7, name: '好友同行' },
];

const activities = (count: number) =>
  sample('activityLayer', {
    before() {
      fillRooms();
      publish(ads.slice(0, count));
      return () => publish([]);
    },
    show({ view }) {
      const { pic } = view(ActivityLayer);
      // The size is noted before the sample ad goes in and set again afterwards, so the picture
      // keeps its place in the layout.
      const { width, height } = pic.node;
      showSampleAd(pic);
      pic.node.setSize(width, height);
    },
  });

export default activities(3);
export const four = activities(4);
export const seven = activities(7);
export const empty = sample('activityLayer');
