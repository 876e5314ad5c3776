type MessageType = 'loading' | 'finish' | 'fail' | 'none' | 'div' | 'success' | (string & {});

interface Message {
  text?: string;
  tag: string;
  type: MessageType;
  /** Six hexadecimal digits, for the type "div". */
  color?: string;
}

/** Shows the lines of the log. */
interface ChatView {
  setChatTextModify(richText: string, tag: string): void;
}

/** Emoji with the selector that asks for their coloured form. */
const cross = '✖\uFE0F';
const tick = '✔\uFE0F';

/** Older systems have no emoji that could turn. */
const spinners = { win10: ['➕', cross, '➕', cross], other: [' \\ ', ' | ', ' / ', '—'] };

const TURN_MS = 150;
/** Messages kept while nothing shows them; the oldest go first. */
const MOST_WAITING = 100;

const versions = [
  ['Windows NT 5', 'xp'],
  ['Windows NT 7', 'win7'],
  ['Windows NT 10', 'win10'],
];

/** A log of steps: every tag is one line, with a spinner while its step runs and a mark for how it ended. */
export class ChatUtil {
  messageArr: Message[] = [];
  /** The running spinners by tag. */
  intervalMap = new Map<string, ReturnType<typeof setInterval>>();
  private view: ChatView | null = null;

  get chat(): ChatView | null {
    return this.view;
  }
  /** A new view begins with the oldest message that has waited for one. */
  set chat(view: ChatView | null) {
    this.view = view;
    this.showNext();
  }

  /** Every call shows one message, the oldest that waits. */
  pushMessage(text: string | undefined, tag: string, type: MessageType, color?: string): void {
    this.messageArr.push({ text, tag, type, color });
    if (this.messageArr.length > MOST_WAITING) this.messageArr.shift();
    this.showNext();
  }

  popMessage(): Message | undefined {
    return this.messageArr.shift();
  }

  winVer(): string {
    const agent = globalThis.navigator?.userAgent ?? '';
    const version = versions.find(([text]) => agent.includes(text))?.[1] ?? 'unkonw';
    console.log(agent, version);
    return version;
  }

  private showNext(): void {
    const message = this.view && this.popMessage();
    if (!message) return;
    const { text = '', tag, type, color = 'FF0000' } = message;
    clearInterval(this.intervalMap.get(tag));
    this.intervalMap.delete(tag);
    if (type === 'loading') this.spin(text, tag);
    else if (type === 'fail') this.write(`<color=#C2483C>❌${text}</color>`, tag);
    else if (type === 'none') this.write('', tag);
    else if (type === 'div') this.write(`<color=#${color}>${text}</color>`, tag);
    else if (type !== 'finish') this.write(`<color=#6DA45A>${tick}${text}</color>`, tag);
  }

  private spin(text: string, tag: string): void {
    const frames = this.winVer() === 'win10' ? spinners.win10 : spinners.other;
    let turn = 0;
    const show = () => this.write(`<color=#2E88D0>${frames[turn++ % frames.length]}${text}</color>`, tag);
    show();
    this.intervalMap.set(tag, setInterval(show, TURN_MS));
  }

  private write(richText: string, tag: string): void {
    this.view?.setChatTextModify(richText, tag);
  }
}

export const ctu = new ChatUtil();
