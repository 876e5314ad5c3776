import { Loading_VQSK } from './editionScenes';
import { LoadingScene, SkinProgress } from './LoadingScene';

export default (
  <LoadingScene scene={Loading_VQSK}>
    <SkinProgress />
  </LoadingScene>
);
