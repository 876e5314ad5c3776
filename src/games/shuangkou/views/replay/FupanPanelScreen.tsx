import { Edges, part } from '#engine';
import { ReplayBar } from '#games/common/views/replay/index';

/** In the place of the menu, which a replay does not have. */
export default <ReplayBar with={[part(Edges, { right: 10, top: 6, keepSafe: true })]} />;
