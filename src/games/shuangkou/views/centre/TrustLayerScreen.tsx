import { calls, Edges, part, Skeleton, Sprite } from '#engine';
import { Button, Column, fill, Text, withTap } from '#kit';
import { OWN_SEAT } from '../../model/table/Seating';
import { SeatFrame } from '../cards/SeatFrame';
import { centreArt } from '../tableArt';
import { robot } from './puppets';
import { TrustLayer } from './TrustLayer';

/** It reaches past the sides, where a stretched picture goes soft. */
const overHand = part(Edges, { left: -80, right: -80, bottom: 0 });

export default (
  <node name="trustLayer" with={[fill]} component={TrustLayer}>
    <Sprite src={centreArt('hand-shade')} size={[1334, 232]} with={[overHand]} />
    <node
      name="touchBg"
      size={[1334, 216]}
      {...withTap({ on: calls<TrustLayer>('onCloseTrusteeCB') }, { with: [overHand] })}
    />
    <SeatFrame seat={OWN_SEAT}>
      <Skeleton name="botNode" puppet={robot} at={[-310, -284]} />
      <Column at={[-20, -316]}>
        <Text name="trustTime" style="title" fontSize={32} align="left" size={[380, 44]} />
        <Text name="trustPunish" style="scene" color="#FFC9A8" fontSize={22} align="left" size={[380, 32]} />
      </Column>
      <Button
        kind="gold"
        text="取消托管"
        size={[200, 72]}
        at={[290, -314]}
        on={calls<TrustLayer>('onCloseTrusteeCB')}
      />
    </SeatFrame>
  </node>
);
