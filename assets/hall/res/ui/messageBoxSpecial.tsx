/*
 * Shows the plain `MessageBoxSpecial` inside the shared `SpecialBox` wrapper.
 */
import { MessageBoxSpecial, SpecialBox } from '#lobby/boxes/index';

export default <SpecialBox component={MessageBoxSpecial} />;
