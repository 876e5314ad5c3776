import { Component, component } from '#engine';
import { Dialog, ScrollBox, Text } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { RULES } from './rules';

@component('DailySignInRule')
class DailySignInRule extends Component {
  onBtnClose(): void {
    playClick();
    this.node.active = false;
  }
}

export default (
  <Dialog name="DailySignInRule" component={DailySignInRule} title="规则" size={[900, 560]}>
    <ScrollBox size={[820, 460]} at={[0, -14]}>
      <Text fontSize={24} overflow="wrap" align="left" text={RULES.join('\n\n')} size={[820, 0]} />
    </ScrollBox>
  </Dialog>
);
