import { describe, expect, it, vi } from 'vitest';
import { Button, EditBox } from '#engine';
import { enterScene } from '#engine/testing';
import { deployment } from '#framework/config/deployment';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { isOpen, play, press, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { LoginData, UserType } from '#session/login/index';
import { UserData } from '#session/userData';
import { upgradeRecord } from '#startup/account/upgradeRecord';
import { DAY, ManualClock } from '../../../../../practice/gateway/clock';
import { isPasswordOf, setPassword } from '../../../../../practice/gateway/login/passwords';
import messageBoxSpecial from '../../../base/boxes/MessageBoxSpecialScreen';
import { hasGivenPassword } from '../givenPassword';
import changePwd from './ChangePwdScreen';
import { changePwdController } from './changePwdController';
import { idCodeValid, nameFault } from './identityNumber';
import realName from './RealNameScreen';
import ZhuXiao from './ZhuXiaoScreen';
import { CancellationStatus, zhuXiaoController } from './zhuXiaoController';

async function open(screen: 'realName' | 'changePwd' | 'ZhuXiao'): Promise<void> {
  pfbm.async().ui(screen).show().autoTop();
  await play();
}

const reads = (screen: string, text: string) => until(() => isOpen(screen) && textsIn(screen).includes(text));

const boxesIn = (screen: string) => ui(screen).getComponentsInChildren(EditBox);

function fill(screen: string, ...texts: string[]): void {
  for (const [i, box] of boxesIn(screen).entries()) box.type(texts[i]);
}

it.each([
  ['11010519491231002X', undefined],
  ['110105491231002', undefined],
  ['', '您还没有填写身份证号'],
  ['1101051949123100', '身份证号格式错误'],
  ['1101051949123100X2', '身份证号格式错误'],
  ['110105194912310021', '身份证号填写错误'],
  ['390105491231002', '身份证号填写错误'],
  ['110105490230002', '身份证号填写错误'],
  ['110105491301002', '身份证号填写错误'],
])('judges the identity number "%s"', (id, fault) => {
  expect(idCodeValid(id, 2024)).toBe(fault);
});

it.each([
  [1966, '未成年人禁止实名注册'],
  [1967, undefined],
  [2149, undefined],
  [2150, '身份证号填写错误'],
])('counts the age of one born in December 1949 by years alone, in %i', (year, fault) => {
  expect(idCodeValid('11010519491231002X', year)).toBe(fault);
});

it('takes no name with a Latin letter, a digit or a blank', () => {
  expect(['阿依·古丽', '阿a', '阿1', '阿 明'].map(name => !nameFault(name))).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

describe('with the servers', () => {
  let clock: ManualClock;
  const lobby = useLobby({ realName, changePwd, ZhuXiao, messageBoxSpecial }, () => {
    clock = new ManualClock();
    return { clock };
  });

  describe('the real-name form', () => {
    const BOX = 'messageBox1100';

    async function submit(name: string, id: string): Promise<void> {
      deployment.realName = deployment.operations;
      lobby.player.isRegistered = false;
      await open('realName');
      fill('realName', name, id);
      await press('realName', 'btnSubmit');
    }

    it('tells of the first fault alone', async () => {
      await submit('', '');
      expect(textsIn('realName').filter(text => text.startsWith('您还没有'))).toEqual(['您还没有填写姓名']);
    });

    it('stays when the service, which counts the days, finds the player too young', async () => {
      vi.spyOn(clock, 'now').mockReturnValue(new Date(1967, 11, 30).getTime() / 1000);
      await submit('阿明', '110105491231002');
      await reads(BOX, '未满18周岁，无法完成实名认证');
      await press(BOX, '确定');
      expect([isOpen('realName'), lobby.player.isRegistered]).toEqual([true, false]);
    });

    it('starts the popups once, and closes at the back key of its success, too', async () => {
      const start = vi.spyOn(lobbyPopUpController, 'startPopUp').mockImplementation(() => {});
      await submit('阿明', '11010519491231002x');
      ui('realName').find('btnSubmit')!.getComponent(Button)!.click();
      await reads(BOX, '实名认证成功');
      await play();
      expect(start).toHaveBeenCalledOnce();
      pfbm.async().hideTopPfb();
      await until(() => !isOpen('realName'));
      expect(JSON.stringify(lobby.player.store.statesOf(lobby.player.key))).not.toMatch(/阿明|19491231/);
    });
  });

  describe('the password change', () => {
    const ISSUED = 'issued丢1';

    async function upgrade(): Promise<void> {
      await setPassword(lobby.player, ISSUED);
      Object.assign(UserData, { updateAccout: 'oldhand', updatePwd: ISSUED });
      LoginData.setLastLoginInfo(UserType.userid, 'oldhand', ISSUED, null, UserData.numid);
      expect(hasGivenPassword()).toBe(true);
    }

    async function change(old: string | null, wanted: string, repeated = wanted): Promise<void> {
      await upgrade();
      await open('changePwd');
      await press('changePwd', '修改密码');
      fill('changePwd', old ?? boxesIn('changePwd')[0].text, wanted, repeated);
      await press('changePwd', '立即修改');
    }

    const passwords = () => [upgradeRecord.read(UserData.numid)?.pwd, LoginData.getLastLoginInfo().psw];

    it.each([
      [null, '  ', '  ', '密码不可以为空'],
      [null, 'mine123', 'mine124', '两次新密码输入不同'],
      ['wrong1', 'mine123', 'mine123', '老密码不正确'],
      [null, 'letters', 'letters', '新密码须为6-14位字母和数字'],
      // Its lower byte is an "A".
      [null, 'mine12乁', 'mine12乁', '新密码须为6-14位字母和数字'],
    ])('refuses %s, "%s" and "%s"', async (old, wanted, repeated, text) => {
      await change(old, wanted, repeated);
      await reads('messageBoxSpecial', text);
      expect([...passwords(), await isPasswordOf(lobby.player, ISSUED)]).toEqual([ISSUED, ISSUED, true]);
    });

    it('changes it everywhere, and leaves none in the boxes', async () => {
      await change(null, 'mine 123');
      await reads('changePwd', '密码修改成功！请牢记您的账号和新密码。');
      expect([hasGivenPassword(), ...passwords()]).toEqual([false, 'mine123', 'mine123']);
      expect(await isPasswordOf(lobby.player, 'mine123')).toBe(true);
      expect(boxesIn('changePwd').map(box => box.text)).toEqual(['', '', '']);
    });

    it('succeeds at the second try, too, when the answer to the first was lost', async () => {
      await upgrade();
      const { fetch } = globalThis;
      vi.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
        await fetch(...request);
        throw new Error('no route');
      });
      const codes: number[] = [];
      const change = () =>
        changePwdController.changePwdByOldPwd(({ code }) => codes.push(code), ISSUED, 'mine123');
      for (const tries of [1, 2]) {
        change();
        await until(() => codes.length === tries);
      }
      expect([codes[1], ...passwords()]).toEqual([0, 'mine123', 'mine123']);
    });

    it('stores it without a screen, but not as the login of whoever has come since', async () => {
      await upgrade();
      const done = vi.fn();
      changePwdController.changePwdByOldPwd(done, ISSUED, 'mine123');
      enterLoadingScene();
      LoginData.setLastLoginInfo(UserType.userid, 'other', 'his123', null, 7);
      await until(() => done.mock.calls.length);
      expect(passwords()).toEqual(['mine123', 'his123']);
    });

    it('says why no answer has come', async () => {
      deployment.operations += '/nowhere';
      await change(null, 'mine123');
      await reads('messageBoxSpecial', '找不到请求地址');
    });
  });

  describe('the cancellation', () => {
    async function apply(): Promise<() => number> {
      const emit = vi.spyOn(UIEmit, 'emit');
      await open('ZhuXiao');
      await press('ZhuXiao', 'ZW_ZhuXiao');
      await press('ZhuXiao', 'ZW_GouXuan');
      await press('ZhuXiao', 'ZW_ZhuXiao');
      await reads('ZhuXiao', '账号注销申请撤销');
      return () => emit.mock.calls.filter(call => call.includes('enterLoadingScene')).length;
    }

    const exists = () => lobby.world.players.numbered(lobby.player.numid) === lobby.player;

    it('logs out who applies, and ends his account after 15 days', async () => {
      const logouts = await apply();
      await press('ZhuXiao', 'btnClose');
      clock.advance(15 * DAY - 1);
      expect([logouts(), exists()]).toEqual([1, true]);
      clock.advance(1);
      expect(exists()).toBe(false);
      expect(lobby.world.players.known('next').numid).toBeGreaterThan(lobby.player.numid);
    });

    it('keeps who withdraws', async () => {
      const logouts = await apply();
      await press('ZhuXiao', 'ZW_CheXiao');
      await press('ZhuXiao', '确定');
      clock.advance(16 * DAY);
      expect([logouts(), exists()]).toEqual([0, true]);
    });

    it('tells of a refusal', async () => {
      await open('ZhuXiao');
      // As if he had applied.
      zhuXiaoController.HandleMsg('apply', { code: 0 });
      await press('ZhuXiao', 'ZW_CheXiao');
      await reads('messageBox1', '该账号没有注销申请');
    });

    it('tells all of a success, and the caller of everything', async () => {
      const heard: unknown[] = [];
      const note = (...what: unknown[]) => heard.push(what);
      zhuXiaoController.onHandleMsgNew(note, null, 'test');
      zhuXiaoController.withdrawapply(note);
      await until(() => heard.length);
      zhuXiaoController.getstatus(note);
      await until(() => heard.length === 3);
      expect(heard).toMatchObject([
        [{ code: 1 }],
        ['getstatus', { status: CancellationStatus.none }],
        [{ code: 0 }],
      ]);
    });

    it('adds no logout to one that is under way', async () => {
      const logouts = await apply();
      enterScene('loading');
      expect(logouts()).toBe(0);
    });
  });
});
