import { part, WebView } from '#engine';
import { Dialog, Spinner } from '#kit';
import { WebHtmlLayer } from './webHtmlLayer';

export default (
  <Dialog
    name="webHtmlLayer"
    component={WebHtmlLayer}
    binds={{ titleNode: 'title' }}
    title="提示"
    size={[980, 620]}
  >
    {/* Seen until the page covers it. */}
    <Spinner />
    <node name="webNode" size={[920, 524]} at={[0, -22]} with={[part(WebView)]} />
  </Dialog>
);
