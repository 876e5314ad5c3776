import { sample } from '#gallery/sample';
import { BankruptBtn } from './bankruptBtn';

export default sample('bankruptBtn', { show: ({ view }) => view(BankruptBtn).showBankruptBtn(true) });
