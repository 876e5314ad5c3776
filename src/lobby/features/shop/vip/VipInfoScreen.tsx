import { ClipPlayer, calls, Edges, part, RichText, Sprite } from '#engine';
import { Backdrop, Button, Layer, nearBar, Piece, ProgressBar, RoundButton, Tabs, Text } from '#kit';
import { FitInside } from '#kit/fitInside';
import { shopArt } from '#lobby/base/offer/shopArt';
import { CurLvPanel } from './curLvPanel';
import { PacksTab } from './PacksTab';
import { PrivilegesTab } from './PrivilegesTab';
import { Halo } from './parts';
import { VipInfo } from './vipInfo';

const OwnLevel = () => (
  <Sprite name="curLvPanel" component={CurLvPanel} src={shopArt('rail')} size={[352, 612]} at={[-468, -46]}>
    <Halo at={[0, 130]} />
    <Text style="lightStrong" color="#A9E3D3" text="当前等级" at={[0, 272]} />
    <Sprite name="lvIcon" size={[300, 300]} at={[0, 128]} />
    <Text name="expProgressLabel" style="number" fontSize={24} at={[0, -20]} />
    <ProgressBar name="expProgress" width={296} height={28} at={[0, -52]} />
    <RichText
      name="desRichText"
      fontSize={24}
      color="#FFFBF0"
      size={[320, 72]}
      overflow="shrink"
      at={[0, -110]}
    />
    <Button
      name="becomeVipBtn"
      text="成为会员"
      on={calls<CurLvPanel>('onBecomeVipBtn')}
      size={[264, 80]}
      at={[0, -200]}
    />
    <Button
      name="upVipBtn"
      text="提升等级"
      on={calls<CurLvPanel>('onBecomeVipBtn')}
      size={[264, 80]}
      at={[0, -200]}
    />
    <Text fontSize={20} color="#A9E3D3" text="1元=10点成长值" at={[0, -270]} />
  </Sprite>
);

export default (
  <Layer name="vipInfo" component={VipInfo}>
    <Backdrop picture={shopArt('bg-shop')} keepsTop />
    <node
      name="AniNode"
      with={[
        part(Edges, { left: 0, right: 0, top: 0, bottom: 0, keepSafe: true }),
        part(ClipPlayer, { defaultClip: 'fadeIn', playOnLoad: true }),
      ]}
    >
      <node size={[1334, 750]} with={[part(FitInside), nearBar]}>
        <node
          name="contents"
          active={false}
          with={[part(ClipPlayer, { defaultClip: 'fadeIn', playOnLoad: true })]}
        >
          <OwnLevel />
          <Piece art="panel" size={[912, 612]} at={[186, -46]}>
            <Tabs
              items={{ privilegesTab: '会员特权', packsTab: '专属限购' }}
              on={calls<VipInfo>('onPanelBtn')}
              tab={[190, 64]}
              gap={12}
              at={[-228, 250]}
            />
            <PrivilegesTab />
            <PacksTab />
          </Piece>
        </node>
      </node>
    </node>
    <node size={[300, 86]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
      <RoundButton name="btn_close" icon="back" on={calls<VipInfo>('onBtnClose')} at={[-89, 0]} />
      <Text style="title" fontSize={40} text="会员中心" anchor={[0, 0.5]} at={[-39, 0]} />
    </node>
  </Layer>
);
