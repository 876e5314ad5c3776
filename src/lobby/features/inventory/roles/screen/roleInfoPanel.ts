/*
 * Fills the text side of the role screen and shows one of three panels at a time. roleLayer calls
 * changeRole when another role is picked and changeInfoPanel when the player moves between skills,
 * story and voice lines.
 */
import { Component, component, fields, Label, Node } from '#engine';
import { PropConfig } from '#lobby/base/props/index';
import { QualityMark } from '../qualityMark';
import { roleData } from '../roleData';
import { roleSkillPanel } from './roleSkillPanel';
import { roleSoundPanel } from './roleSoundPanel';
import { stories } from './stories';

/**
 * These strings are also the names of the panels' nodes, which changeInfoPanel compares.
 */
export type InfoPanel = 'skillPanel' | 'storyPanel' | 'soundPanel';

/** A role's name, and below it its skills, its story or its voice lines. */
@component('roleInfoPanel')
export class roleInfoPanel extends fields(Component, {
  roleName: Label,
  quality: QualityMark,
  motto: Label,
  skillPanel: roleSkillPanel,
  storyPanel: Node,
  story: Label,
  soundPanel: roleSoundPanel,
}) {
  changeRole(roleId: number): void {
    this.roleName.text = PropConfig.roleProp[roleId]?.name ?? '';
    this.quality.show(roleData.getQuality(roleId));
    this.motto.text = stories[roleId]?.motto ?? '';
    this.story.text = stories[roleId]?.story ?? '';
    this.skillPanel.changeRole(roleId);
    // The sound panel's changeRole stops the playing line and scrolls to the top, so a hidden
    // panel is skipped and filled once it is shown.
    if (this.soundPanel.node.active) this.soundPanel.changeRole(roleId);
  }

  changeInfoPanel(name: InfoPanel): void {
    for (const node of [this.skillPanel.node, this.storyPanel, this.soundPanel.node])
      node.active = node.name === name;
    // Runs after the switch, so that a sound panel just turned on gets its rows.
    this.changeRole(roleData.selectRoleId);
  }
}
