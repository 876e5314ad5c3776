import { deployment } from '../config/deployment';
import { Net } from '../http/net';

/** Events that go out together. */
const CACHE_LENGTH = 20;

/** An event as the receiver reads it. */
export interface AppEvent {
  id: string;
  label: string;
  startTime: string;
  msgType: 1;
  deviceProfile: { deviceId: string; ip: string | null };
  parameters: object;
  clientType: number;
}

export interface Sender {
  appKey: string;
  groupId: string;
  serverType: number;
}

/** Collects the client's own events. What has not filled a batch when the process ends is lost. */
export class EventReports {
  private waiting: AppEvent[] = [];

  constructor(private sender: () => Sender) {}

  add(event: AppEvent): void {
    this.waiting.push(event);
    if (this.waiting.length >= CACHE_LENGTH) this.send(this.waiting.splice(0, CACHE_LENGTH));
  }

  /** A failed batch is not repeated. */
  send(appEvents: AppEvent[]): void {
    const { receiver } = deployment.analytics;
    if (!receiver) return;
    const batch = JSON.stringify({ ...this.sender(), appEvents });
    Net.ajax.postByAllUrl(receiver, batch, error => console.log('event report:', error ?? 'ok'));
  }
}
