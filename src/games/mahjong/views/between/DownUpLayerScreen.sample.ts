import { adviceSample, noticeSample } from '#games/common/views/between/samples.fixture';

export default adviceSample('42092');
export const promotion = noticeSample('42092', 'upLayer');
