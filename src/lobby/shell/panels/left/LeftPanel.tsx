import { type ComponentClass, Edges, part } from '#engine';
import { FitInside } from '#kit/fitInside';
import { fill, margin } from '#lobby/base/screens/margins';
import { EntryButton } from '../EntryButton';
import { leftEntries } from '../entries';
import { ActivityShelf } from './activityShelf';

interface Props {
  view: ComponentClass;
}

const Activities = () => (
  <node
    name="leftIconLayout"
    size={[92, 500]}
    anchor={[0, 1]}
    with={[
      part(ActivityShelf, { type: 'grid', resize: 'container', spacing: 6 }),
      part(Edges, { left: 0, top: 0 }),
      part(FitInside),
    ]}
  >
    {leftEntries.map(entry => (
      <EntryButton entry={entry} width={62} height={118} />
    ))}
  </node>
);

export const LeftPanel = ({ view }: Props) => (
  <node name="hallLeftPanel" component={view} with={[part(Edges, fill)]}>
    <node
      name="activities"
      size={[180, 500]}
      with={[part(Edges, { left: 18, top: margin.top + 22, bottom: margin.bottom, keepSafe: true })]}
    >
      <Activities />
    </node>
  </node>
);
