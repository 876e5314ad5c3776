import { Component, component, engineEvents, part, visible } from '#engine';

/** The height for which pages are drawn. */
const DRAWN = 750;
/** So much of what a screen is higher goes below the page instead of between it and the bar. */
const RISE = 0.3;

/** Keeps a page near its bar on a tablet, where the bar is at the top and the page in the middle. */
@component('NearBar')
class NearBar extends Component {
  private usual = 0;

  override onLoad(): void {
    this.usual = this.node.y;
  }

  override onEnable(): void {
    engineEvents.on('resize', this.place, this);
    this.place();
  }

  override onDisable(): void {
    engineEvents.off('resize', this.place, this);
  }

  private place(): void {
    this.node.y = this.usual + RISE * Math.max(0, visible.height - DRAWN);
  }
}

/** For a node with a fixed place in the middle of the screen. */
export const nearBar = part(NearBar);
