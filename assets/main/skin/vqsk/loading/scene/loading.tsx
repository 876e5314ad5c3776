/*
 * Builds the loading scene for Loading_VQSK with a bare SkinProgress inside.
 */
import { Loading_VQSK, LoadingScene, SkinProgress } from '#startup/first/index';

export default (
  <LoadingScene scene={Loading_VQSK}>
    <SkinProgress />
  </LoadingScene>
);
