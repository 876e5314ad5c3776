/*
 * Hangs a column of four feature buttons at the left edge, starting 18 below margin.top, under a
 * node that carries the caller's view. Every tap goes to the handler named onComingSoon, which the
 * view has to offer.
 */
import { type ComponentClass, Edges, part } from '#engine';
import { Column, SignButton } from '#kit';
import { fill, margin } from './margins';

interface Props {
  view: ComponentClass;
}

export const LeftPanel = ({ view }: Props) => (
  <node name="hallLeftPanel" component={view} with={[part(Edges, fill)]}>
    <Column
      spacing={12}
      size={[88, 460]}
      with={[part(Edges, { left: 40, top: margin.top + 18, keepSafe: true })]}
    >
      <SignButton icon="calendar" text="签到" width={76} on="onComingSoon" />
      <SignButton icon="gift" text="活动" width={76} on="onComingSoon" />
      <SignButton icon="trophy" text="比赛" width={76} on="onComingSoon" />
      <SignButton icon="rank" text="排行" width={76} on="onComingSoon" />
    </Column>
  </node>
);
