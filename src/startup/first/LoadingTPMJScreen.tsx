import { Backdrop } from '#kit';
import { Loading_TPMJ } from './editionScenes';
import { LoadingScene, MaskedBar, SkinProgress } from './LoadingScene';

export default (
  <LoadingScene scene={Loading_TPMJ} background={<Backdrop name="wechatBg" picture="bg-lobby" />}>
    <SkinProgress>
      <MaskedBar name="ProgressNodeWX" mask="barMaskWX" />
    </SkinProgress>
  </LoadingScene>
);
