import { Component, calls, component, EditBox, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { Button, Input, Text } from '#kit';
import { isMobile, joinAddr, splitAddr } from '#lobby/base/address/address';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { FormPause } from '../../common/FormPause';
import { auditionRankData } from '../auditionRankData';
import { signUp } from './signUp';

@component('AuditionApplyForm')
export class ApplyFormView extends fields(Component, {
  editBoxName: EditBox,
  editBoxMobile: EditBox,
  editBoxProvince: EditBox,
  editBoxArea: EditBox,
  editBoxAddr: EditBox,
  btnConfirm: Node,
}) {
  private readonly pause = new FormPause();

  fill(): void {
    const { name = '', mobile = '', addr = '' } = auditionRankData.applyInfo ?? {};
    this.editBoxName.text = name;
    this.editBoxMobile.text = mobile;
    const place = splitAddr(addr);
    this.editBoxProvince.text = place.province;
    this.editBoxArea.text = place.city;
    this.editBoxAddr.text = place.addr;
    this.btnConfirm.find('Label')!.getComponent(Label)!.text = auditionRankData.isSignedUp
      ? '修改信息'
      : '确认报名';
  }

  onBtnApplyCB(): void {
    playClick();
    const fault = this.pause.refusal ?? this.fault();
    if (fault) showToast(fault, 1);
    else this.send();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_RULE_RESET, '规则/我要报名');
  }

  private fault(): string | undefined {
    const required = [this.editBoxName, this.editBoxProvince, this.editBoxArea, this.editBoxAddr];
    if (required.some(box => !box.text)) return '请您输入正确的信息！';
    if (!isMobile(this.editBoxMobile.text)) return '请您输入正确的手机号码！';
  }

  private send(): void {
    this.pause.begin();
    const addr = joinAddr({
      province: this.editBoxProvince.text,
      city: this.editBoxArea.text,
      addr: this.editBoxAddr.text,
    });
    signUp({ name: this.editBoxName.text, mobile: this.editBoxMobile.text, addr });
  }
}

const WIDE: [number, number] = [540, 68];
const HALF: [number, number] = [262, 68];

export const ApplyForm = () => (
  <node name="applyPage" component={ApplyFormView}>
    {['姓名', '手机号', '地区', '详细地址'].map((text, i) => (
      <Text style="strong" text={text} anchor={[1, 0.5]} at={[-226, 204 - i * 88]} />
    ))}
    <Button
      name="btnConfirm"
      kind="gold"
      text="确认报名"
      on={calls<ApplyFormView>('onBtnApplyCB')}
      at={[0, -204]}
    />
    <Input name="editBoxName" placeholder="请输入您的姓名" maxLength={20} size={WIDE} at={[66, 204]} />
    <Input
      name="editBoxMobile"
      placeholder="请输入您的手机号"
      kind="phone"
      maxLength={11}
      size={WIDE}
      at={[66, 116]}
    />
    <Input name="editBoxProvince" placeholder="省" maxLength={30} size={HALF} at={[-73, 28]} />
    <Input name="editBoxArea" placeholder="市/区" maxLength={30} size={HALF} at={[205, 28]} />
    <Input name="editBoxAddr" placeholder="请输入您的地址" maxLength={100} size={WIDE} at={[66, -60]} />
    <Text style="quiet" text="提供的资料均保密，仅方便电视台与您联系。" at={[0, -128]} />
  </node>
);
