import { Net, type NetOptions } from '#framework/http/net';

const ADDRESS = 'jswv://data=';

interface WebViewMessage {
  eventId: number;
  eventName: string;
  /** Of a general message. */
  data?: unknown;
  /** Of a request that the host makes for the client. */
  method?: string;
  url?: string;
  params?: object;
  opt?: NetOptions;
}

/** A host app around the page's web view: it catches addresses of its own scheme and makes the page's HTTP requests. */
export class WebViewHost {
  readonly messages: WebViewMessage[] = [];

  constructor() {
    const { navigation } = globalThis as { navigation?: EventTarget };
    if (navigation) {
      navigation.addEventListener('navigate', event => {
        const { destination } = event as Event & { destination: { url: string } };
        if (this.catches(destination.url)) event.preventDefault();
      });
      return;
    }
    // Outside a browser nobody else takes the address.
    const host = this;
    Object.defineProperty(globalThis, 'location', {
      configurable: true,
      value: {
        set href(url: string) {
          host.catches(url);
        },
      },
    });
  }

  /** Answers a message, or begins one: with the id "0" for news of the system, "-1" for anything else. */
  push(eventId: string, eventName: string, text: string): void {
    const { addJSWVListener } = globalThis as { addJSWVListener?: (...message: string[]) => void };
    addJSWVListener?.(eventId, eventName, text);
  }

  private catches(url: string): boolean {
    if (!url.startsWith(ADDRESS)) return false;
    const message: WebViewMessage = JSON.parse(decodeURIComponent(url.slice(ADDRESS.length)));
    this.messages.push(message);
    if (message.eventName === 'net') this.request(message);
    return true;
  }

  private request({ eventId, eventName, method = 'get', url = '', params, opt }: WebViewMessage): void {
    const answer = (err: unknown, data: unknown) =>
      this.push(String(eventId), eventName, JSON.stringify({ err, data }));
    Net.ajax.send(url, method.toUpperCase(), params, answer, opt);
  }
}
