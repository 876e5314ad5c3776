import { MailPage } from './MailPage';
import { Mail } from './mail';

export default <MailPage view={Mail} />;
