import { sample } from '#gallery/sample';

export default sample('sub42228NoticeLayer');
