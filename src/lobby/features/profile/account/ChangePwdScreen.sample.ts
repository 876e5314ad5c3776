import { sample } from '#gallery/sample';
import { UserData } from '#session/userData';
import { upgradeRecord } from '#startup/account/upgradeRecord';

const before = () => upgradeRecord.write(UserData.numid, { newcustomer: 'oldhand', pwd: 'sample123' });

export default sample('changePwd', { before });
export const form = sample('changePwd', { before, show: ({ tap }) => tap('修改密码') });
