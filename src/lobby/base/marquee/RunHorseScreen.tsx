import { Edges, Mask, part, RichText, Sprite } from '#engine';
import { Icon, Piece } from '#kit';
import { runHorse } from './runHorse';

const badges = Array.from({ length: 11 }, (_, level) => `res/texture/public/vipInfo/vipMinIcon/${level}`);

export default (
  <node name="runHorse" component={runHorse} frames={{ lvHuiZhangList: badges }} size={[872, 48]}>
    <Piece
      art="tab-on"
      name="ZW_RunHorse_Bg"
      size={[872, 72]}
      scale={[1, 48 / 72]}
      with={[part(Edges, { left: 0, right: 0 })]}
    />
    <node size={[800, 48]} with={[part(Mask), part(Edges, { left: 64, right: 8 })]}>
      <node name="ZW_Text_Node">
        <RichText name="ZW_Horse_Text" fontSize={22} color="#FFFBF0" anchor={[0, 0.5]} />
      </node>
    </node>
    <node size={[72, 48]} with={[part(Edges, { left: 0 })]}>
      <Icon icon="sound" width={32} />
      <Sprite name="ZW_Vip_Icon" anchor={[0, 0.5]} at={[-28, 0]} active={false} />
    </node>
  </node>
);
