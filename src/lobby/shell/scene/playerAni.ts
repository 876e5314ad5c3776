import { ClipPlayer, Component, component } from '#engine';

/** What the character can do: the names of its clips. */
export const playerAniStr = {
  WAIT: 'wait',
  ROTATE_HEAD: 'rotateHead',
  HAIR: 'hair',
  SAY_HI: 'sayhi',
  GIFT: 'gift',
} as const;

type Gesture = (typeof playerAniStr)[keyof typeof playerAniStr];

/** The character that stands in the lobby. It ends one gesture before it begins the next. */
@component('playerAni')
export class playerAni extends Component {
  _isPlaying = false;
  _touchCnt = 0;

  start(): void {
    this._isPlaying = false;
    this._touchCnt = 0;
    this.wearDress();
  }

  playAni(gesture: Gesture): boolean {
    if (this._isPlaying) return false;
    this._isPlaying = true;
    this.getComponent(ClipPlayer)?.play(gesture);
    return true;
  }

  playAniEnd(): void {
    this._isPlaying = false;
  }

  onBtnGirl(): void {
    if (this.playAni(playerAniStr.SAY_HI)) this._touchCnt++;
  }

  protected wearDress(): void {
    const dress = this.node.find('shizhuang');
    if (dress?.isValid && dress.active) return;
    console.error('the character has no dress on');
    if (dress) dress.active = true;
  }
}

/** Tells the character on the same node that its gesture is over. */
@component('playAniEnd')
export class playAniEnd extends Component {
  onLoad(): void {
    this.getComponent(ClipPlayer)?.on('finished', () => this.getComponent(playerAni)?.playAniEnd());
  }
}

@component('playerAni_DVSK')
export class playerAni_DVSK extends playerAni {
  protected override wearDress(): void {}
}

@component('playAniEnd_DVSK')
export class playAniEnd_DVSK extends playAniEnd {}
