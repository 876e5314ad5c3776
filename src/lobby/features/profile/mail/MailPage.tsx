import { type ComponentClass, calls, Edges, Mask, part, ScrollView, Sprite } from '#engine';
import {
  art,
  Backdrop,
  Button,
  fading,
  Layer,
  Money,
  nearBar,
  Piece,
  PlainBar,
  RedDot,
  Row,
  ScrollBox,
  ScrollList,
  Text,
} from '#kit';
import { StorePurses } from '#lobby/base/offer/index';
import { CELL_GAP, MailLetter } from './letter';
import type { Mail } from './mail';
import { MailRow } from './mailRow';

type Pair = [number, number];

const picture = (name: string): string => `hall:res/texture/mail/${name}`;

const envelopes = {
  closed: picture('envelope-closed'),
  gift: picture('envelope-gift'),
  open: picture('envelope-open'),
};

const row: Pair = [416, 104];
const TEXT_WIDTH = 716;
const fromLeft = { anchor: [0, 0.5] as Pair, align: 'left' } as const;

const MailList = () => (
  <Piece art="panel" size={[466, 612]} at={[-418, 0]}>
    <ScrollList
      name="ZW_ListView_Mail_LeftBg"
      size={[row[0], 564]}
      spacingY={10}
      with={[fading]}
      selectMode="single"
      render={calls<Mail>('renderRow')}
      onTap={calls<Mail>('onChooseBtn')}
    >
      <Piece art="cell" name="ZW_Mail_ListItem" component={MailRow} frames={envelopes} size={row}>
        <Piece art="cell-on" name="selected" size={row} />
        <Sprite name="envelope" src={envelopes.closed} size={[104, 94]} at={[-144, 3]} />
        <Text name="subject" style="strong" {...fromLeft} size={[240, 36]} at={[-80, 19]} />
        <Text name="time" style="quiet" fontSize={20} {...fromLeft} at={[-80, -19]} />
        <RedDot name="unread" at={[182, 26]} />
      </Piece>
    </ScrollList>
  </Piece>
);

const Attachments = () => (
  <ScrollView
    name="shelf"
    horizontal
    vertical={false}
    contentName="ZW_ListView_Mail_PropBg"
    size={[TEXT_WIDTH, 160]}
    at={[0, -150]}
    with={[part(Mask)]}
  >
    <Row name="ZW_ListView_Mail_PropBg" spacing={CELL_GAP} />
  </ScrollView>
);

const AttachmentCell = () => (
  <Piece art="cell-on" name="ZW_Award_Item" size={[150, 156]} active={false}>
    <node name="Item_Pic" size={[65, 65]} at={[0, 32]} />
    <Text name="Item_Name" style="quiet" fontSize={20} size={[134, 26]} at={[0, -26]} />
    <Text name="Item_Count" style="amount" fontSize={24} size={[134, 32]} at={[0, -52]} />
  </Piece>
);

const Paper = () => (
  <Sprite name="paper" src={picture('letter-paper')} size={[820, 540]}>
    <Text name="ZW_Text_Mail_Title" style="heading" {...fromLeft} size={[600, 46]} at={[-354, 204]} />
    <Text
      name="ZW_Text_Mail_Author"
      style="quiet"
      fontSize={20}
      {...fromLeft}
      size={[330, 28]}
      at={[-354, 149]}
    />
    <Text name="ZW_Text_Mail_Time" style="quiet" fontSize={20} anchor={[1, 0.5]} at={[270, 149]} />
    <ScrollBox name="ZW_Text_Mail_List" anchor={[0.5, 1]} size={[TEXT_WIDTH, 350]} at={[0, 128]}>
      <Text name="ZW_Text_Mail_Content" align="left" overflow="wrap" lineHeight={40} size={[TEXT_WIDTH, 0]} />
    </ScrollBox>
    <Text name="ZW_UI_TXT_AWARD" style="strong" fontSize={22} text="附件奖励" at={[0, -54]} />
    <Attachments />
  </Sprite>
);

const Letter = () => (
  <node name="ZW_Panel_Mail_RightBg" component={MailLetter} at={[241, 40]}>
    <Paper />
    <Button
      name="ZW_Button_Mail_GetMail"
      kind="gold"
      text="领取附件"
      on={calls<Mail>('onBtnGetMail')}
      at={[0, -312]}
    />
    <Button
      name="ZW_Button_Mail_HaveGetMail"
      text="已领取"
      interactable={false}
      at={[0, -312]}
      active={false}
    />
    <AttachmentCell />
  </node>
);

const NoMails = () => (
  <node name="ZW_PersonalList_No_Text" active={false}>
    <Sprite src={envelopes.open} at={[0, 50]} />
    <Text style="scene" fontSize={30} text="暂无邮件" at={[0, -80]} />
  </node>
);

const Purses = () => (
  <node
    component={StorePurses}
    binds={{ goldLabel: 'ZW_TXT_TOP_GOLD', ybLabel: 'ZW_TXT_TOP_ZUANSHI' }}
    size={[520, 86]}
    with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}
  >
    <Money icon="coin" label="ZW_TXT_TOP_GOLD" at={[-115, 0]} />
    <Money icon="diamond" label="ZW_TXT_TOP_ZUANSHI" width={200} at={[136, 0]} />
  </node>
);

export const MailPage = ({ view }: { view: ComponentClass }) => (
  <Layer name="Mail" component={view} binds={{ ZW_Layer_BG: 'background' }}>
    <Backdrop picture="hall:res/texture/shop/bg-shop" keepsTop />
    <Sprite src={art('shade-top')} with={[part(Edges, { left: 0, right: 0, top: 0 })]} />
    <node name="mailbox" at={[0, -46]} active={false} with={[nearBar]}>
      <MailList />
      <Letter />
    </node>
    <NoMails />
    <PlainBar title="邮件" />
    <Purses />
  </Layer>
);
