/*
 * Draws products as tiles and puts them on the shelves. `showTiles` picks one scale for the whole
 * set, and each tile is drawn from its `TileFace`, which already holds the decisions about price,
 * ribbon, stock and sale. A tap sends the product's id to the exchange layer.
 */
import { calls, Sprite } from '#engine';
import { Badge, Row, Struck, Text, withTap } from '#kit';
import type { StoreShelves } from '#lobby/base/offer/index';
import { shopArt } from '#lobby/base/offer/index';
import { FUKA } from '../model/product';
import { currencyIcons, ProductPicture } from '../pictures';
import type { ExchangeLayer } from './exchangeLayer';
import { SaleClock } from './SaleClock';
import type { Ribbon, TileFace } from './tileFace';

const TILE: [number, number] = [207, 249];
/** From here down a stock is worth a red badge. */
const FEW = 9;

/**
 * A currency without an icon shows the bare price. The old price appears during a sale.
 */
const PriceTag = ({ face: { currency, price, sale } }: { face: TileFace }) => {
  const icon = currencyIcons[currency];
  return (
    <Row spacing={6} at={[0, -90]}>
      {icon ? <Sprite src={icon} size={[42, 42]} /> : null}
      <Text name="Item_price" style="jade" text={String(price)} />
      {sale ? (
        <Struck name="Item_price_dis" fontSize={20} color="#A9E3D3" text={String(sale.oldPrice)} />
      ) : null}
    </Row>
  );
};

/**
 * A stock of 1 to 9 gets the badge, while 10 and more get plain text. So does 0, because zero
 * fails the first test.
 */
const Stock = ({ left }: { left: number }) =>
  left && left <= FEW ? (
    <Badge name="Item_count" text={`剩余${left}`} at={[58, 108]} />
  ) : (
    <Text
      name="Item_count"
      fontSize={20}
      color="#14695D"
      text={`剩余${left}`}
      anchor={[1, 0.5]}
      at={[92, 102]}
    />
  );

const Flag = ({ ribbon: { colour, text }, y }: { ribbon: Ribbon; y: number }) => (
  <Sprite name="Item_Hot" src={shopArt(`ribbon-${colour}`)} scale={0.72} at={[-58, y]}>
    <Text style="lightStrong" fontSize={29} text={text} size={[120, 40]} at={[-5, 5]} />
  </Sprite>
);

/**
 * As large as the tile and drawn after picture and name, so it lies over them. It takes the place
 * of the price.
 */
const SoldOut = ({ text }: { text: string }) => (
  <Sprite name="image_no_exchange" src={shopArt('tile-off')} size={TILE}>
    <Sprite src={shopArt('stamp-sold-out')} angle={12} scale={0.72} at={[0, 24]}>
      <Text bold fontSize={36} color="#56625D" text="已抢光" />
    </Sprite>
    <Text style="lightStrong" fontSize={28} text={text} at={[0, -90]} />
  </Sprite>
);

/**
 * `gone` is the text for a product that can't be had. Such a tile gets no tap handler at all, so
 * its details can't be opened from here.
 */
const ProductTile = ({ face, scale }: { face: TileFace; scale: number }) => {
  // `left` may be undefined, which leaves the stock out, whereas 0 is shown. In a sale the clock
  // takes the top edge at 104, so the ribbon moves down from 103 to 66.
  const { id, name, url, currency, ribbon, gone, left, sale } = face;
  const own = { name: `product${id}`, size: TILE, scale };
  return (
    <Sprite
      src={shopArt(currency === FUKA ? 'tile-gold' : 'tile-jade')}
      {...(gone ? own : withTap({ on: calls<ExchangeLayer>('onExchangeTabOtherUI'), data: id }, own))}
    >
      <ProductPicture url={url} size={[140, 122]} at={[0, 28]} />
      <Sprite name="sparkle" src={shopArt('sparkle')} scale={0} at={[40, 54]} />
      <Text name="item_name" style="strong" fontSize={24} text={name} size={[184, 34]} at={[0, -47]} />
      {gone ? <SoldOut text={gone} /> : <PriceTag face={face} />}
      {ribbon ? <Flag ribbon={ribbon} y={sale ? 66 : 103} /> : null}
      {left === undefined ? null : <Stock left={left} />}
      {sale ? <SaleClock end={sale.end} at={[0, 104]} /> : null}
    </Sprite>
  );
};

/** So many tiles stand beside each other. */
export const ROW = 5;
/** Where there are no more than these, they are larger. */
const FEW_TILES = 3;

/**
 * Up to three tiles are drawn at 1.4 times the size. Their cells are then about 300 wide, so three
 * take some 899 of the 1070 that a shelf offers, while four would need 1198. At normal size five
 * cells of 214 fill the 1070 exactly. The cell is a little larger than the tile of 207 by 249,
 * which makes the gaps. Cell and tile must use the same scale, or the tiles would overlap or drift
 * apart.
 */
export function showTiles(shelves: StoreShelves, faces: readonly TileFace[]): void {
  const scale = faces.length > FEW_TILES ? 1 : 1.4;
  shelves.show(faces, [214 * scale, 266 * scale], face => <ProductTile face={face} scale={scale} />);
}
