import { Component, component, fields } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { ZW_PATH_SOUND } from '#games/common/model/talk/talkSets';
import { SeatSpeech } from '#games/common/views/chat/SeatSpeech';
import { playSound } from '../../model/sounds/play';
import { TableData2 } from '../../model/table/TableData2';
import { TalkConfig } from '../../model/talk/TalkConfig';
import './voices';

/** Shows and speaks the chat of one seat. */
@activeUIEmit
@component('TalkBubble_42092')
export class TalkBubble extends fields(Component, { speech: SeatSpeech }) {
  override _activeUIEmit_More = true;

  /** The local seat. */
  private get playerEnum(): number {
    return this.node.tags.playerEnum;
  }

  override hears() {
    return {
      setQiaopihua: (local: number, id: number): void => {
        if (local === this.playerEnum) this.showPhrase(id);
      },
      initTipsBG: (local: number, wearer: number): void => {
        if (local === this.playerEnum) this.speech.dress(TableData2.getPlayerTipsType(wearer));
      },
    };
  }

  showEmoji(id: number): void {
    this.speech.emote(TalkConfig.getMsgEmoji(id));
    if (TalkConfig.getMsgEmojiSound(id)) playSound(TableData2.getQiaoEmojiPath(this.serverSeat, id));
  }

  private get serverSeat(): number {
    return TableData2.localToSeat(this.playerEnum);
  }

  /** The id comes from another client, and must not get into a path unless the tables have it. */
  private showPhrase(id: number): void {
    const text = TalkConfig.getMsgText(id);
    if (!text) return;
    this.speech.say(text);
    const mascotVoice = TalkConfig.getMsgTextSound(id);
    playSound(
      mascotVoice ? ZW_PATH_SOUND + mascotVoice : TableData2.getQiaoPiHuaSpeakPath(this.serverSeat, id),
    );
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    talkBubble_42092: TalkBubble;
  }
}
