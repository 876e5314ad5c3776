/*
 * Builds the loading scene for Loading_DVSK with a bare SkinProgress inside.
 */
import { Loading_DVSK, LoadingScene, SkinProgress } from '#startup/first/index';

export default (
  <LoadingScene scene={Loading_DVSK}>
    <SkinProgress />
  </LoadingScene>
);
