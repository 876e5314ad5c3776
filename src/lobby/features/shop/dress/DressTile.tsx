import { calls, Sprite } from '#engine';
import { Icon, Piece, Row, Text, withTap } from '#kit';
import { shopArt } from '#lobby/base/offer/shopArt';
import type { DressKind } from './kinds';
import type { Store_ZhuanBan_Bg } from './storeZhuanBanBg';
import type { Terms } from './terms';

export interface DressFace extends Terms {
  kind: DressKind;
  index: number;
  name: string;
  picture: string;
  isInUse: boolean;
}

export const DRESS_CELL: [number, number] = [270, 272];

export const DressTile = ({ face, isChosen }: { face: DressFace; isChosen: boolean }) => {
  const { kind, index, price, note } = face;
  const isBubble = kind === 'qipao';
  const tap = { on: calls<Store_ZhuanBan_Bg>(isBubble ? 'onBtnChooseTips' : 'onBtnBuyProduct'), data: index };
  return (
    <Piece art="cell" {...withTap(tap, { name: `${kind}_${index}`, size: [256, 258] })}>
      <Piece art="cell-on" name="item_selected" size={[256, 258]} active={isChosen} />
      <Sprite src={face.picture} size={isBubble ? [170, 112] : [232, 132]} at={[0, 51]} />
      {face.isLocked ? (
        <Icon name="item_lock" icon="lock" width={isBubble ? 36 : 44} at={isBubble ? [104, 102] : [90, 92]} />
      ) : null}
      {face.isInUse ? (
        <Sprite name="item_useing" src={shopArt('ribbon-jade')} at={[-65, 104]}>
          <Text style="lightStrong" fontSize={22} text="使用中" at={[-5, 5]} />
        </Sprite>
      ) : null}
      <Text
        name="item_name"
        style="strong"
        text={face.name}
        size={[232, 36]}
        at={[0, price && note ? -38 : -48]}
      />
      {price ? (
        <Row spacing={4} at={[0, note ? -72 : -90]}>
          <Icon icon="diamond" width={32} />
          <Text style="amount" fontSize={24} text={price} />
        </Row>
      ) : null}
      <Text
        name="item_time"
        style="quiet"
        fontSize={price ? 20 : 24}
        color="#14695D"
        text={note}
        at={[0, price ? -103 : -90]}
      />
    </Piece>
  );
};
