/*
 * Registers the activities panel under two component names; the empty onListens replaces the
 * inherited one, so UI bus messages do nothing here.
 */
import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { LobbyPanel } from './lobbyPanel';

/** The activities. */
@activeUIEmit
@component('HallLeftPanel')
export class HallLeftPanel extends LobbyPanel {
  onListens(): void {}
}

@activeUIEmit
@component('HallLeftPanel_DVSK')
export class HallLeftPanel_DVSK extends HallLeftPanel {}
