import { sample } from '#gallery/sample';
import { HEAD_EM } from '#lobby/base/identity/index';
import { UserData } from '#session/userData';

export default sample('changeHead', { before: () => Object.assign(UserData, { headid: HEAD_EM.XIAOLAN }) });
