import { sample } from '#gallery/sample';
import { RealName } from './realName';

export default sample('realName', {
  show({ view }) {
    const form = view(RealName);
    form.idEditBox.text = '3301001990';
    form.checkName();
    form.checkId();
  },
});
