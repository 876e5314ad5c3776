/*
 * Runs the poster of the white lady: it shows her figure, leads on to the role screen, and reports
 * the showing, the visit and the closing with her id.
 */
import { component, fields } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { Closable } from '#framework/views/closable';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { openRoles } from '../openRoles';
import { WHITE_LADY } from '../roleConfig';
import { RoleFigure } from '../roleFigure';

const report = (event: number, label: string): void => reportEvent(event, label, { roleId: WHITE_LADY });

/** The poster of the role that is for sale. It stays open beneath the role screen. */
@component('roleFaceLayer')
export class roleFaceLayer extends fields(Closable, { figure: RoleFigure }) {
  /**
   * Each enabling reports a showing, while `show` does nothing when the figure already has her.
   */
  override onEnable(): void {
    this.figure.show(WHITE_LADY);
    report(TK_ID.ZW_TK_EVENT_ROLE_SHOW_FACE, '拍脸图曝光');
  }

  onGotoBtn(): void {
    playClick();
    openRoles(WHITE_LADY);
    report(TK_ID.ZW_TK_EVENT_ROLE_BTN_FACE_GO, '拍脸图点击前往角色');
  }

  /**
   * The close is reported first, and the inherited method then does the closing.
   */
  override onBtnClose(): void {
    report(TK_ID.ZW_TK_EVENT_ROLE_BTN_FACE_CLOSE, '拍脸图点击关闭');
    super.onBtnClose();
  }
}
