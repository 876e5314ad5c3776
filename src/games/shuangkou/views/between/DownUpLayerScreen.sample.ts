import { adviceSample, noticeSample } from '#games/common/views/between/samples.fixture';

export default adviceSample('42038');
export const promotion = noticeSample('42038', 'upLayer');
export const demotion = noticeSample('42038', 'downLayer');
