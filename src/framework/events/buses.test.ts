import { afterEach, expect, it } from 'vitest';
import { ControllerChannel } from './controllerChannel';
import { EM, EventManger } from './eventManger';
import { Events } from './events';
import { addEventNames, EventTarget } from './eventTarget';
import { MEvents } from './moduleEvent';

afterEach(() => EM.clearAll());

it('carries service messages for the lobby and in-game messages for the game', () => {
  const heard: unknown[] = [];
  const view = { name: 'view' };
  function hear(this: typeof view, message: unknown) {
    heard.push([this.name, message]);
  }
  EM.on(1, 5, view, hear);
  EM.onNew(301, view, hear, 'game');
  EM.emit(1, 5, 'service');
  EM.emit('game', 301, 'card');
  expect(heard.splice(0)).toEqual([
    ['view', 'service'],
    ['view', 'card'],
  ]);
  EM.clearByKValue('game');
  expect([...Events.new()._events.keys()]).toEqual(['pid_1_xyid_5']);
  EM.clearByKValue('hall');
  expect(Events.new()._events.size).toBe(0);
});

it('keeps the listeners of a connection whose manager was forgotten', () => {
  const heard: string[] = [];
  const old = EventManger.new('exchange');
  old.once('socket', 'close', null, () => heard.push('closed'));
  EventManger.del('exchange');
  expect(EventManger.new('exchange')).not.toBe(old);
  EventManger.new('exchange').emit('socket', 'close');
  expect(heard).toEqual(['closed']);
});

it('gives every module a bus of its own', () => {
  const heard: string[] = [];
  MEvents.Module('loginModule').on('done', () => heard.push('old'));
  MEvents.Module('loginModule').onNew('done', () => heard.push('login'));
  MEvents.Module('imModule').on('done', () => heard.push('im'));
  MEvents.Module('loginModule').emit('done');
  expect(heard).toEqual(['login']);
});

it('keeps the first value of an event name', () => {
  addEventNames({ OTHER_LOGIN: 'first' });
  addEventNames({ OTHER_LOGIN: 'second', SOCKET_ERROR: 'error' });
  expect(EventTarget.EventName).toEqual({ OTHER_LOGIN: 'first', SOCKET_ERROR: 'error' });
});

it('gives each owner one listener on a controller channel, which all instances share', () => {
  type Messages = { redPoint: [on: boolean]; money: [coins: number, diamonds: number] };
  class MailController extends ControllerChannel<Messages> {
    readonly className = 'MailController';
  }
  const [mail, other] = [new MailController(), new MailController()];
  const heard: unknown[] = [];
  mail.onHandleMsgNew(() => heard.push('stale'), null, 'TopBar');
  mail.onHandleMsgNew(
    (type, first, second) => {
      if (type === 'money') heard.push(first + second);
      else heard.push(first);
    },
    null,
    'TopBar',
  );
  mail.onHandleMsg(type => heard.push(type));
  other.HandleMsg('money', 3, 4);
  other.HandleMsg('redPoint', true);
  expect(heard).toEqual([7, 'money', true, 'redPoint']);
  other.clear();
  mail.HandleMsg('redPoint', true);
  expect(heard).toHaveLength(4);
});
