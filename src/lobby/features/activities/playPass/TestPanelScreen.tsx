import { calls } from '#engine';
import { Button, Column, Dialog } from '#kit';
import { TIER_NAMES } from './passTexts';
import { TestPanel } from './testPanel';

export default (
  <Dialog name="test" component={TestPanel} size={[400, 460]} close={null}>
    <Column spacing={16}>
      {TIER_NAMES.map((text, place) => (
        <Button text={text} on={calls<TestPanel>('onBtnTier')} data={place} />
      ))}
      <Button text="关闭" on={calls<TestPanel>('onBtnClose')} />
    </Column>
  </Dialog>
);
