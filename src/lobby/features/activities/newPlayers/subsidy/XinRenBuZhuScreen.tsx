/*
 * Lays out the subsidy dialog: a free and a paid purse side by side, above a line with the time
 * left and the games. The node names match the fields of `SubsidyPurse` and `BuZhuJinLayer`, which
 * fill in the texts left out here and switch the buttons, so a renamed node needs its field
 * renamed too.
 */
import { calls, type Handler, type NodeProps, RichText, Sprite } from '#engine';
import { Button, Dialog, Icon, Piece, Row, Text } from '#kit';
import { moving, Seal } from '#lobby/base/offer/index';
import { newPlayerArt } from '../art';
import { BuZhuJinLayer, SubsidyPurse } from './buZhuJinLayer';

/**
 * Claim, spent and buy buttons share one spot; the purse and the layer see to it that only one of
 * them is active.
 */
const BUTTON: NodeProps = { size: [270, 76], at: [0, -158] };

interface PurseProps extends NodeProps {
  art: string;
  title: string;
  picture: string;
  on: Handler;
}

const Purse = ({ title, picture, on, children, ...props }: PurseProps) => (
  <Piece size={[380, 430]} component={SubsidyPurse} {...props}>
    <Text style="heading" fontSize={30} text={title} at={[0, 176]} />
    <node at={[0, 66]} with={moving('appear', 0.1)}>
      <Sprite src={newPlayerArt(picture)} />
    </node>
    <Row spacing={8} at={[0, -46]}>
      <Icon icon="coin" width={44} />
      <Text name="amount" style="amount" fontSize={44} />
    </Row>
    <RichText name="times" bold fontSize={24} at={[0, -94]} />
    <Button name="btnClaim" text="领取" on={on} {...BUTTON} />
    <Button name="btnSpent" text="已领取" interactable={false} {...BUTTON} />
    {children}
  </Piece>
);

/**
 * `bargain` holds the buy button and the seal together, so the layer hides both in one step after
 * activation. Buying and claiming share `onBtnPayed`, which tells them apart by `nIsPayed`.
 */
export default (
  <Dialog name="xinRenBuZhu" component={BuZhuJinLayer} title="新人补助" size={[880, 600]}>
    <Purse
      name="free"
      art="cell"
      title="常规补助"
      picture="purse-small"
      on={calls<BuZhuJinLayer>('onBtnFree')}
      at={[-205, 22]}
    />
    <Purse
      name="payed"
      art="cell-on"
      title="超值补助"
      picture="purse-large"
      on={calls<BuZhuJinLayer>('onBtnPayed')}
      at={[205, 22]}
    >
      <node name="bargain">
        <Button
          name="btnBuy"
          kind="gold"
          text="仅需1元"
          on={calls<BuZhuJinLayer>('onBtnPayed')}
          {...BUTTON}
        />
        <Seal text="4.2倍" at={[134, 136]} />
      </node>
    </Purse>
    <Row spacing={10} at={[0, -242]}>
      <Icon icon="clock" width={36} />
      <Text name="timeLeft" style="amount" fontSize={24} />
      <Text name="games" style="quiet" />
    </Row>
  </Dialog>
);
