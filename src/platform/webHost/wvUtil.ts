import { hostBridges } from '#framework/bridges/hostBridges';
import { Platform } from '#framework/config/platform';
import * as read from '#framework/format/read';
import type { NetCallback, NetOptions } from '#framework/http/net';
import { pcFrame } from '#framework/pcFrame';
import { isObject } from '#framework/util/jsonRecord';
import { callListener, NamedListeners } from '../sdk/namedListeners';
import { WVEventName } from './wvNames';

/** `answer` is a record, or the host's text when that is none. */
type AnswerCallback = (eventName: string, answer: unknown, opt?: unknown) => void;
type Receiver = (eventName: string, message: unknown) => void;
type EventId = number | string;

interface Message {
  eventName: string;
  [field: string]: unknown;
}

/** The host calls this with its answers and with messages of its own. */
type HostListener = (eventId: EventId, eventName: string, msg?: string) => void;
const page = globalThis as { addJSWVListener?: HostListener };

const readNetAnswer = read.record({ err: read.later, data: read.later });

const isInWebView = (): boolean => pcFrame.PLATFORM === Platform.WEB_WV;

/**
 * A host app around the web view that the client runs in. The client speaks by going to an address of the host's own
 * scheme, which the host catches. Positive ids pair an answer with its message, "0" marks news of the system, negative
 * ids what the host begins by itself.
 */
export class WVUtil {
  static readonly scheme = 'jswv';
  static readonly systemId = '0';
  static readonly systemEventName = WVEventName.SYS;

  static eventId = 0;
  static events = new Map<string, { cb: AnswerCallback; opt?: unknown }>();
  static eventReciveCBMap = new Map<string, Receiver>();
  static functionMap = new NamedListeners<string>();
  static sendQuene: (() => void)[] = [];
  /** Whether a run through the queue is going on. */
  static sendState = false;

  static send(eventName = '', data?: unknown, cb?: AnswerCallback | null, opt?: unknown): void {
    WVUtil.doSend({ eventName, data }, cb, opt);
  }

  /** Lets the host make an HTTP request. */
  static sendNet(
    method = '',
    url = '',
    params: object | null = {},
    cb?: NetCallback,
    opt?: NetOptions,
  ): void {
    const onAnswer: AnswerCallback = (_, answer) => {
      const { err, data } = readNetAnswer(answer);
      cb?.(err, data, opt);
    };
    WVUtil.doSend({ eventName: WVEventName.NET, method, url, params, opt }, onAnswer, opt);
  }

  static addListener(eventId: EventId, cb: AnswerCallback): void {
    if (isInWebView()) WVUtil.events.set(String(eventId), { cb });
  }

  static addSysListener(fn: (eventName: string, message: string) => void): boolean {
    if (!isInWebView()) return false;
    if (WVUtil.functionMap.has(fn.name)) {
      console.log(`已经添加过 ${fn.name},此时不再新加！`);
      return false;
    }
    WVUtil.functionMap.set(fn.name, fn);
    return true;
  }

  /** Receives what the host begins by itself. */
  static onHandleMsg(fn: Receiver, target?: { name?: string } | null, key = 'def'): void {
    WVUtil.eventReciveCBMap.set(key || target?.name || 'def', target ? fn.bind(target) : fn);
  }

  static clearMsgBykey(key: string): void {
    WVUtil.eventReciveCBMap.delete(key);
  }

  static clearAllMsg(): void {
    WVUtil.eventReciveCBMap.clear();
  }

  static HandleMsg(eventName: string, message: unknown): void {
    console.log('主动接收原生端发来的消息', eventName);
    for (const [key, receive] of [...WVUtil.eventReciveCBMap]) callListener(key, receive, eventName, message);
  }

  static isJSON(text: string): boolean {
    try {
      return isObject(JSON.parse(text));
    } catch {
      return false;
    }
  }

  static doSend(message: Message, cb?: AnswerCallback | null, opt?: unknown): void {
    if (!isInWebView()) return;
    const eventId = ++WVUtil.eventId;
    const text = encodeURIComponent(JSON.stringify({ ...message, eventId }));
    WVUtil.sendQuene.push(() => {
      page.addJSWVListener ??= WVUtil.addJSWVListenerCB;
      if (cb) WVUtil.events.set(String(eventId), { cb, opt });
      location.href = `${WVUtil.scheme}://data=${text}`;
    });
    WVUtil.startSend();
  }

  static startSend(): void {
    if (WVUtil.sendState) return;
    WVUtil.sendState = true;
    WVUtil.staticRunSend();
  }

  /** One message a tick: of two addresses set in the same one, the page would take only the last. */
  static staticRunSend(): void {
    const job = WVUtil.sendQuene.shift();
    WVUtil.sendState = !!job;
    if (!job) return;
    setTimeout(WVUtil.staticRunSend, 0);
    job();
  }

  static addJSWVListenerCB(eventId: EventId, eventName: string, msg = ''): void {
    if (!isInWebView()) return;
    const answer = WVUtil.isJSON(msg) ? JSON.parse(msg) : msg;
    const waiting = WVUtil.events.get(String(eventId));
    if (Number(eventId) > 0) WVUtil.events.delete(String(eventId));
    waiting?.cb(eventName, answer, waiting.opt);
    if (eventId === WVUtil.systemId) WVUtil.functionMap.deliver(eventName, msg);
    else if (Number(eventId) < 0) WVUtil.HandleMsg(eventName, answer);
  }
}

hostBridges.webView = WVUtil;
