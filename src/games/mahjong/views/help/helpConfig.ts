import { BAO_TOU, CLEAN_SEVEN_PAIRS, KONG_BLOOM, MahFan, SEVEN_PAIRS } from '../../model/rules/MahFan';
import { ENUM_SDMFTID as Fan } from '../../model/tiles/fanIds';
import { DEAD_TILES } from '../../model/tiles/tiles';

export const INDENT = '    ';

const text = (...lines: string[]): string => lines.join(`\n${INDENT}`);

const gameRule = text(
  '1.\t用牌：万、条、筒、东南西北、中发白各四张，共136张。',
  '2.\t人数：四人对局，每人起手13张，由庄家先摸先打。',
  '3.\t可吃、碰、杠，只能吃上家；胡优先于碰、杠，碰、杠优先于吃。',
  '【定庄】',
  '1.\t首局随机定庄；庄家胡牌或流局则连庄，否则由胡牌者坐庄。',
  '2.\t新庄从一老庄（平庄起）、二老庄或三老庄算起，连庄一次加一。',
  '【财神】',
  '1.\t胡牌时财神可以代替任意一张牌。白板财神：四张白板都是财神。',
  '2.\t翻财神：开局翻出一张牌，另外三张是财神，白板当作这张牌使用。',
  '【胡牌】',
  '1.\t四组牌加一对将，或者七个对子，即可胡牌。',
  '2.\t只能自摸或抢杠（抢别人补杠的那张牌）胡牌。',
  '3.\t庄闲放铳：三老庄时庄家与闲家之间可以点炮，爆头的牌除外。',
  '4.\t有财必拷响：手中有财神时，必须爆头才能胡牌。',
  `5.\t牌墙只剩${DEAD_TILES}张时不再摸牌、杠牌，无人胡牌即为流局。`,
  '【特殊规则】',
  '1.\t三摊承包：吃、碰、杠同一家三次（碰不算摊时只计吃），结成承包。',
  '2.\t吃牌的一方胡牌，供牌的一方付三家的分；反之为反承包。',
  '3.\t打出的财神不能吃、碰、杠、胡。在打出者下次摸牌之前，',
  `${INDENT}其他三家不能吃、碰、明杠，且只能打出刚摸到的牌。`,
  '【计分】',
  '1.\t每家输分＝底分×番型倍数；庄家胡牌或付分时再乘庄家倍数。',
  '2.\t庄家倍数：一老庄2倍，二老庄4倍，三老庄8倍，三老庄封顶。',
  '3.\t自摸三家都付；点炮只由点炮者付；被抢杠者付三家的分。',
  '4.\t金币场每局收取与底分相同的对局费，最多输完身上的金币。',
);

/** Names and multiples are those by which the table counts. */
const fans = (...rows: [id: number, meaning: string][]): string[] =>
  rows.map(
    ([id, meaning], i) =>
      `${INDENT}${'abcdefgh'[i]})\t${MahFan.get_ft_name(id)}（${MahFan.get_ft_point(id)}倍）：${meaning}`,
  );

const fanRule = text(
  '1.\t基本胡法',
  ...fans(
    [Fan.MFTID_PING_HU_2, '四组牌加一对将，没有其他番型。'],
    [Fan.MFTID_QIANG_GANG_HU, '胡别人补杠的那张牌。'],
  ),
  '2.\t财神系列',
  ...fans(
    [BAO_TOU[0], '其余的牌都已成组，用财神单吊，摸任意牌都胡。'],
    [BAO_TOU[1], '打出一张财神后仍是爆头，再摸牌胡牌。'],
    [BAO_TOU[2], '连续飘出两张财神后胡牌。'],
    [BAO_TOU[3], '连续飘出三张财神后胡牌。'],
  ),
  '3.\t杠开系列',
  ...fans(
    [KONG_BLOOM[0], '杠牌后，胡补到的那张牌。'],
    [KONG_BLOOM[1], '连续杠两次后杠开。'],
    [KONG_BLOOM[2], '连续杠三次后杠开。'],
    [KONG_BLOOM[3], '连续杠四次后杠开。'],
  ),
  '4.\t七对系列',
  ...fans(
    [SEVEN_PAIRS[0], '十四张牌组成七个对子。'],
    [SEVEN_PAIRS[1], '七对中有一组四张相同的牌，可含财神。'],
    [SEVEN_PAIRS[2], '七对中有两组四张相同的牌。'],
    [SEVEN_PAIRS[3], '七对中有三组四张相同的牌。'],
    [CLEAN_SEVEN_PAIRS[0], '听牌时手中没有财神的七对子。'],
    [CLEAN_SEVEN_PAIRS[1], '听牌时没有财神的豪华七对。'],
    [CLEAN_SEVEN_PAIRS[2], '听牌时没有财神的双豪华七对。'],
    [CLEAN_SEVEN_PAIRS[3], '听牌时没有财神的三豪华七对。'],
  ),
  '5.\t组合番型',
  ...fans(
    [Fan.MFTID_GANG_PIAO, '杠牌后飘出一张财神，下次摸牌爆头。'],
    [Fan.MFTID_PIAO_GANG, '飘出一张财神后杠牌，补牌爆头。'],
  ),
  '注：财神系列与杠开或七对同时出现时倍数相乘，如杠爆、七客都是4倍。',
);

export const helpRuleConfig = { gameRule, fanRule, resultRule: '' };
