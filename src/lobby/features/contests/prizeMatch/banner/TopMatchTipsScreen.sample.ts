import { sample } from '#gallery/sample';
import { BANNERS } from '../banners';
import { TopMatchTips } from './topMatchTips';

const saying = (text: string) =>
  sample('topMatchTips', { show: ({ view }) => view(TopMatchTips).showMsg(text) });

export default saying(BANNERS.begun);
export const unranked = saying(BANNERS.unranked);
export const lowerTier = saying(BANNERS.lowerTier);
