import { MessageBoxSpecial } from './messageBoxSpecial';
import { SpecialBox } from './SpecialBox';

export default <SpecialBox component={MessageBoxSpecial} />;
