import { calls, component, fields } from '#engine';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { baseUI } from '#framework/views/baseUI';
import { Button, Dialog } from '#kit';
import { AddressForm, AddressItem } from '#lobby/base/address/index';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { exchangeController, exchangeData } from '../model/exchangeController';

@component('SetAddress')
class SetAddress extends fields(baseUI, { addressForm: AddressItem }) {
  override onEnable(): void {
    super.onEnable();
    this.addressForm.updateHistoryData(exchangeData.selfInfoData);
  }

  onBtnSure(): void {
    playClick();
    const address = this.addressForm.getAddressInfo({ needsCounty: true });
    if (!address) return;

    exchangeController.setExchangeAddressInfo(
      { ...address, idno: exchangeData.selfInfoData.idno },
      ({ code, message }) => {
        // He hears of it also when he has closed the form meanwhile.
        if (getSceneName() !== SceneName.hall) return;

        if (code !== 0) return showMessage(message);
        if (this.isValid) this.close();
        showMessage(message || '保存成功');
      },
    );
  }
}

export default (
  <Dialog name="SetAddress" component={SetAddress} title="收件设置" size={[940, 560]}>
    <Button name="btnSure" kind="gold" text="确定" on={calls<SetAddress>('onBtnSure')} at={[0, -196]} />
    <AddressForm streetCaption="家庭地址：" streetHint="请输入家庭地址" at={[0, 44]} />
  </Dialog>
);
