import { calls, Sprite } from '#engine';
import { Button, Spinner, withTap } from '#kit';
import { Carousel } from './Carousel';
import { DayCard } from './DayCard';
import { GiftCells } from './GiftCells';
import { Store_TeHui_Bg } from './storeTeHuiBg';

const ROW = -172;

const Theme = () => (
  <Sprite
    {...withTap(
      { on: calls<Store_TeHui_Bg>('onBtnTeHuiGift'), data: 'Theme', greys: false },
      { name: 'ZW_BigProductBg', size: [348, 620], at: [355, 0] },
    )}
  >
    <GiftCells size={[312, 104]} at={[0, -136]} />
    <Button
      name="themeBtn"
      kind="gold"
      on={calls<Store_TeHui_Bg>('onBtnPay')}
      data="Theme"
      size={[264, 80]}
      at={[0, -246]}
    />
  </Sprite>
);

const Deal = ({ no, plate, x }: { no: number; plate: 'gold' | 'sky'; x: number }) => (
  <DayCard
    name={`ZW_DayTeHui_Award${no}`}
    plate={plate}
    stamp="已售罄"
    on={[calls<Store_TeHui_Bg>('onBtnTeHuiGift'), calls<Store_TeHui_Bg>('onBtnPay')]}
    data={`Deal${no}`}
    at={[x, ROW]}
  />
);

export default (
  <node name="Store_TeHui_Bg" component={Store_TeHui_Bg}>
    <Spinner name="ZW_TeHui_loading" />
    <node name="ZW_TeHui_adLayout">
      <Carousel at={[-181, 150]} />
      <DayCard
        name="ZW_DayFuLi_Award"
        plate="jade"
        title="每日福利"
        picture="hall:res/texture/specials/welfare"
        stamp="已领取"
        on={[calls<Store_TeHui_Bg>('onBtnOpenShopDayFuLi'), calls<Store_TeHui_Bg>('onBtnShopDayFuLi')]}
        at={[-417, ROW]}
      />
      <Deal no={1} plate="gold" x={-181} />
      <Deal no={2} plate="sky" x={55} />
      <Theme />
    </node>
  </node>
);
