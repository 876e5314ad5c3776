import { component } from '#engine';
import { Closable } from '#framework/views/closable';
import { Dialog, ScrollBox, Text } from '#kit';
import { RULES } from './rules';

@component('DailySignInRule')
class DailySignInRule extends Closable {}

export default (
  <Dialog name="DailySignInRule" component={DailySignInRule} title="规则" size={[900, 560]}>
    <ScrollBox size={[820, 460]} at={[0, -14]}>
      <Text fontSize={24} overflow="wrap" align="left" text={RULES.join('\n\n')} size={[820, 0]} />
    </ScrollBox>
  </Dialog>
);
