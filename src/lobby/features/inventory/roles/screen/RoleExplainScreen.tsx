/*
 * Lays out the rules dialog as a scrolling column with one rich text for each entry of a plain
 * object. The dialog's component adds no logic, so a change of wording or order is made here
 * alone.
 */
import { RichText } from '#engine';
import { Dialog, ScrollBox } from '#kit';
import { roleExplainPopLayer } from './roleExplainPopLayer';

const WIDTH = 740;

/**
 * The keys are the headings the player reads, and the dialog shows them in the order written here.
 * Both parts are pasted into rich-text markup, so a "<" in them could be read as a tag.
 */
const rules = {
  获得角色: '小岚是每位玩家都有的伙伴。其他角色可以在这里或商城中解锁，也可能在活动中限时获得。',
  使用角色: '同一时间只能使用一位角色。她会出现在个人资料和对局结算中。',
  角色技能: '只有使用中的角色，技能才会生效。技能的每日次数和上限在每天0点重置。',
  提牌特效: '打开后，在双扣牌桌上提起炸弹时，牌上会燃起火焰。',
};

export default (
  <Dialog name="roleExplainPopLayer" component={roleExplainPopLayer} title="角色说明" size={[840, 560]}>
    <ScrollBox size={[WIDTH, 450]} spacing={16} at={[0, -18]}>
      {Object.entries(rules).map(([heading, text]) => (
        <RichText
          fontSize={24}
          color="#3A2414"
          align="left"
          overflow="wrap"
          size={[WIDTH, 0]}
          text={`<size=28><b><color=#0F4F47>${heading}</color></b></size><br/>${text}`}
        />
      ))}
    </ScrollBox>
  </Dialog>
);
