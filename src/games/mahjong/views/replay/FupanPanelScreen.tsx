import { ReplayBar } from '#games/common/views/replay/index';

/** In the place of the menu, right of the top seat's melds. */
export default <ReplayBar at={[516, 333]} scale={0.9} />;
