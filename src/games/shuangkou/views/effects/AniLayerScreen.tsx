import { Skeleton } from '#engine';
import { fill, Row, Text } from '#kit';
import { Notice } from '../centre/Notice';
import { AniLayer } from './AniLayer';
import { cut, FEE_PLACE, fee } from './noticePuppets';

const GOLD = '#FFD966';
const BETWEEN_SHOWN_CARDS: [number, number] = [0, 20];

export default (
  <node name="aniLayer" with={[fill]} component={AniLayer}>
    <Skeleton name="payAniNode" puppet={fee} at={FEE_PLACE} active={false}>
      <Row name="payLine" spacing={8} at={[30, 0]}>
        <Text style="lightStrong" text="对局费" />
        <Text name="payTxt" style="lightStrong" color={GOLD} />
      </Row>
    </Skeleton>
    <Skeleton name="mixCardsAniNode" puppet={cut} at={[0, -10]} active={false}>
      <Text name="mixSeatContent" style="lightStrong" />
    </Skeleton>
    <Notice name="swapSeatNode" width={720} at={BETWEEN_SHOWN_CARDS} active={false}>
      <Row spacing={8}>
        <Text name="swapSeat1" style="lightStrong" color={GOLD} />
        <Text name="heContent" style="lightStrong" text="和" />
        <Text name="swapSeat2" style="lightStrong" color={GOLD} />
        <Text name="swapContent" style="lightStrong" />
      </Row>
    </Notice>
    <node name="propShowNode" />
    <Text
      name="doubleBombTxt"
      style="title"
      fontSize={52}
      outline="#3D1F73"
      outlineWidth={10}
      active={false}
    />
  </node>
);
