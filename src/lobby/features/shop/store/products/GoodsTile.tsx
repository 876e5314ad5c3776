import { calls, part, Sprite } from '#engine';
import { Icon, Row, Struck, Text, withTap } from '#kit';
import { ForSale, type StoreShelves } from '#lobby/base/offer/index';
import { shopArt } from '#lobby/base/offer/shopArt';
import type { Store_Product_Bg } from './storeProductBg';
import type { TileFace } from './tileFace';

const FADED = '#A9E3D3';

const GoodsTile = ({ face }: { face: TileFace }) => {
  const { key, on = calls<Store_Product_Bg>('onBtnBuyProduct'), currency, struck, ribbons = [] } = face;
  return (
    <Sprite
      src={shopArt(`tile-${face.plate}`)}
      {...withTap(
        { on, data: key },
        { name: key, size: [252, 304], with: [part(ForSale, { goods: [face.goods] })] },
      )}
    >
      <Sprite name="item_icon" src={face.picture} size={face.pictureSize} at={[0, 42]} />
      <Sprite name="sparkle" src={shopArt('sparkle')} scale={0} at={[44, 66]} />
      <Text name="item_name" style="strong" text={face.name} size={[220, 38]} at={[0, -56]} />
      <Row spacing={8} at={[0, -110]}>
        {currency ? <Icon icon={currency} width={44} /> : null}
        <Text name="item_price" style="jade" fontSize={32} text={face.price} />
        {struck ? <Struck name="item_price_old" fontSize={26} color={FADED} text={struck} /> : null}
      </Row>
      {ribbons.map(({ colour, text }, i) => (
        <Sprite src={shopArt(`ribbon-${colour}`)} at={[-63, 128 - 42 * i]}>
          <Text style="lightStrong" text={text} size={[112, 36]} at={[-5, 5]} />
        </Sprite>
      ))}
    </Sprite>
  );
};

export const showTiles = (shelves: StoreShelves, faces: readonly TileFace[]): void =>
  shelves.show(faces, [270, 316], face => <GoodsTile face={face} />);
