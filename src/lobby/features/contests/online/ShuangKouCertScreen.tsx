import { calls, type Handler, part, Button as Tap } from '#engine';
import { Button, Icon, Layer, Piece, Text } from '#kit';
import { CertificatePicture } from './CertificateView';
import { shuangKouCertLayer } from './shuangKouCertLayer';
import { TabbedPage } from './TabbedPage';

const Preview = ({ name, on }: { name: string; on: Handler }) => (
  <node name="preview" size={[624, 437]} at={[0, 60]} with={[part(Tap, { on })]}>
    <CertificatePicture name={name} scale={0.78} />
    <Text style="quiet" fontSize={20} text="点击证书查看大图" at={[0, -238]} />
  </node>
);

const Save = (props: Parameters<typeof Button>[0]) => (
  <Button kind="gold" text="保存证书" size={[292, 84]} at={[0, -243]} {...props} />
);

const NotYet = () => (
  <node name="ZW_HUOJIANG_NORANK">
    <Piece art="rays" size={[380, 380]} at={[0, 110]} />
    <Icon icon="trophy" width={150} at={[0, 110]} />
    <Text style="heading" text="比赛还在进行中" at={[0, -30]} />
    <Text
      lineHeight={42}
      text={'总榜第1至30名获得“双扣王者”证书\n第31至50名获得“双扣达人”证书'}
      at={[0, -112]}
    />
    <Save name="btnAwardLater" looksOff on={calls<shuangKouCertLayer>('onBtnSaveAwardCert')} />
  </node>
);

const Enlarged = () => (
  <Layer
    name="ZW_BigImg_Bg"
    dim={0.9}
    active={false}
    with={[part(Tap, { on: calls<shuangKouCertLayer>('onBtnCloseBigImg') })]}
  >
    <CertificatePicture name="enlarged" />
  </Layer>
);

export default (
  <Layer name="shuangKouCertLayer" component={shuangKouCertLayer}>
    <TabbedPage title="我的证书" tabs={['参赛证书', '获奖证书']}>
      <node>
        <Preview name="ZW_ZhengShu" on={calls<shuangKouCertLayer>('onBtnOpenBigImg')} />
        <Save name="btnSave" on={calls<shuangKouCertLayer>('onBtnSaveCert')} />
      </node>
      <node active={false}>
        <NotYet />
        <node name="ZW_HUOJIANG_RANK">
          <Preview name="ZW_ZhengShu_HuoJiang" on={calls<shuangKouCertLayer>('onBtnOpenBigImgHuoJiang')} />
          <Save name="btnSaveAward" on={calls<shuangKouCertLayer>('onBtnSaveAwardCertOver')} />
        </node>
      </node>
    </TabbedPage>
    <Enlarged />
  </Layer>
);
