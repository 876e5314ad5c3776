import { component } from '../component';
import { ownBox } from '../geometry';
import { type FieldKind, TextField } from '../input/textField';
import { Node } from '../node';
import { DOT, dotSize } from '../text/passwordDots';
import { callHandler, type Handler } from './handler';
import { Label } from './label';
import { Tappable } from './tappable';

/** The one box that the player is typing in. Without a page it has no field and is typed in by `type`. */
let open: { box: EditBox; field: TextField | null } | null = null;

const refused: Partial<Record<FieldKind, RegExp>> = { number: /[^\d.-]/g, phone: /[^\d+*#-]/g };

/**
 * Shows its text, or a placeholder, on a label; a tap opens the page's own text field over it. All handlers receive the
 * box and `data`, and the node emits "began", "changed", "ended" and "returned" (the Enter key).
 */
@component('EditBox')
export class EditBox extends Tappable {
  onBegan: Handler = '';
  onChanged: Handler = '';
  onEnded: Handler = '';
  onReturned: Handler = '';
  data: unknown;
  kind: FieldKind = 'any';
  /** Most characters that can be typed; 0 for any number. */
  maxLength = 0;
  fontSize = 26;
  color = '#3A2414';
  placeholderColor = '#9B7A58';
  padding = 20;
  protected override showsPress = false;
  private _text = '';
  private _placeholder = '';
  private _password = false;
  private label: Label | null = null;

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    this._text = String(value ?? '');
    this.refresh();
  }

  get placeholder() {
    return this._placeholder;
  }
  set placeholder(value: string) {
    this._placeholder = value;
    this.refresh();
  }

  /** Whether the text is shown as dots. */
  get password() {
    return this._password;
  }
  set password(value: boolean) {
    this._password = value;
    this.refresh();
  }

  get isEditing(): boolean {
    return open?.box === this;
  }

  override onLoad(): void {
    super.onLoad();
    this.label = this.node.getComponentInChildren(Label) ?? this.makeLabel();
    this.refresh();
  }

  override lateUpdate(): void {
    if (this.isEditing) open?.field?.follow(this.node);
  }

  override onDisable(): void {
    super.onDisable();
    this.finish();
  }

  /** Begins typing, as a tap does. */
  edit(): void {
    if (this.isEditing) return;
    open?.box.finish();
    const field = typeof document === 'undefined' ? null : this.makeField();
    open = { box: this, field };
    field?.open(this.node);
    this.refresh();
    this.tell('began', this.onBegan);
  }

  /** Takes what the player has typed and answers what the box accepted of it. */
  type(typed: string): string {
    const clean = typed.replace(refused[this.kind] ?? '', '');
    const text = this.maxLength ? [...clean].slice(0, this.maxLength).join('') : clean;
    if (text !== this._text) {
      this.text = text;
      this.tell('changed', this.onChanged);
    }
    return this._text;
  }

  /** Ends typing, as a tap beside the box does. */
  finish(): void {
    if (!this.isEditing) return;
    const field = open?.field;
    open = null;
    field?.close();
    this.refresh();
    this.tell('ended', this.onEnded);
  }

  /** Begins typing in another box of the form, as the Tab key does. */
  editNext(step: number): void {
    // A form is the nearest node around that holds several boxes.
    for (let form = this.node.parent; form; form = form.parent) {
      const boxes = form.getComponentsInChildren(EditBox).filter(box => box.enabledInHierarchy);
      if (boxes.length > 1) return boxes.at((boxes.indexOf(this) + step) % boxes.length)?.edit();
    }
  }

  protected onTapped(): void {
    this.edit();
  }

  private makeField(): TextField {
    return new TextField(this._text, this, {
      typed: text => this.type(text),
      returned: () => {
        this.tell('returned', this.onReturned);
        this.finish();
      },
      goesOn: step => this.editNext(step),
      left: () => this.finish(),
    });
  }

  private tell(event: string, handler: Handler): void {
    callHandler(this.node, handler, this, this.data);
    this.node.emit(event, this);
  }

  private makeLabel(): Label {
    const { node, fontSize, padding } = this;
    const isMultiLine = this.kind === 'multi-line';
    const box = ownBox(node);
    const text = new Node('text');
    text.setAnchor(0, isMultiLine ? 1 : 0.5);
    text.setSize(node.width - 2 * padding, fontSize * 1.3);
    text.setPosition(box.x + padding, box.y + (isMultiLine ? box.height - padding / 2 : box.height / 2));
    const label = text.addComponent(Label, {
      fontSize,
      align: 'left',
      overflow: isMultiLine ? 'wrap' : 'clamp',
    });
    node.addChild(text);
    return label;
  }

  private refresh(): void {
    const { label, _text: text } = this;
    if (!label) return;
    const isDots = this._password && !!text;
    label.node.active = isDots || !this.isEditing || !open?.field;
    label.color = text ? this.color : this.placeholderColor;
    label.fontSize = isDots ? dotSize(this.fontSize) : this.fontSize;
    label.text = isDots ? DOT.repeat([...text].length) : text || this._placeholder;
  }
}
