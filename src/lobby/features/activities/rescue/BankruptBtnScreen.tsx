import { calls } from '#engine';
import { Icon, Text, withTap } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { BankruptBtn } from './bankruptBtn';

export default (
  <node name="bankruptBtn" size={[96, 88]} component={BankruptBtn}>
    <node
      name="button"
      size={[88, 88]}
      active={false}
      {...withTap({ on: calls<BankruptBtn>('onBtnBankrupt') })}
    >
      <node at={[0, 8]} with={moving('rock')}>
        <Icon icon="gift" width={66} />
      </node>
      <Text style="scene" fontSize={20} text="转运礼包" at={[0, -30]} />
    </node>
  </node>
);
