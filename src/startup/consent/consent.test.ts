import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Button, Component, component, localStore, setHost } from '#engine';
import { canvas, enterScene, pass, screenFiles, testBundle, useHeadlessEngine } from '#engine/testing';
import { ChannelListID, GameConfig } from '#framework/config/index';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { readLocalData } from '#framework/util/playerRecords';
import clauseLayer from './ClauseLayerScreen';
import type { ClauseLayer } from './clauseLayer';
import { clauseText } from './clauseText';
import loginTipsLayer from './LoginTipsLayerScreen';
import { agreementFor, LoadingConfig } from './loadingConfig';
import { CONSENT_KEY } from './loginTipsLayer';
import tipsMessageBox from './TipsMessageBoxScreen';
import webHtmlLayer from './WebHtmlLayerScreen';
import type { WebHtmlLayer } from './webHtmlLayer';

const heard: string[] = [];

@activeUIEmit
@component('LoadingUI')
class Login extends Component {
  override onListens(message: string): void {
    heard.push(message);
  }
}

const tap = async (ui: string, name: string) => {
  pfbm.pfbMap.get(ui)?.find(name)?.getComponent(Button)?.click();
  await pass(40);
};
const open = () =>
  ['loginTipsLayer', 'tipsMessageBox', 'clauseLayer', 'webHtmlLayer'].filter(ui =>
    pfbm.isShow(outsideName(ui)),
  );

describe('the consent', () => {
  useHeadlessEngine();
  const { channelid, channeltype } = GameConfig;
  beforeEach(async () => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    enterScene('loading');
    const screens = { clauseLayer, loginTipsLayer, tipsMessageBox, webHtmlLayer };
    testBundle('loadingUI', screenFiles(screens));
    canvas().addComponent(Login);
    pfbm.async().ui('loginTipsLayer').show().autoTop();
    await pass(40);
  });
  afterEach(async () => {
    pfbm.releaseAll();
    Object.assign(GameConfig, { channelid, channeltype });
    localStore.clear();
    heard.length = 0;
    await pass(20);
    vi.restoreAllMocks();
  });

  it('is stored and lets the login go on', async () => {
    expect(readLocalData(CONSENT_KEY, 0)).toBe(0);
    await tap('loginTipsLayer', 'btnOk');
    expect([open(), heard, readLocalData(CONSENT_KEY, 0)]).toEqual([[], ['startShowLogin'], 1]);
  });

  it('can be given after a refusal was taken back', async () => {
    await tap('loginTipsLayer', 'btnNo');
    expect(open()).toEqual(['loginTipsLayer', 'tipsMessageBox']);
    await tap('tipsMessageBox', 'btnClose');
    expect([open(), heard]).toEqual([['loginTipsLayer'], []]);
    await tap('loginTipsLayer', 'btnOk');
    expect(heard).toEqual(['startShowLogin']);
  });

  it('ends the app when it is refused for good, and tells the host', async () => {
    const onEnd = vi.fn();
    setHost({ onEnd });
    await tap('loginTipsLayer', 'btnNo');
    let frames = 0;
    canvas()
      .addComponent(Login)
      .schedule(() => frames++);
    await tap('tipsMessageBox', 'btnOK');
    frames = 0;
    await pass(200);
    expect([frames, heard, readLocalData(CONSENT_KEY, 0)]).toEqual([0, [], 0]);
    expect(onEnd).toHaveBeenCalledOnce();
    setHost({ onEnd: undefined });
  });

  it.each([
    ['the built-in one in the App Store', ChannelListID.IOS_APPSTORE, 'clauseLayer'],
    ["the channel's web page elsewhere", ChannelListID.ANDROID_NORMAL, 'webHtmlLayer'],
  ])('shows as user agreement %s', async (_, type, page) => {
    Object.assign(GameConfig, { channeltype: type, channelid: 77001 });
    await tap('loginTipsLayer', 'btnNo');
    await tap('tipsMessageBox', 'titleUserXy');
    expect(open()).toEqual(['loginTipsLayer', 'tipsMessageBox', page]);
    expect(canvas().children.at(-1)?.name).toBe(page);
    if (page === 'webHtmlLayer')
      expect(pfbm.asyncSp<WebHtmlLayer>(page)?.webNode.url).toBe(LoadingConfig.userProtocolHtml[10002002]);
  });

  it('brings the agreements to the top, each from its beginning', async () => {
    await tap('loginTipsLayer', 'titleGameXy');
    await tap('clauseLayer', 'btnClose');
    await tap('loginTipsLayer', 'titleUserXy');
    const clauses = pfbm.asyncSp<ClauseLayer>('clauseLayer') as ClauseLayer;
    const { privacyLayer, protocolLayer, thirdListLayer, loginListLayer } = clauses;
    const shown = () => [privacyLayer, protocolLayer, thirdListLayer, loginListLayer].map(n => n.active);
    expect(shown()).toEqual([false, true, false, false]);
    expect(canvas().children.at(-1)?.name).toBe('clauseLayer');
    clauses.privacyScrollView.scrollToBottom();
    expect(clauses.privacyScrollView.getScrollOffset().y).toBeGreaterThan(500);
    clauses.setData(1);
    expect(clauses.privacyScrollView.getScrollOffset().y).toBe(0);
    clauses.setData(5);
    expect(shown()).toEqual([false, false, false, false]);
  });
});

describe('the agreements', () => {
  const folder = 'public/agreements';
  const pages = readdirSync(folder).filter(name => name.endsWith('.html'));

  it('all lie where their addresses lead', () => {
    const { autoLoginChannel: _, ...tables } = LoadingConfig;
    const addresses = Object.values(tables).flatMap(table => Object.values(table));
    expect(new Set(addresses)).toEqual(new Set(pages.map(name => `agreements/${name}`)));
    expect(addresses.filter(address => !existsSync(`public/${address}`))).toEqual([]);
  });

  it('have an address for every channel', () => {
    const { channelid } = GameConfig;
    GameConfig.channelid = 77001;
    expect(agreementFor(LoadingConfig.autoRenewHtml)).toBe(LoadingConfig.autoRenewHtml[60006002]);
    GameConfig.channelid = channelid;
  });

  it.each(pages)('%s is shown whole by the built-in page too', name => {
    const page = readFileSync(`${folder}/${name}`, 'utf8');
    const [, body] = page.split('<body>');
    const whole = body.replace(/<[^>]*>|\s/g, '');
    expect(
      clauseText(page)
        .map(line => line.text)
        .join('')
        .replace(/\s/g, ''),
    ).toBe(whole);
  });
});
