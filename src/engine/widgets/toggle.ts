import { Component, component } from '../component';
import { callHandler, type Handler } from './handler';
import { Tappable } from './tappable';

/** A check box, a switch or, below a `ToggleGroup`, one choice of several. */
@component('Toggle')
export class Toggle extends Tappable {
  /** Receives the toggle and `data` after every change, by tap or by code. The node emits "changed" as well. */
  on: Handler = '';
  data: unknown;
  /** Name of the node below that is shown while the toggle is checked. */
  mark = 'checkmark';
  /** True while a tap changes the toggle, false while code does. */
  pressed = false;
  private _isChecked = false;
  private isBuilt = false;

  get isChecked() {
    return this._isChecked;
  }
  set isChecked(value: boolean) {
    if (value === this._isChecked) return;
    if (!this.isBuilt) {
      this._isChecked = value;
      return;
    }
    const { group } = this;
    if (!value && group?.mustKeep(this)) return;
    this.show(value);
    if (value) for (const other of group?.toggles ?? []) if (other !== this) other.show(false);
    callHandler(this.node, this.on, this, this.data);
    this.node.emit('changed', this);
    if (group) callHandler(group.node, group.on, this, group.data);
  }

  get group(): ToggleGroup | null {
    for (let n = this.node.parent; n; n = n.parent) {
      const group = n.getComponent(ToggleGroup);
      if (group) return group;
    }
    return null;
  }

  override onSettings(): void {
    this.isBuilt = true;
  }

  override onLoad(): void {
    super.onLoad();
    this.show(this._isChecked);
  }

  protected onTapped(): void {
    this.pressed = true;
    try {
      this.isChecked = !this._isChecked;
    } finally {
      this.pressed = false;
    }
  }

  private show(isChecked: boolean): void {
    this._isChecked = isChecked;
    const mark = this.node.find(this.mark);
    if (mark) mark.active = isChecked;
  }
}

/** Keeps at most one of the toggles below it checked. Those that give way to another one call no handler. */
@component('ToggleGroup')
export class ToggleGroup extends Component {
  /** Receives the toggle that has changed, and `data`. */
  on: Handler = '';
  data: unknown;
  /** Whether the checked toggle can be switched off, so that none is checked. */
  allowSwitchOff = false;

  get toggles(): Toggle[] {
    return this.node.getComponentsInChildren(Toggle).filter(t => t.group === this);
  }

  get checked(): Toggle | null {
    return this.toggles.find(t => t.isChecked) ?? null;
  }

  mustKeep(toggle: Toggle): boolean {
    return !this.allowSwitchOff && this.checked === toggle;
  }
}
