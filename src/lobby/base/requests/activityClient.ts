import { hostOf, type Service } from '#framework/config/serviceHost';
import { ControllerChannel } from '#framework/events/controllerChannel';
import type { EventArgs } from '#framework/events/events';
import type { Reader } from '#framework/format/read';
import { Net, type NetCallback } from '#framework/http/net';
import { signUrl } from '#framework/util/signedQuery';
import { claim } from '#session/claims';
import { UserData } from '#session/userData';
import { inThisVisit } from '#session/visit';
import { type Reply, replyWith } from './answers';
import { sendQuestion } from './sendQuestion';

/** To a claim it says false when there is nobody any more to show what it has brought. */
export type Answer<T = unknown> = (reply: Reply<T>) => unknown;

/** How a request travels. */
interface Way {
  method?: 'GET' | 'POST';
  /** Under which key the service expects the fields when they are to be signed. */
  sign?: 'args' | 'param';
  /** What it wants beside them in plain. */
  plain?: Record<string, string>;
  /** Anybody may ask, so the player's session stays out of it. */
  isOpen?: boolean;
}

/** The services that want all their requests signed, and under which key. */
const SIGNED: Partial<Record<Service, Way['sign']>> = {
  operations: 'param',
  portraits: 'param',
  feedback: 'args',
};

export const sessionText = (): string => `{${UserData.ssid}}`;

/** How the fields of a request begin that its service knows by a number. */
export const headOf = (typeid: number) => ({ typeid, ssid: sessionText() });

/** It goes first, unless the fields give it a place. A claim that comes again has the session of that moment. */
const withSession = (fields: object): object =>
  'ssid' in fields ? { ...fields, ssid: sessionText() } : { ssid: sessionText(), ...fields };

function signed(fields: object, { sign, plain, isOpen }: Way): string {
  const query = signUrl(isOpen ? fields : withSession(fields), 1, sign);
  return plain ? `${query}&${new URLSearchParams(plain)}` : query;
}

function reading<T>(data: Reader<T>, answer: Answer<T>): NetCallback {
  const take = inThisVisit(answer);
  return (_error, reply) => take(replyWith(data)(reply));
}

/**
 * A feature's client of the activity services. Every request is answered once, but nobody hears of an answer that comes
 * after the player's logout. His session goes along, so neither address nor body may reach a log.
 */
export abstract class ActivityClient<M extends EventArgs = EventArgs> extends ControllerChannel<M> {
  protected readonly service: Service = 'activities';

  init(): void {
    this.clear();
  }

  /** What changes nothing. A lost answer has a code from 1001 on and no message. */
  protected ask<T>(path: string, fields: object, data: Reader<T>, answer: Answer<T>, way?: Way): void {
    sendQuestion<Reply<T>>(heard => this.send(path, fields, data, heard, { method: 'GET', ...way }), answer);
  }

  /** What gives the player something or takes it. It is done once, however often it is sent. */
  protected claim<T>(path: string, fields: object, data: Reader<T>, answer: Answer<T>, way?: Way): void {
    const send = (reqid: string, heard: Answer<T>) =>
      this.send(path, { ...fields, reqid }, data, heard, { method: 'POST', ...way });
    // The next visit claims the same with another session.
    claim(`${path} ${JSON.stringify({ ...fields, ssid: undefined })}`, send, answer);
  }

  private send<T>(path: string, fields: object, data: Reader<T>, answer: Answer<T>, own: Way): void {
    const way = { sign: SIGNED[this.service], ...own };
    const url = `${hostOf(this.service)}/${path}`;
    const heard = reading(data, answer);
    const { ajax } = Net;
    if (way.method === 'POST')
      if (way.sign) ajax.postByAllUrl(url, signed(fields, way), heard);
      else ajax.post(url, withSession(fields), heard);
    else if (way.sign) ajax.getByAllUrl(`${url}?${signed(fields, way)}`, null, heard);
    else ajax.getByAllUrl(url, withSession(fields), heard);
  }
}
