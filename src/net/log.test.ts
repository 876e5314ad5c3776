import { expect, it } from 'vitest';
import { describeMessage } from './log';
import { BaseProtocol } from './messages/BaseProtocol';

class ReqPlayerConnect extends BaseProtocol {
  static override processid = 7;
}

it('shows a message without its secrets', () => {
  const line = describeMessage(
    new ReqPlayerConnect({
      usertype: 7,
      ssid: 'hunter2',
      password: 'hunter2',
      sessionid: [1, 2, 3],
      m_PWD: 'hunter2',
      identify: 'device',
      szPhone: 'hunter2',
      eHistroy: [{ szData: 'hunter2' }],
      data: { passwd: 'hunter2' },
      ext: '',
      userid: Uint8Array.of(5, 6),
      url: 'https://a.example/x?ssid=hunter2',
    }),
  );
  expect(line).toMatch(/^ReqPlayerConnect \{/);
  expect(line).toContain('"usertype":7');
  expect(line).toContain('"processid":7,"xyid":0');
  expect(line).toContain('"userid":"***"');
  expect(line).toContain('https://a.example/x?…');
  expect(line).not.toMatch(/hunter2|device|1,2,3/);
});
