import { calls, Sprite } from '#engine';
import { Button, DarkPlate, Dialog, Icon, Piece, Struck, Text } from '#kit';
import { Halo } from './parts';
import { VipUpToLvGiftPack } from './vipUpToLvGiftPack';

const Benefit = ({ place }: { place: number }) => (
  <Piece art="cell" name={`items${place}`} size={[470, 96]} at={[214, 180 - 106 * place]}>
    <node name="icon" size={[76, 76]} at={[-182, 1]} />
    <Text name="des" style="strong" align="left" size={[350, 38]} at={[46, 1]} />
  </Piece>
);

export default (
  <Dialog name="vipUpToLvGiftPack" component={VipUpToLvGiftPack} title="会员直升礼包" size={[980, 570]}>
    <node name="offer">
      <DarkPlate size={[410, 474]} at={[-246, -9]}>
        <Halo at={[0, 60]} />
        <Sprite name="toLvIconSprite" size={[320, 320]} at={[0, 64]} />
        <Sprite name="lvIconSprite" size={[110, 110]} at={[-130, -160]} />
        <Text name="toLvLabel" style="title" fontSize={28} size={[264, 44]} at={[58, -164]} />
      </DarkPlate>
      <Benefit place={0} />
      <Benefit place={1} />
      <Benefit place={2} />
      <Struck name="priceLabel" fontSize={24} color="#6B4A2E" at={[214, -122]} />
    </node>
    <Button
      name="buyBtn"
      kind="gold"
      on={calls<VipUpToLvGiftPack>('onBuyBtn')}
      size={[360, 88]}
      at={[214, -196]}
    >
      <Icon name="zuanshiBtnTips" icon="diamond" width={48} at={[-128, 3]} />
    </Button>
  </Dialog>
);
