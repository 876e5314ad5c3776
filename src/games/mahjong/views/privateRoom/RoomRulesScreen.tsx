import { Column, Dialog } from '#kit';
import { RoomRules } from './RoomRules';

export default (
  <Dialog name="record" component={RoomRules} title="房间规则" size={[720, 540]}>
    <Column name="groups" spacingY={8} at={[0, -14]} />
  </Dialog>
);
