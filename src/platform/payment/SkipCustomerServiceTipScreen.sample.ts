import { sample } from '#gallery/sample';
import { SkipCustomerServiceTip } from './skipCustomerServiceTip';

export default sample('SkipCustomerServiceTip');

export const failed = sample('SkipCustomerServiceTip', {
  show: ({ view }) => view(SkipCustomerServiceTip).showMessageBox(),
});
