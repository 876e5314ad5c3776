import { calls, Sprite } from '#engine';
import { BuyButton, moving, Poster, PosterText, Prizes } from '#lobby/base/offer/index';
import { UpgradeGiftLayer } from './upgradeGiftLayer';

const present = (
  <node at={[-14, 6]}>
    <Sprite src="hall:res/texture/newPlayers/gift-body" size={[420, 420]} />
    <node at={[4, 22]} angle={-6}>
      <Sprite src="hall:res/texture/newPlayers/gift-lid" size={[420, 420]} with={moving('float')} />
    </node>
  </node>
);

export default (
  <Poster
    name="upgradeGift"
    component={UpgradeGiftLayer}
    tone="jade"
    hero={{ own: present }}
    title="升级大礼包"
  >
    <PosterText
      tone="jade"
      fontSize={22}
      text={'恭喜您账号升级成功，赠送您丰厚的升级奖励，\n感谢您 一如既往的支持我们的游戏~'}
      size={[490, 64]}
      at={[0, 114]}
    />
    <Prizes at={[0, -30]} />
    <BuyButton text="开心收下" on={calls<UpgradeGiftLayer>('onBtnShowAward')} at={[0, -196]} />
  </Poster>
);
