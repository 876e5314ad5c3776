/*
 * Lists a role's voice lines by tab and plays the one that is tapped. The role, the tab in
 * roleData and the record in "playing" decide what redraw shows. State is changed first and redraw
 * called after it, so the rows agree with the sound. Played lines are recorded, which clears their
 * new tag and tells roleLayer to look at its red dots again.
 */
import { Button, Component, component, fields, Label, Node, ScrollView, Toggle } from '#engine';
import { sound } from '#framework/sound/sound';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showRows } from '#lobby/base/screens/rows';
import { roleData } from '../roleData';
import { hasPlayed, markPlayed } from '../roleRecords';

@component('roleSoundItem')
export class roleSoundItem extends fields(Component, {
  line: Button,
  tip: Label,
  newTag: Node,
  playIcon: Node,
  waves: Node,
}) {
  setSoundInfo(
    index: number,
    text: string,
    { isNew, isPlaying }: { isNew: boolean; isPlaying: boolean },
  ): void {
    this.node.name = `item${index + 1}`;
    // The button hands this index to onPlayBtn, so it must be the position in the list, from 0,
    // while the node's name counts from 1.
    this.line.data = index;
    this.tip.text = text;
    this.newTag.active = isNew;
    this.playIcon.active = !isPlaying;
    this.waves.active = isPlaying;
  }
}

/** A role's voice lines, of which one plays at a time. */
@component('roleSoundPanel')
export class roleSoundPanel extends fields(Component, {
  soundTab: [Toggle],
  lines: ScrollView,
  content: Node,
  line: Node,
}) {
  private roleId = 0;
  /** An object, so that the end of an earlier playing of the same line is told apart. */
  private playing?: { index: number; path?: string };

  /**
   * Leaving the voice panel or closing the screen silences the line.
   */
  override onDisable(): void {
    this.stop();
  }

  changeRole(roleId: number): void {
    this.roleId = roleId;
    // May bring the toggle's handler back in; onSoundTab returns for a tab that was not pressed,
    // so this does not loop.
    this.soundTab[roleData.selectSoundType].isChecked = true;
    this.stop();
    this.redraw();
    this.lines.scrollToTop();
  }

  onSoundTab(tab: Toggle): void {
    if (!tab.pressed) return;
    roleData.selectSoundType = this.soundTab.indexOf(tab);
    this.changeRole(this.roleId);
  }

  onPlayBtn(_touch: unknown, index: number): void {
    const wasPlaying = this.playing?.index === index;
    this.stop();
    if (!wasPlaying) this.play(index);
    this.redraw();
  }

  private play(index: number): void {
    // Recorded before the event, since roleLayer asks for the news again when it hears setRed.
    markPlayed(this.roleId, [roleData.selectSoundType, index]);
    UIEmit.emit('roleLayer', 'setRed');
    const playing = { index, path: this.list()[index].path };
    this.playing = playing;
    sound.stopAllEffects();
    if (!playing.path) return;
    sound.playEffect(playing.path, false, 'hall', () => {
      if (this.playing !== playing) return;
      this.playing = undefined;
      this.redraw();
    });
  }

  private stop(): void {
    const path = this.playing?.path;
    // Cleared before the sound is stopped, so that a callback fired by the stop finds another
    // value and leaves the state alone.
    this.playing = undefined;
    if (path) sound.stopEffect(path);
  }

  private list() {
    return roleData.getAllSoundList(this.roleId)[roleData.selectSoundType];
  }

  private redraw(): void {
    const list = this.list();
    for (const [index, row] of showRows(this.content, this.line, list.length).entries()) {
      // The key holds tab and index, so the first line of one tab is not taken for the first of
      // another.
      const isNew = !hasPlayed(this.roleId, [roleData.selectSoundType, index]);
      row
        .getComponent(roleSoundItem)!
        .setSoundInfo(index, list[index].tip, { isNew, isPlaying: this.playing?.index === index });
    }
  }
}
