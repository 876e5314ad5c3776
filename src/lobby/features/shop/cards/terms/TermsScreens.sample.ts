import { sample } from '#gallery/sample';
import { TableKey } from '../monthConfig';
import { MonthCardProLayer, MonthCardProLayerHW } from './termsDialogs';

export const appStore = sample('monthCardProLayer', {
  show: ({ view }) => view(MonthCardProLayer).onRestData(TableKey.month, '到期按每月30元自动续订,可随时取消'),
});

export const huawei = sample('monthCardProLayerHW', {
  show: ({ view }) => view(MonthCardProLayerHW).onRestData(TableKey.month),
});
