import { Component, component, fields, Label, Node, type Touch } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { gameController2 } from '../../model/controllers/gameController2';
import type { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { SpecfData } from '../../model/table/SpecfData';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_GAME_STEP, getActPower, ENUM_SPECF_POWER as POWER } from '../../model/tiles/Constants';
import { TileStrip } from '../tiles/TileStrip';

const MOST_PICKS = 17;
const HOW_TO = { deal: '点选最多13张做手牌，或1张做单放（摸到的第一张）', wall: '点选接下来依次摸到的牌' };

/** Where the server allows it, the player picks his hand, his first draw or the next tiles of the wall. */
@activeUIEmit
@component('SpecfLayer_42092')
export class SpecfLayer extends fields(Component, {
  board: Node,
  specfMahsPanel: Node,
  howTo: Label,
  selectedTiles: Node,
  labelSelectedMahs: Label,
  btnHandMah: Node,
  btnDanFangMah: Node,
  btnWallMah: Node,
  btnEndSpecf: Node,
  btnReqSpecf: Node,
}) {
  override hears() {
    return {
      specfPower: ({ nPower }: ML.msgSpecfPower): void => this.applyPower(nPower),
      specfEnd: (_message: ML.msgSpecfEnd): void => this.end(),
      clear: (): void => this.clear(),
    };
  }

  onBtnMah(_touch: Touch | null, tile: number): void {
    if (SpecfData.getSelectedLen() >= MOST_PICKS) return;
    SpecfData.delSpecfMah(tile);
    this.refresh();
  }

  doHands(): void {
    if (!SpecfData.getSelectedLen()) return;
    this.btnHandMah.active = false;
    gameController2.sendSpecfHand();
    this.dropPicks();
  }

  doDanFang(): void {
    if (SpecfData.getSelectedLen() !== 1) return;
    this.btnDanFangMah.active = false;
    gameController2.sendSpecfDanFang();
    this.dropPicks();
  }

  doWall(): void {
    gameController2.sendSpecfWall();
    this.dropPicks();
  }

  endSpecf(): void {
    this.end();
    gameController2.sendSpecfEnd();
  }

  reqSpecf(): void {
    this.dropPicks();
    gameController2.sendSpecfReq();
  }

  private applyPower(power: number): void {
    if (power === POWER.SPECF_POWER_ID_NONE) return this.clear();
    const may = (bit: number) => getActPower(power, bit);
    const offer = (button: Node) => {
      button.active = this.btnEndSpecf.active = this.board.active = true;
    };
    if (may(POWER.SPECF_POWER_ID_HAND)) offer(this.btnHandMah);
    if (may(POWER.SPECF_POWER_ID_DANFANG)) offer(this.btnDanFangMah);
    if (may(POWER.SPECF_POWER_ID_WALL)) {
      this.btnReqSpecf.active = false;
      offer(this.btnWallMah);
    }
    if (may(POWER.SPECF_POWER_ID_REQ)) {
      this.btnReqSpecf.active = true;
      this.btnWallMah.active = this.btnEndSpecf.active = false;
    }
    this.dropPicks();
  }

  private end(): void {
    this.clear();
    this.btnReqSpecf.active = TableData2.getGameStep() === ENUM_GAME_STEP.GAME_STEP_PLAY_MAH;
  }

  private clear(): void {
    const { board, btnHandMah, btnDanFangMah, btnWallMah, btnEndSpecf, btnReqSpecf } = this;
    for (const node of [board, btnHandMah, btnDanFangMah, btnWallMah, btnEndSpecf, btnReqSpecf])
      node.active = false;
  }

  private dropPicks(): void {
    SpecfData.clearSelectedMahs();
    this.refresh();
  }

  private refresh(): void {
    const offered = SpecfData.specfMahs();
    const picks = SpecfData.specfSelectedMahs();
    for (const button of this.specfMahsPanel.children) button.active = offered.includes(Number(button.name));
    this.howTo.text = picks.length ? '' : this.btnWallMah.active ? HOW_TO.wall : HOW_TO.deal;
    this.labelSelectedMahs.text = picks.join(',');
    this.selectedTiles.destroyAllChildren();
    this.selectedTiles.addChild(
      (<TileStrip groups={picks.map(tile => ({ tiles: [tile] }))} gap={2} />).build(),
    );
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    specfLayer_42092: SpecfLayer;
  }
}
