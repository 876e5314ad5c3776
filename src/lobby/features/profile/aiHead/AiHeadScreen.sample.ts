import { localStore } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { sample } from '#gallery/sample';
import { UserData } from '#session/userData';
import { aiHead } from './aiHead';
import type { Information } from './aiHeadController';
import { aiHeadReview } from './aiHeadReview';
import { Work } from './work';

const imageurls = ['chengniannv', 'xiaonvhai', 'caishen'].map(name => `res/texture/public/Head/${name}`);

const told = (information: Information) =>
  sample('aiHead', {
    before: () => localStore.setItem(`AI_HEAD_HAD_OPEN_RULE_${UserData.numId}`, '1'),
    async show({ view, pass }) {
      await pass(300);
      // No server answers here, which the screen has told in a box.
      pfbm.async().ui('messageBox1').hide();
      view(aiHead).setInfo({ applyleft: 2, ...information });
    },
  });

export default told({ state: Work.none });
export const drawing = told({ state: Work.running, progress: 50, modelid: 1 });
export const results = told({ state: Work.ready, imageurls, modelid: 4 });

export const review = sample('aiHeadReview', {
  show: ({ view }) => view(aiHeadReview).setData({ url: imageurls[0], reviewcost: 60, errorCallBack() {} }),
});
export const rules = sample('aiHeadRule');
