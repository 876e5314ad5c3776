import { Button, calls, component, fields, Label, Node } from '#engine';
import { Closable } from '#framework/views/closable';
import { Dialog, Grid, Icon, Button as KitButton, Piece, Row, refill, Text, withTap } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { Fitted, propPicture } from '#lobby/base/offer/index';
import { PropConfig } from '#lobby/base/props/index';
import type { Award } from '../welfare';

type Offered = Award['plist'][number];

function Wallpaper({ id, name, canChoose }: Offered & { canChoose: boolean }) {
  const price = PropConfig.getPropInfo(id)?.price;
  const tap = canChoose ? withTap({ on: calls<ChooseScene>('onBtnChoose'), data: id }) : {};
  return (
    <Piece art="cell" name={`wallpaper${id}`} size={[280, 200]} {...tap}>
      <Piece art="cell-on" name="lit" size={[280, 200]} active={false} />
      <Fitted picture={propPicture(id)} size={[256, 140]} at={[0, 19]} />
      <Row spacing={6} at={[0, -74]}>
        <Text style="strong" fontSize={24} text={name} />
        {price ? <Icon icon="diamond" width={28} /> : null}
        {price ? <Text style="amount" fontSize={22} text={String(price)} /> : null}
      </Row>
      <Piece art="check-on" name="mark" size={[48, 48]} at={[110, 70]} active={false} />
    </Piece>
  );
}

/** Lets the player pick some of a day's wallpapers, or only look at them. */
@component('ChooseScene')
export class ChooseScene extends fields(Closable, {
  wallpapers: Node,
  hint: Label,
  count: Label,
  btnOk: Button,
}) {
  private select = 0;
  /** In the order in which he has picked them. */
  private chosen: number[] = [];
  private whenChosen?: (ids: string) => void;

  /** `chosen` gets the JSON text of the ids. Without it they are only shown. */
  showScene({ plist, select }: Award, chosen?: (ids: string) => void): void {
    const known = plist.filter(({ id }) => PropConfig.getPropInfo(id));
    this.node.active = true;
    this.select = select;
    this.chosen = [];
    this.whenChosen = chosen;
    this.btnOk.node.active = this.count.node.active = !!chosen;
    this.hint.text = `可以从${known.length}个奖励中选择${select}个`;
    refill(
      this.wallpapers,
      known.map(offered => <Wallpaper {...offered} canChoose={!!chosen} />),
    );
    this.showCount();
  }

  onBtnChoose(_touch: unknown, id: number): void {
    playClick();
    if (this.chosen.includes(id)) this.chosen = this.chosen.filter(other => other !== id);
    else if (this.chosen.length < this.select) this.chosen.push(id);
    const parts = this.wallpapers.getChildByName(`wallpaper${id}`)?.children ?? [];
    for (const part of parts)
      if (part.name === 'lit' || part.name === 'mark') part.active = this.chosen.includes(id);
    this.showCount();
  }

  /** It goes at once, so that a second tap claims nothing. */
  onBtnOk(): void {
    this.onBtnClose();
    this.whenChosen?.(JSON.stringify(this.chosen));
  }

  private showCount(): void {
    this.count.text = `已选（${this.chosen.length}/${this.select}）`;
    this.btnOk.interactable = this.chosen.length === this.select;
  }
}

export const WallpaperChoice = () => (
  <Dialog name="chooser" component={ChooseScene} title="奖励选择" size={[960, 610]} active={false}>
    <Grid name="wallpapers" columns={3} spacing={14} size={[868, 414]} at={[0, 40]} />
    <Text name="hint" anchor={[0, 0.5]} at={[-434, -234]} />
    <Text name="count" style="amount" fontSize={26} at={[60, -234]} />
    <KitButton name="btnOk" kind="gold" text="确定" on={calls<ChooseScene>('onBtnOk')} at={[300, -234]} />
  </Dialog>
);
