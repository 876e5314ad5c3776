import { Component, component, EditBox, fields, type NodeProps } from '#engine';
import { Input, Text } from '#kit';
import { showMessage } from '../boxes/openBoxes';
import { type Address, faultInAddress } from './address';
import { isWithoutCounties } from './districts';
import { RegionPicker, RegionPickerView } from './RegionPicker';

@component('AddressItem')
export class AddressItem extends fields(Component, {
  EditName: EditBox,
  EditTelephone: EditBox,
  EditAddrTips: EditBox,
  regionPicker: RegionPickerView,
}) {
  updateHistoryData({
    rname = '',
    mobile = '',
    addr = '',
    province = '',
    city = '',
    county = '',
  }: Partial<Address>): void {
    this.EditName.text = rname;
    this.EditTelephone.text = mobile;
    this.EditAddrTips.text = addr;
    this.regionPicker.region = [province, city, county];
  }

  /** What the form holds; or nothing, after the player was told what is amiss. */
  getAddressInfo({ needsCounty = false } = {}): Address | undefined {
    const [province, city, county] = this.regionPicker.region;
    const address = {
      rname: this.EditName.text,
      mobile: this.EditTelephone.text,
      addr: this.EditAddrTips.text,
      province,
      city,
      county,
    };
    const fault = faultInAddress(address, needsCounty && !isWithoutCounties(province, city));
    if (!fault) return address;
    showMessage(fault);
    return undefined;
  }
}

const [WIDTH, FIELD, STEP] = [830, 680, 82];
const placeOf = (row: number): [number, number] => [(WIDTH - FIELD) / 2, (1.5 - row) * STEP];

interface Props extends NodeProps {
  streetCaption?: string;
  streetHint?: string;
}

/** Bind it as an `AddressItem`, and put it last: the region's lists reach 190 below it. */
export const AddressForm = ({
  streetCaption = '详细地址：',
  streetHint = '请输入您的地址',
  ...props
}: Props) => (
  <node name="addressForm" size={[WIDTH, 4 * STEP]} component={AddressItem} {...props}>
    {['姓 名：', '手机号码：', '所在地区：', streetCaption].map((text, row) => (
      <Text style="strong" text={text} anchor={[1, 0.5]} at={[WIDTH / 2 - FIELD - 8, placeOf(row)[1]]} />
    ))}
    <Input name="EditName" placeholder="请输入姓名" maxLength={20} size={[FIELD, 68]} at={placeOf(0)} />
    <Input
      name="EditTelephone"
      placeholder="请输入手机号"
      maxLength={20}
      size={[FIELD, 68]}
      at={placeOf(1)}
    />
    <Input name="EditAddrTips" placeholder={streetHint} maxLength={60} size={[FIELD, 68]} at={placeOf(3)} />
    <RegionPicker width={FIELD} at={placeOf(2)} />
  </node>
);
