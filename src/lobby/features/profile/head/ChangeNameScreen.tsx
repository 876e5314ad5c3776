import { changeName } from './changeName';
import { NameDialog } from './NameDialog';

export default <NameDialog view={changeName} />;
