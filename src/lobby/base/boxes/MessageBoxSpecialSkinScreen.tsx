import { MessageBoxSpecial_commonSkin } from './messageBoxSpecial';
import { SpecialBox } from './SpecialBox';

export default <SpecialBox component={MessageBoxSpecial_commonSkin} />;
