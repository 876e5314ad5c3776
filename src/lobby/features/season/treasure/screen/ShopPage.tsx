import { Component, calls, component, fields, Label, Node, ScrollView, type Touch } from '#engine';
import { Badge, Grid, Money, Piece, Row, refill, ScrollBox, Text, withTap } from '#kit';
import { Fitted } from '#lobby/base/offer/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { faceOf } from '../awardFaces';
import { EXCHANGE_PREFIX, isSoldOut } from '../define';
import { AwardItem } from '../items/AwardItem';
import { TOKEN, Wine } from '../items/parts';
import type { ShopEntry } from '../records';
import { tapped } from '../report';
import { treasureData } from '../treasureData';

const CARD: [number, number] = [328, 216];

function ShopItem({ entry }: { entry: ShopEntry }) {
  const { intro, need, times, current_times, awards } = entry;
  const grade = EXCHANGE_PREFIX.indexOf(intro) + 1;
  // Here the label stands for the prize's own grade.
  const face = awards[0] && { ...faceOf({ ...awards[0], prefix: intro }), grade: String(grade) };
  const isGone = isSoldOut(entry);
  const tap = withTap(
    { on: calls<TreasureShopPage>('onBtnExchangeItem'), data: entry },
    { name: `goods${entry.id}`, size: CARD },
  );
  return (
    <Piece art="cell" {...tap} opacity={isGone ? 170 : 255}>
      <Piece art="cell-on" name="selected" size={CARD} active={false}>
        <Piece art="icon-check" size={[48, 48]} at={[132, 78]} />
      </Piece>
      {face ? <AwardItem face={face} at={[-84, -8]} /> : null}
      {grade && grade < EXCHANGE_PREFIX.length ? <Badge text={intro} at={[-120, 82]} /> : null}
      <Text style="strong" text={face?.name} size={[160, 36]} at={[74, 34]} />
      <Row spacing={4} at={[74, -10]}>
        <Text style="quiet" text="需要" />
        <Fitted picture={TOKEN} size={[34, 34]} />
        <Text style="amount" fontSize={26} text={String(need)} />
      </Row>
      <Text
        style="quiet"
        bold={isGone}
        color={isGone ? '#d55454' : '#6B4A2E'}
        text={isGone ? '已售罄' : `限购 ${current_times}/${times}`}
        at={[74, -54]}
      />
    </Piece>
  );
}

/** Goods for tokens. One of those that are not sold out is selected. */
@component('TreasureShopPage')
export class TreasureShopPage extends fields(Component, {
  shelves: ScrollView,
  goods: Node,
  tokens: Label,
  btnExchange: Node,
  cost: Label,
}) {
  private entries: ShopEntry[] = [];
  private selection?: ShopEntry;

  show(): void {
    const offered = treasureData.baseInfo?.page3?.exchange_list ?? [];
    this.entries = [...offered].sort((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)));
    const items = this.entries.map(entry => <ShopItem entry={entry} />);
    refill(this.goods, items);
    this.shelves.scrollToTop();
    this.tokens.text = String(treasureData.tokenNum);
    this.select(this.entries.find(entry => !isSoldOut(entry)));
  }

  onBtnExchangeItem(_: Touch, entry: ShopEntry): void {
    if (!isSoldOut(entry)) this.select(entry);
  }

  onBtnExchange(): void {
    tapped('BTN_SHOP_EXCHANGE', '点击对换按钮');
    if (this.selection) openFeature('TreasureDialogView').callFun('offer', this.selection);
  }

  onBtnExchangeAdd(): void {
    tapped('BTN_SHOP_GET_TOKEN', '点击我获得的元宝+号');
    openFeature('TreasureDialogView').callFun('explain');
  }

  private select(entry?: ShopEntry): void {
    this.selection = entry;
    for (const [i, item] of this.goods.children.filter(child => child.isValid).entries())
      item.find('selected')!.active = this.entries[i] === entry;
    this.btnExchange.active = !!entry;
    if (!entry) return;
    this.cost.text = `x${entry.need}`;
    this.cost.color = treasureData.tokenNum >= entry.need ? '#803924' : '#F35A2D';
  }
}

export const ShopPage = () => (
  <Wine name="shopPage" component={TreasureShopPage} size={[1060, 580]} at={[113, -68]} active={false}>
    <ScrollBox name="shelves" size={[1016, 448]} at={[0, 46]}>
      <Grid name="goods" columns={3} size={[1016, 0]} spacing={16} />
    </ScrollBox>
    <Text style="lightStrong" text="我获得的元宝" at={[-420, -234]} />
    <Money
      icon={TOKEN}
      width={200}
      label="tokens"
      on={calls<TreasureShopPage>('onBtnExchangeAdd')}
      at={[-220, -234]}
    />
    <Piece
      art="btn-gold"
      {...withTap(
        { on: calls<TreasureShopPage>('onBtnExchange') },
        { name: 'btnExchange', size: [300, 84], at: [356, -234] },
      )}
    >
      <Text style="gold" fontSize={32} text="对 换" at={[-66, 3]} />
      <Fitted picture={TOKEN} size={[48, 48]} at={[12, 3]} />
      <Text name="cost" style="gold" fontSize={26} anchor={[0, 0.5]} at={[40, 3]} />
    </Piece>
  </Wine>
);
