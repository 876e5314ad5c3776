/*
 * Puts the common-skin component into `SpecialBox`, the wrapper the hall version uses as well.
 */
import { MessageBoxSpecial_commonSkin, SpecialBox } from '#lobby/boxes/index';

export default <SpecialBox component={MessageBoxSpecial_commonSkin} />;
