import { type ComponentClass, Edges, part, Sprite } from '#engine';
import { FitInside } from '#kit/fitInside';
import { fill, margin } from '#lobby/base/screens/margins';
import { lobbyArt } from '#lobby/features/games/index';
import { EntryButton } from '../EntryButton';
import { leftEntries } from '../entries';
import { ActivityShelf } from './activityShelf';

interface Props {
  view: ComponentClass;
  isCollection?: boolean;
}

const Activities = () => (
  <node
    name="activities"
    size={[180, 500]}
    with={[part(Edges, { left: 18, top: margin.top + 22, bottom: margin.bottom, keepSafe: true })]}
  >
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
  </node>
);

/** The plate keeps them readable on every wallpaper. */
const ActivitiesOnPlate = () => (
  <node
    name="activities"
    size={[168, 500]}
    with={[part(Edges, { left: 18, verticalCenter: 5, keepSafe: true })]}
  >
    <Sprite
      name="leftIconLayout"
      src={lobbyArt('plate')}
      size={[168, 500]}
      anchor={[0, 0.5]}
      with={[
        part(ActivityShelf, { type: 'grid', resize: 'container', spacingX: -8, paddingTop: 8 }),
        part(Edges, { left: 0 }),
        part(FitInside, { largest: 1 }),
      ]}
    >
      {leftEntries.map(entry => (
        <EntryButton entry={entry} width={56} height={123} />
      ))}
    </Sprite>
  </node>
);

export const LeftPanel = ({ view, isCollection }: Props) => (
  <node name="hallLeftPanel" component={view} with={[part(Edges, fill)]}>
    {isCollection ? <ActivitiesOnPlate /> : <Activities />}
  </node>
);
