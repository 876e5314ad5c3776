import { Component, component, fields, Label, Node, Skeleton } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { tell } from '../../model/bus';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { gameController2 } from '../../model/controllers/gameController2';
import { playSound } from '../../model/sounds/play';
import { SoundConfig } from '../../model/sounds/SoundConfig2';
import type { Dice } from '../../model/table/hand';
import type { PlayerData2 } from '../../model/table/PlayerData2';
import { boxRoomCode, type RoomRule } from '../../model/table/room';
import { TableData2 } from '../../model/table/TableData2';
import { Compass } from './Compass';
import { dicePuppet } from './puppets';

/** By the number of hands for which the banker has kept his seat. */
const KEPT_SEAT: Partial<Record<number, string>> = { 2: ' 二牢', 3: ' 三牢' };
/** The room number takes the upper line of the plate, where a round counter needs the lower. */
const ROOM_NUMBER = { fontSize: 20, y: 13 };

const isFace = (value: number): boolean => value >= 1 && value <= 6;

const showBanker = () =>
  tell('playerManager', 'showPlayerBanker', TableData2.getBanker(), TableData2.getLaoZhuang());

/** What lies under the tiles: the room's plate, the compass and the dice. */
@activeUIEmit
@component('BaseLayer_42092')
export class BaseLayer extends fields(Component, {
  roomPlate: Node,
  baseScore: Label,
  compass: Compass,
  dice: Skeleton,
}) {
  override hears() {
    return {
      playerEnter: (local: number, player: PlayerData2): void => {
        if (local === OWN_LOCAL_SEAT) this.compass.showWinds(player.sitorder);
      },
      gameRule: (rule: RoomRule): void => this.showRoomNumber(rule),
      baseScore: (score: number): void => {
        if (TableData2.getIsBoxMode()) return;
        this.showPlate(`底分：${score}${KEPT_SEAT[TableData2.getLaoZhuang()] ?? ''}`);
      },
      clock: (local: number, seconds: number): void => {
        if (seconds > 0) this.showChips(false);
        this.compass.setClock(local, seconds);
      },
      throwChip: (dice: Dice): void => this.throwChip(dice),
      hideChip: (isShown: boolean): void => this.showChips(isShown),
      eventHide: (): void => {
        if (this.dice.playing) this.endThrow();
      },
    };
  }

  private showPlate(text: string): void {
    this.roomPlate.active = true;
    this.baseScore.text = text;
  }

  private showRoomNumber(rule: RoomRule): void {
    if (!TableData2.getIsBoxMode()) return;
    this.showPlate(`房号：${boxRoomCode(rule)}`);
    this.baseScore.fontSize = ROOM_NUMBER.fontSize;
    this.baseScore.node.y = rule.nRound ? ROOM_NUMBER.y : 0;
    RoomData.setPassword(String(rule.nPassword));
  }

  private throwChip({ nChips }: Dice): void {
    if (!nChips[0]) return console.log('no dice have been thrown yet');
    this.dice.puppet = dicePuppet(nChips.slice(0, 2).filter(isFace));
    this.showChips(true);
    if (UserData.isBackground) return this.endThrow();
    this.dice.setCompleteListener(() => this.endThrow());
    this.dice.setAnimation(0, 'animation');
    playSound(SoundConfig.AUDIO_EFFECT_TPMJ_THROW_THIP);
  }

  /** The dice stay where they are until the deal. */
  private endThrow(): void {
    this.dice.stop();
    showBanker();
    gameController2.sendWaitEnd();
  }

  private showChips(isShown: boolean): void {
    if (!isShown && this.dice.node.active) {
      this.dice.stop();
      showBanker();
    }
    this.dice.node.active = isShown;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    baseLayer_42092: BaseLayer;
  }
}
