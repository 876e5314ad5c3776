import { type ComponentClass, calls, RichText, Sprite } from '#engine';
import { Button, Dialog, Input, Text } from '#kit';
import type { changeName } from './changeName';

export const NameDialog = ({ view }: { view: ComponentClass }) => (
  <Dialog name="changeName" component={view} title="修改昵称" size={[700, 440]}>
    <Sprite src="hall:res/texture/parts/rename" size={[120, 120]} at={[-230, 76]} />
    <Input name="editText" placeholder="点击输入昵称" maxLength={10} size={[440, 72]} at={[70, 94]} />
    <Text style="quiet" text="2-5个中文，4-10个字母或数字" anchor={[0, 0.5]} at={[-140, 34]} />
    <RichText name="richText" fontSize={26} at={[0, -50]} />
    <Button
      name="btnOk"
      kind="gold"
      text="确认修改"
      on={calls<changeName>('onBtnChangeName')}
      at={[0, -136]}
    />
  </Dialog>
);
