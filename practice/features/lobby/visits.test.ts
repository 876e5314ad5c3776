import { expect, it } from 'vitest';
import { ReqAwardInfo, RespAwardInfo } from '#net/services/toolMessages';
import { UserType } from '#session/login/codes';
import { TestClient, useGateway } from '../../gateway/client.fixture';
import { DAY, ManualClock } from '../../gateway/clock';

const clock = new ManualClock();
const test = useGateway(() => ({ clock }));

it('tells of the last visit, for which a lobby that is left open over midnight is no new one', async () => {
  const enter = async (reconnect = false) => {
    const client = new TestClient(test.gateway.urls.lobby);
    await client.logIn({ usertype: UserType.identify, identify: Buffer.from('phone'), reconnect });
    return async () => {
      const { msg } = await client.ask(new ReqAwardInfo({ type: 7757, data: 'cmdid=1' }), RespAwardInfo);
      return JSON.parse(msg.split('|')[1]).lastLoginTime;
    };
  };
  const evening = clock.now();
  const ask = await enter();
  await ask();
  clock.advance(DAY);
  await ask();
  // The phone has slept, and its link was lost.
  const askByNextLink = await enter(true);
  await askByNextLink();
  const morning = clock.now();
  const askAnew = await enter();
  expect([await askAnew(), await askAnew()]).toEqual([evening, morning]);
});
