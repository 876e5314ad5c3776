import { MailPage } from './MailPage';
import { Mail_commonSkin } from './mail';

export default <MailPage view={Mail_commonSkin} />;
