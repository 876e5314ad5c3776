import { calls, Sprite } from '#engine';
import { Button, Text } from '#kit';
import { BuyButton, moving, Poster, Prizes, shopArt } from '#lobby/base/offer/index';
import { EnterRoomGiftPack } from './enterRoomGiftPack';

export default (
  <Poster
    name="enterRoomGiftPack"
    component={EnterRoomGiftPack}
    binds={{ tipNode: 'line' }}
    tone="blue"
    hero="comeback"
    title="金币不足"
    line="专属礼包，每日限购一次"
  >
    <Prizes />
    <Sprite
      name="addMoreBg"
      src={shopArt('ribbon-red')}
      at={[-96, 60]}
      active={false}
      with={moving('appear', 0.2)}
    >
      <Text name="addMore" style="light" bold fontSize={22} at={[-5, 5]} />
    </Sprite>
    <BuyButton text="购买" on={calls<EnterRoomGiftPack>('onBuyBtn')} />
    <Button
      name="gotoShop"
      text="前往商城"
      icon="shop"
      on={calls<EnterRoomGiftPack>('onGotoShopBtn')}
      size={[240, 68]}
      at={[-250, -326]}
    />
  </Poster>
);
