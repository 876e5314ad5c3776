import { type ComponentClass, Edges, part, Skeleton } from '#engine';
import { Row } from '#kit';
import { fill, margin } from '#lobby/base/screens/margins';
import { QuickStartButton, quickStartShine } from '#lobby/features/games/index';
import { EntryButton } from '../EntryButton';
import { bottomEntries } from '../entries';

interface Props {
  view: ComponentClass;
  /** The collection edition has the customer service here, and the quick start moves. */
  isCollection?: boolean;
}

const Entries = ({ isCollection }: Pick<Props, 'isCollection'>) => (
  <Row
    name="entries"
    spacing={isCollection ? 8 : 16}
    size={[960, 98]}
    with={[part(Edges, { left: isCollection ? 18 : margin.edge, bottom: 4, keepSafe: true })]}
  >
    {bottomEntries(isCollection).map(entry => (
      <EntryButton entry={entry} width={isCollection ? 56 : 60} />
    ))}
  </Row>
);

export const BottomPanel = ({ view, isCollection }: Props) => (
  <node name="hallBottom" component={view} with={[part(Edges, fill)]}>
    <Entries isCollection={isCollection} />
    {isCollection ? (
      <QuickStartButton name="quickStartBtnAni">
        <Skeleton name="quickStartGameAni" puppet={quickStartShine} />
      </QuickStartButton>
    ) : (
      <QuickStartButton />
    )}
  </node>
);
