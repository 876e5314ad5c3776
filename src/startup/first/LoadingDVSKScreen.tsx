import { Loading_DVSK } from './editionScenes';
import { LoadingScene, SkinProgress } from './LoadingScene';

export default (
  <LoadingScene scene={Loading_DVSK}>
    <SkinProgress />
  </LoadingScene>
);
