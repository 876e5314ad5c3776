import { expect, it } from 'vitest';
import { BaseProxy, Hall } from './hall';

class RoomController {
  static shared = new RoomController();
  static new = () => RoomController.shared;
}

it('offers services by name', () => {
  const named = { name: 'PropConfig' };
  Hall.add('RoomData', 1);
  Hall.add('RoomData', 2);
  Hall.add(RoomController);
  Hall.add(named);
  expect({ ...Hall }).toEqual({ RoomData: 2, RoomController: RoomController.shared, PropConfig: named });
  Hall.remove('RoomData');
  Hall.remove(RoomController);
  Hall.remove(named);
  Hall.remove('nobody');
  expect({ ...Hall }).toEqual({});
});

it('names a service that is missing', () => {
  expect(() => Hall.RoomData).toThrow('Hall has no service "RoomData"');
});

it('has one registry for each name', () => {
  expect(BaseProxy.new('Hall')).toBe(Hall);
  expect(BaseProxy.new()).toBe(BaseProxy.new('hall'));
  expect(BaseProxy.new()).not.toBe(Hall);
});
