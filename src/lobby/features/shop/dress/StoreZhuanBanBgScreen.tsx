import { calls, Layout, part, Sprite } from '#engine';
import { Icon, Piece, Row, Tabs, Text, withTap } from '#kit';
import { Shelves } from '#lobby/base/offer/index';
import { BubblePanel } from './bubblePanel';
import { Store_ZhuanBan_Bg } from './storeZhuanBanBg';

const Bubble = () => (
  <Piece
    art="panel"
    name="bubblePanel"
    component={BubblePanel}
    size={[500, 530]}
    at={[280, -44]}
    active={false}
  >
    <Sprite name="ZW_Tips_Icon" size={[340, 150]} at={[0, 130]}>
      <Text style="strong" text="很高兴和你一起玩！" at={[4, 10]} />
    </Sprite>
    <Text name="ZW_Tips_Label_Name" style="heading" fontSize={30} size={[440, 44]} at={[0, 4]} />
    <Text name="ZW_Tips_Label_des" style="quiet" fontSize={24} size={[420, 90]} at={[0, -72]} />
    <Piece
      art="btn-gold"
      {...withTap(
        { on: calls<BubblePanel>('onBtnTipsBuy') },
        { name: 'ZW_Tips_Btn_use', size: [270, 80], at: [0, -186] },
      )}
    >
      <Row spacing={8} at={[0, 3]}>
        <Icon name="ZW_Tips_Sprite_use" icon="diamond" width={46} />
        <Text style="gold" fontSize={29} />
      </Row>
    </Piece>
  </Piece>
);

export default (
  <node name="Store_ZhuanBan_Bg" component={Store_ZhuanBan_Bg}>
    <Piece art="cell" size={[1066, 76]} at={[0, 274]} />
    <Tabs
      name="toggles"
      items={{ bizhi: '壁纸', zhuobu: '桌布', tips: '气泡' }}
      on={calls<Store_ZhuanBan_Bg>('onToggle')}
      tab={[190, 60]}
      size={[1050, 60]}
      at={[0, 275]}
      with={[part(Layout, { type: 'row', spacing: 14 })]}
    />
    <Shelves columns={4} size={[1080, 548]} at={[0, -44]} />
    <Bubble />
  </node>
);
