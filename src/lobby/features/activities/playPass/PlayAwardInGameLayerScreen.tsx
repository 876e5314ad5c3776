import { calls, Sprite } from '#engine';
import { Struck } from '#kit';
import { BuyButton, moving, Poster, Prizes, Seal } from '#lobby/base/offer/index';
import { PlayAwardInGameLayer } from './playAwardInGameLayer';
import { Ticker } from './Ticker';

export default (
  <Poster
    name="playAwardInGameLayer"
    component={PlayAwardInGameLayer}
    tone="jade"
    hero={{ own: <Sprite src="hall:res/texture/playPass/ship" with={moving('float')} /> }}
    title="超值畅玩"
    help={calls<PlayAwardInGameLayer>('onBtnInfo')}
  >
    <Prizes />
    <Struck name="listPrice" at={[-250, -200]} color="#FFFBF0" fontSize={24} />
    <BuyButton text="抢购" />
    <Seal />
    <Ticker at={[-250, -322]} />
  </Poster>
);
