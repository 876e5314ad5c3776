import { sample } from '#gallery/sample';
import { CancellationStatus, zhuXiaoController } from './zhuXiaoController';

const withStatus = (status: number) =>
  sample('ZhuXiao', { show: () => zhuXiaoController.HandleMsg('getstatus', { status }) });

export default withStatus(CancellationStatus.none);
export const pending = withStatus(CancellationStatus.pending);
export const withdrawn = sample('ZhuXiao', {
  show: () => zhuXiaoController.HandleMsg('withdrawapply', { code: 0 }),
});
