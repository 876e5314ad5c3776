import { component, fields, Node, type NodeProps } from '#engine';
import { sound } from '#framework/sound/sound';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { Piece, Text } from '#kit';
import type { AwardFace } from '#lobby/base/boxes/awardFaces';
import { type Awards, awardEntries } from '#lobby/base/boxes/awards';
import type { Callback } from '#lobby/base/boxes/messageBoxLayer';
import { showFace } from '#lobby/base/boxes/showFace';
import { SoundConfig } from '#lobby/base/data/soundConfig';
import { revealed } from '../../common/RewardPopup';
import { boxFace } from './faces';

export type AwardRow = Awards;

export interface AwardRows {
  base?: AwardRow;
  /** What a pass would have added. */
  premium?: AwardRow;
}

const STEP = 150;
/** The heights of the scenery and of the rows. */
const ALONE = { scenery: 40, base: 0 };
const WITH_OFFER = { scenery: 130, base: 90, premium: -120 };
const OFFER_AFTER = 0.5;

const Cell = ({
  name,
  amount = '',
  ...props
}: Pick<AwardFace, 'name' | 'amount'> & Pick<NodeProps, 'at'>) => (
  <Piece art="cell-on" name="award" size={[148, 164]} with={revealed()} {...props}>
    <node name="Pic_award" size={[100, 100]} at={[0, 20]} />
    <Text
      name="Label_award"
      style="strong"
      fontSize={22}
      text={name + amount}
      size={[134, 32]}
      at={[0, -54]}
    />
  </Piece>
);

/** What the player has got from the pass, and what more he could have. */
@activeUIEmit
@component('RivEvivEdavawardBox')
export class RivEvivEdavawardBox extends fields(Closable, {
  scenery: Node,
  gift: Node,
  nodeBg: Node,
  lookAdBtn: Node,
  adAwardLabel: Node,
}) {
  private whenGone: Callback = null;
  private unlock: Callback = null;

  override onDisable(): void {
    const { whenGone } = this;
    this.whenGone = this.unlock = null;
    whenGone?.();
  }

  override hears() {
    return {
      onUpdateData: (rows: AwardRows): void => this.show(rows),
      onAddCallFunc: (action?: Callback): void => {
        this.whenGone = action;
      },
      onAddBtnADCallFunc: (action?: Callback): void => {
        this.unlock = action;
      },
    };
  }

  onBtnLookAD(): void {
    const { unlock } = this;
    this.onBtnClose();
    unlock?.();
  }

  show({ base, premium }: AwardRows): void {
    const heights = premium ? WITH_OFFER : ALONE;
    sound.playEffect(SoundConfig.goldAward, false, 'hall');
    this.scenery.y = heights.scenery;
    this.gift.active = !premium;
    this.lookAdBtn.active = this.adAwardLabel.active = false;
    this.unschedule(this.offer);
    this.nodeBg.destroyAllChildren();
    if (base) this.drawRow(base, heights.base);
    if (!premium) return;
    this.drawRow(premium, WITH_OFFER.premium);
    this.scheduleOnce(this.offer, OFFER_AFTER);
  }

  private offer(): void {
    this.lookAdBtn.active = this.adAwardLabel.active = true;
  }

  /** Entries that are skipped leave the end of the row empty. */
  private drawRow(row: AwardRow, y: number): void {
    const entries = awardEntries(row);
    const first = (-STEP * (entries.length - 1)) / 2;
    for (const [i, face] of entries.flatMap(([key, value]) => boxFace(key, value) ?? []).entries()) {
      const cell = (<Cell name={face.name} amount={face.amount} at={[first + i * STEP, y]} />).build();
      this.nodeBg.addChild(cell);
      showFace(cell.find('Pic_award')!, face);
    }
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    rivEvivEdavawardBox: RivEvivEdavawardBox;
  }
}
