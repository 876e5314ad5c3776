import type { Cancel } from '../practice/gateway/clock';
import type { Order } from './plan';
import type { Report } from './report';
import { Sitting } from './Sitting';
import { CALM, type Weather } from './stage/Line';
import { Troubles } from './Troubles';

/** It delays, but loses nothing else than what the outage takes along. */
const WEATHERS: Weather[] = [CALM, CALM, { ...CALM, longestWay: 1 }, { ...CALM, longestWay: 2.5 }];

/** Seconds. */
const LONGEST_STAY = 30;
/** For a part of the way; a table may need him until its hand is over. */
const PATIENCE = 900;
/** After so long in peace he is home: by then every reconnect has come to its end. */
const SETTLED = 90;
/** So long a wait may stand on a sound link, and a message may outlast the trouble of which it tells. */
const OUTDATED = 5;
/** He can afford a table, however the last ones ended. */
const GOLD = 50_000;

// What leads there, the first things first.
const TO_LOBBY = [/^loading : .*checkToggle$/, /^loading LoginBtn.*btn-gold$/];
const QUICKLY = /^hall : .*quickStart/;
const FROM_ROOMS = /^hall roomList: .*quickStart/;
/** By the quick start, or by way of the rooms of a card game or of the mahjong. */
const TO_TABLE = [[QUICKLY], [FROM_ROOMS, /gameBtn0$/, QUICKLY], [FROM_ROOMS, /gameBtn4$/, QUICKLY]];
const BACK = [/^\d+ .*(quit|exitBtn)/i, /^\d+ .*menuBtn/i];

/** A player who goes from the login to a table and back, over and over, while the line fails him on each way. */
export class Trips extends Sitting {
  private isGood = true;
  private readonly troubles = new Troubles(
    this.line,
    this.plan.luck.line,
    () => this.player?.links.lobby,
    what => this.blame(what),
  );
  /** What a lobby shows that has opened on a sound line. */
  private usualEntries: string[] = [];

  override async run({ taps }: Order): Promise<Report> {
    const { journal } = this;
    let bad = 0;
    this.world.notices.loggingIn.on(() => this.troubles.onLogin());
    await this.lookAround();
    while (journal.taps < taps) {
      journal.taps++;
      this.isGood = true;
      await this.travel();
      if (!this.isGood) bad++;
    }
    const report = await this.report();
    return {
      ...report,
      counts: { trips: taps, 'that ended badly': bad, ...this.troubles.counts, ...report.counts },
    };
  }

  private async travel(): Promise<void> {
    const { line, time, troubles } = this;
    const { luck } = this.plan;
    this.player!.gold = GOLD;
    line.weather = luck.line.pick(WEATHERS);
    const parts = [
      () => this.go(TO_LOBBY, () => this.page.isInLobby),
      () => this.go(luck.player.pick(TO_TABLE), () => !!this.page.shownTable()),
      () => time.pass(luck.player.between(0, LONGEST_STAY)),
      () => this.go(BACK, () => this.page.isInLobby),
      () => this.settle(),
    ];
    const failing = luck.line.int(parts.length);
    await this.openPage();
    const endWatch = this.watch();
    for (const [index, part] of parts.entries()) {
      if (index === failing) troubles.send();
      if (this.isGood) await part();
    }
    endWatch();
    troubles.stop();
    line.weather = CALM;
    if (this.isGood) await this.judge();
    else this.closePage();
  }

  private async judge(): Promise<void> {
    const { page, player, usualEntries } = this;
    if (!player?.links.lobby) this.blame('he has no link');
    if (this.isSeated()) this.blame('his seat waits for him');
    for (const wrong of player ? page.wrongInPurse(player) : []) this.blame('wrong purse', wrong);
    const entries = page.shownEntries();
    this.closePage();
    await this.lookAround();
    // One that has come or gone meanwhile proves nothing.
    const expected = this.usualEntries.filter(entry => usualEntries.includes(entry));
    const missing = expected.filter(entry => !entries.includes(entry));
    if (missing.length) this.blame('missing in the lobby', missing.join());
  }

  private async lookAround(): Promise<void> {
    await this.openPage();
    await this.go(TO_LOBBY, () => this.page.isInLobby);
    await this.time.pass(SETTLED);
    this.usualEntries = this.page.shownEntries();
    this.closePage();
  }

  /** A message may still lead him elsewhere, as to a hand that needs him. */
  private async settle(): Promise<void> {
    const { page, time, troubles } = this;
    const isFree = () => ![...page.openBoxes(), ...page.openWaits()].length;
    const isHome = () => troubles.areOver && page.isInLobby && isFree();
    for (let peace = 0; this.isGood && peace < SETTLED; peace++) {
      if (!isHome()) peace = 0;
      await this.go(BACK, isHome);
      await time.pass(1);
    }
  }

  private async go(way: readonly RegExp[], isThere: () => boolean): Promise<void> {
    const { page, time, troubles } = this;
    const end = time.exactly() + PATIENCE;
    while (this.isGood && !isThere()) {
      if (troubles.sleep) await page.sleep(troubles.sleep);
      troubles.sleep = 0;
      if (way !== TO_LOBBY && page.scene === 'loading') this.blame('thrown out', page.traveller.read);
      else if (time.exactly() > end) this.blame(`no way from ${page.scene} by ${way[0]}`);
      else await page.traveller.step(way);
    }
  }

  /** Looks at the screen each second, whatever he does meanwhile. */
  private watch(): Cancel {
    let misled = 0;
    const look = () => {
      stop = this.time.after(1, look);
      const news = this.falseNews();
      misled = news.length ? misled + 1 : 0;
      if (this.isGood && misled > OUTDATED) this.blame('a false message', news.join());
    };
    let stop = this.time.after(1, look);
    return () => stop();
  }

  private falseNews(): string[] {
    const { page, line, time, troubles } = this;
    const isSound = page.hasLink && !troubles.dead && !line.isDown && !line.heldFor;
    return isSound && !time.isPageHidden ? page.falseNews(line.isSlow) : [];
  }

  private blame(what: string, details?: string): void {
    this.isGood = false;
    this.journal.fault(what, details);
  }
}
