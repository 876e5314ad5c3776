import { type Node, Sprite } from '#engine';
import { Text } from '#kit';
import { CardID } from '../../model/rules/cardCode';
import { Card } from './Card';
import { CardFace } from './CardFace';
import { cardArt } from './cardArt';

// The marks keep to the strip that the next card leaves free.
const layout = (
  <CardFace name="card" card={CardID.CID_NONE} component={Card}>
    <Sprite name="bombSpr" src={cardArt('frame-main')} active={false} />
    <Sprite name="jokerStar" src={cardArt('mark-wild')} active={false} />
    <Sprite name="bombLine" src={cardArt('mark-lines')} at={[-46, -28]} active={false}>
      <Text name="lineNum" style="lightStrong" fontSize={22} at={[0, 16]} />
      <Text style="number" fontSize={20} text="线" at={[0, -6]} />
    </Sprite>
    <node name="liPaiNode" at={[-44, -76]} active={false}>
      <Sprite name="liPaiSpr" src={cardArt('mark-group')} />
      <Text name="liPaiIndex" style="scene" fontSize={22} outlineWidth={3} at={[-3, -3]} />
    </node>
    <Sprite name="selectSpr" src={cardArt('shade')} active={false} />
  </CardFace>
);

export function addCard(parent: Node): Card {
  const node = layout.build();
  parent.addChild(node);
  return node.getComponent(Card) as Card;
}
