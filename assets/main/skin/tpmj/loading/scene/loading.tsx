/*
 * Builds the loading scene for Loading_TPMJ, with a backdrop of its own and a masked bar inside
 * the progress.
 */
import { Backdrop } from '#kit';
import { Loading_TPMJ, LoadingScene, MaskedBar, SkinProgress } from '#startup/first/index';

export default (
  <LoadingScene scene={Loading_TPMJ} background={<Backdrop name="wechatBg" picture="bg-lobby" />}>
    <SkinProgress>
      <MaskedBar name="ProgressNodeWX" mask="barMaskWX" />
    </SkinProgress>
  </LoadingScene>
);
