import { hostOf, type Service } from '#framework/config/serviceHost';
import { ControllerChannel } from '#framework/events/controllerChannel';
import type { EventArgs } from '#framework/events/events';
import type { Reader } from '#framework/format/read';
import { Net, type NetCallback } from '#framework/http/net';
import { signUrl } from '#framework/util/signedQuery';
import { UserData } from '#session/userData';
import { inThisVisit, visitState } from '#session/visit';
import { type Reply, replyWith } from './answers';
import { sendQuestion } from './sendQuestion';

export type Answer<T = unknown> = (reply: Reply<T>) => void;

/** Under which key a service expects what is signed, and what it wants beside it in plain. */
interface Signing {
  key?: 'args' | 'param';
  plain?: Record<string, string>;
  /** Anybody may ask, so the player's session stays out of it. */
  isOpen?: boolean;
}

/** The paths to which `postOnce` has posted, and that have not answered yet. */
const posted = visitState(() => ({ underWay: new Set<string>() }));

export const sessionText = (): string => `{${UserData.ssid}}`;

/** It goes first, unless the fields give it a place. */
const withSession = (fields: object): object =>
  'ssid' in fields ? fields : { ssid: sessionText(), ...fields };

function signed(fields: object, { key = 'args', plain, isOpen }: Signing): string {
  const query = signUrl(isOpen ? fields : withSession(fields), 1, key);
  return plain ? `${query}&${new URLSearchParams(plain)}` : query;
}

function reading<T>(data: Reader<T>, answer: Answer<T>): NetCallback {
  const take = inThisVisit(answer);
  return (_error, reply) => take(replyWith(data)(reply));
}

/**
 * A feature's client of the activity services. Every request is answered once, a lost one with a code from 1001 on and
 * no message; but nobody hears of an answer that comes after the player's logout. His session goes along, so neither
 * address nor body may reach a log.
 */
export abstract class ActivityClient<M extends EventArgs = EventArgs> extends ControllerChannel<M> {
  protected readonly service: Service = 'activities';

  init(): void {
    this.clear();
  }

  private address(path: string): string {
    return `${hostOf(this.service)}/${path}`;
  }

  protected ask<T>(path: string, fields: object, data: Reader<T>, answer: Answer<T>): void {
    const url = this.address(path);
    sendQuestion<Reply<T>>(
      heard => Net.ajax.getByAllUrl(url, withSession(fields), reading(data, heard)),
      answer,
    );
  }

  protected post<T>(path: string, fields: object, data: Reader<T>, answer: Answer<T>): void {
    Net.ajax.post(this.address(path), withSession(fields), reading(data, answer));
  }

  /** For what a double tap must not do twice: until the answer has come, another call does nothing. */
  protected postOnce<T>(path: string, fields: object, data: Reader<T>, answer: Answer<T>): void {
    const { underWay } = posted;
    if (underWay.has(path)) return;
    underWay.add(path);
    this.post(path, fields, data, reply => {
      underWay.delete(path);
      answer(reply);
    });
  }

  protected askSigned<T>(
    path: string,
    fields: object,
    data: Reader<T>,
    answer: Answer<T>,
    signing: Signing = {},
  ): void {
    const url = this.address(path);
    sendQuestion<Reply<T>>(
      heard => Net.ajax.getByAllUrl(`${url}?${signed(fields, signing)}`, null, reading(data, heard)),
      answer,
    );
  }

  protected postSigned<T>(
    path: string,
    fields: object,
    data: Reader<T>,
    answer: Answer<T>,
    signing: Signing = {},
  ): void {
    Net.ajax.postByAllUrl(this.address(path), signed(fields, signing), reading(data, answer));
  }
}
