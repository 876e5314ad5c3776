import type { NodeProps } from '#engine';
import { DarkPlate, Row, Text } from '#kit';
import { Fitted, moving } from '#lobby/base/offer/index';
import type { Teaser } from './taskFaces';

/** Tells of an award. It stands on the point that it is given. */
export const AwardBubble = ({ picture, name, count, content, at }: Teaser & Pick<NodeProps, 'at'>) => (
  <node name="awardItem" at={at} with={moving('appear')}>
    <DarkPlate size={[460, 140]} at={[0, 70]}>
      <Fitted picture={picture} size={[88, 88]} at={[-166, 0]} />
      <Row spacing={12} anchor={[0, 0.5]} at={[-106, 38]}>
        <Text style="lightStrong" text={name} />
        <Text style="link" text={count} />
      </Row>
      <Text
        style="light"
        fontSize={21}
        align="left"
        overflow="wrap"
        text={content}
        size={[316, 0]}
        at={[52, -20]}
      />
    </DarkPlate>
  </node>
);
