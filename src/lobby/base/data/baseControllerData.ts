import { ControllerChannel } from '#framework/events/controllerChannel';
import type { EventArgs } from '#framework/events/events';
import { visitState } from '#session/visit';

/** The base of controllers whose latest messages can be read again, by screens that open after an answer has come. */
export class BaseControllerData<
  M extends EventArgs = Record<string, unknown[]>,
> extends ControllerChannel<M> {
  /** The first value of the latest message of each type. */
  readonly allData = visitState((): Record<string, unknown> => ({}));

  constructor(readonly className: string) {
    super();
  }

  override HandleMsg<K extends keyof M & string>(type: K, ...data: M[K]): boolean {
    this.saveData(type, data[0]);
    return super.HandleMsg(type, ...data);
  }

  saveData(type: string, data: unknown): void {
    this.allData[type] = data;
  }

  getData(type: string): unknown {
    return this.allData[type] || null;
  }

  /** Forgets one type, or all. */
  clearData(type?: string): void {
    for (const known of type ? [type] : Object.keys(this.allData)) this.allData[known] = null;
  }
}
