import { type ComponentClass, Edges, part, Sprite } from '#engine';
import { nearBar } from '#kit';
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

const SIGN = 56;

const Activities = () => (
  <node
    name="activities"
    size={[180, 500]}
    with={[part(Edges, { left: 18, top: margin.top + 12, bottom: margin.bottom, keepSafe: true })]}
  >
    <node
      name="leftIconLayout"
      size={[92, 500]}
      anchor={[0, 1]}
      with={[part(ActivityShelf, { spacingX: 6 }), part(Edges, { left: 0, top: 0 }), part(FitInside)]}
    >
      {leftEntries.map(entry => (
        <EntryButton entry={entry} width={SIGN} height={114} />
      ))}
    </node>
  </node>
);

/** The plate keeps them readable on every wallpaper. */
const ActivitiesOnPlate = () => (
  <node
    name="activities"
    size={[176, 508]}
    at={[0, 3]}
    with={[part(Edges, { left: 14, keepSafe: true }), nearBar]}
  >
    <Sprite
      name="leftIconLayout"
      src={lobbyArt('plate')}
      size={[176, 500]}
      anchor={[0, 0.5]}
      with={[
        part(ActivityShelf, { spacingX: -8, padding: 4, paddingTop: 8 }),
        part(Edges, { left: 0 }),
        part(FitInside, { largest: 1 }),
      ]}
    >
      {leftEntries.map(entry => (
        <EntryButton entry={entry} width={SIGN} height={114} />
      ))}
    </Sprite>
  </node>
);

export const LeftPanel = ({ view, isCollection }: Props) => (
  <node name="hallLeftPanel" component={view} with={[part(Edges, fill)]}>
    {isCollection ? <ActivitiesOnPlate /> : <Activities />}
  </node>
);
