/*
 * Lays out the shop's page of roles: cards and skills on the left, the figure on the right, and
 * the buying area below. `StoreRolePanel` fills in the texts and the price. The sale tip lies
 * inside `buyArea`, so hiding the area hides it too. The bar `struck` shares the list price's
 * position to cross it out, with a fixed width whatever the price.
 */
import { calls, Sprite } from '#engine';
import { Button, DarkPlate, PriceButton, Text } from '#kit';
import { RoleCards, RoleStage } from '../RolePieces';
import { DiscountSeal } from './DiscountSeal';
import { StoreRolePanel } from './storeRolePanel';

export default (
  <node name="StoreRolePanel" component={StoreRolePanel} size={[1080, 640]}>
    <RoleStage scale={0.86} at={[270, 8]} />
    <RoleCards line="row" scale={1.2} at={[-500, 140]} />
    <DarkPlate size={[520, 132]} at={[-248, -92]}>
      <Text name="skills" style="light" fontSize={21} lineHeight={40} align="left" size={[492, 108]} />
    </DarkPlate>
    <Button
      name="btnInfo"
      text="了解详情"
      size={[190, 76]}
      on={calls<StoreRolePanel>('onInfoBtn')}
      at={[-414, -230]}
    />
    <node name="buyArea" at={[-160, -230]}>
      <PriceButton
        name="btnBuy"
        kind="gold"
        price=""
        size={[270, 84]}
        on={calls<StoreRolePanel>('onBuyBtn')}
      />
      <node name="saleTip">
        <DiscountSeal scale={0.86} at={[134, 30]} />
        <Text name="listPrice" style="scene" fontSize={22} at={[0, -60]} />
        <Sprite name="struck" color="#FF8A7A" size={[116, 3]} at={[0, -60]} />
      </node>
    </node>
  </node>
);
