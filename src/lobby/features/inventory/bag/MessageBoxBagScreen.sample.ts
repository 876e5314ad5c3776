import { sample } from '#gallery/sample';
import { MessageBoxBag } from './messageBoxBag';

export default sample('messageBoxBag', { show: ({ view }) => view(MessageBoxBag).updateData(120339) });
