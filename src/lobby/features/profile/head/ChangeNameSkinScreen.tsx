import { changeName_commonSkin } from './changeName';
import { NameDialog } from './NameDialog';

export default <NameDialog view={changeName_commonSkin} />;
