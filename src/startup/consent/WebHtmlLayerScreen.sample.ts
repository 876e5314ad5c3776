import { sample } from '#gallery/sample';
import { WebHtmlLayer } from './webHtmlLayer';

export default sample('webHtmlLayer', {
  show: ({ view }) => view(WebHtmlLayer).setData('隐私条款', '/agreements/privacy.html'),
});
