import { expect, it } from 'vitest';
import { Component, component, Node } from '#engine';
import { outsideName } from '../ui/names';
import { pfbm, pfbmIn } from '../ui/pfbm';
import { senderIn, UIEmit } from './uiEmit';
import type { Hearing } from './views';

@component('TestClock_1')
class TestClock extends Component {
  seconds = 0;

  override hears() {
    return {
      setClock: (seconds: number) => this.run(seconds),
      stop: () => this.emit('testClock', 'setClock', 0),
    };
  }

  run(seconds: number) {
    this.seconds = seconds;
  }
}

declare module './views' {
  interface Views {
    testClock_1: TestClock;
    testClock_2: Hearing<{ ring(loud: boolean): void }>;
  }
}
declare module '../ui/names' {
  interface UINames {
    testClock: true;
  }
}

it('hands a view the events that it hears, and no others', () => {
  const clock = new Node('clock').addComponent(TestClock);
  clock.onListens('setClock', 15);
  for (const other of ['run', 'toString', '__defineGetter__']) clock.onListens(other, 3);
  expect(clock.seconds).toBe(15);
});

/** Never called: the type check fails when one of the wrong calls compiles, or one of the right ones does not. */
function _checkedByTheCompiler(): void {
  const tell = senderIn<'1'>();
  tell('testClock', 'setClock', 15);
  tell(['TestClock', 'testClock_2'], 'stop');
  tell({ testClock: 'left' }, 'stop');
  UIEmit.emit('testClock', 'ring', true);
  UIEmit.emit(outsideName('fromServer'), 'anything', 1);
  pfbm.ui('testClock').show().callFun('run', 15).callFun(['testClock_1'], 'run', 15);
  pfbm.ui(outsideName('fromServer')).callFun('anything', 1);
  pfbmIn<'1'>()
    .ui('testClock')
    .sp(view => view?.run(1));
  // @ts-expect-error no such view
  tell('testClok', 'stop');
  // @ts-expect-error no such event
  tell('testClock', 'setClok', 15);
  // @ts-expect-error the other scene's event
  tell('testClock', 'ring', true);
  // @ts-expect-error a wrong argument
  tell('testClock', 'setClock', '15');
  // @ts-expect-error a missing argument
  tell('testClock', 'setClock');
  // @ts-expect-error no such UI
  pfbm.ui('testClok');
  // @ts-expect-error no such method
  pfbm.ui('testClock').callFun('rnu', 15);
  // @ts-expect-error a wrong argument
  pfbm.ui('testClock').callFun('run', '15');
}
