import { beforeEach, expect, it } from 'vitest';
import { Component, component, type Prefab } from '#engine';
import { enterScene, pass, screenFiles, testBundle, useHeadlessEngine } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import mahHu from '../../views/scene/MahHuScreen';
import { tell, ui } from '../bus';
import { tile, tiles } from '../tiles/tiles.fixture';
import type { Separation } from './waits';

useHeadlessEngine();

let told: unknown[][] = [];

function standIn(name: string): Prefab {
  @activeUIEmit
  @component(`${name[0].toUpperCase()}${name.slice(1)}_42092`)
  class StandIn extends Component {
    override onListens(...call: unknown[]): void {
      told.push([name, ...call]);
    }

    showHuFanInfo(...args: unknown[]): void {
      told.push([name, ...args]);
    }
  }
  return <node name={name} component={StandIn} />;
}

const screens = {
  mahHu,
  dealCard: standIn('dealCard'),
  btnLayer: standIn('btnLayer'),
  cardMjFan: standIn('cardMjFan'),
};

beforeEach(async () => {
  enterScene('42092');
  testBundle('42092', screenFiles(screens));
  pfbm.findPrefabName();
  for (const name of ['mahHu', 'dealCard', 'btnLayer'] as const) ui.async().ui(name).show();
  await pass(50);
  told = [];
});

it('marks the ready discards, and opens the popup for the one that is raised', async () => {
  tell('mahHu', 'testtwait', tiles('123m 123s 123p 111z 5z 7z'), [], [], 83, [], 1);
  const [[view, event, discards, ways]] = told;
  expect([view, event, discards]).toEqual(['dealCard', 'setTipCur', tiles('57z')]);

  tell('mahHu', 'testcountfan', (ways as Map<number, Separation[]>).get(83));
  await pass(50);
  expect(told[1]).toEqual([
    'cardMjFan',
    [{ HuFanFace: tile('5z'), HuFanCai: false, HuFanCout: 3, HuFanNum: 1 }],
    0,
  ]);
  expect(pfbm.isShow('cardMjFan')).toBe(true);
});

it('always answers whether a hand waits, but sends no empty hint', () => {
  const junk = tiles('147m 147s 147p 1234z');
  tell('mahHu', 'testtwait', [...junk, tile('5z')], [], [], 83, [], 0);
  tell('mahHu', 'testting', junk, [], [], 83, [], 0);
  tell('mahHu', 'testting', tiles('5z'), [], [], 83, [], 0);
  expect(told.map(call => call.slice(0, 3).join())).toEqual([
    'btnLayer,testting,false',
    'dealCard,testting,false',
    'btnLayer,testting,true',
    'dealCard,testting,true',
  ]);
});
