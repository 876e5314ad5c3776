import { Dialog, ScrollBox, Text } from '#kit';
import { aiHeadRule } from './aiHeadRule';

const WIDTH = 720;

const rules = {
  '一、上传照片': '选一张本人的正面照片，光线充足、五官清晰，大小不超过1M。',
  '二、生成头像': '选好风格后点击“生成头像”，每次得到三张头像。每天的生成次数有限，次日恢复。',
  '三、提交审核': '选出最喜欢的一张提交审核，需要钻石时会先征得您的同意。审核通过后自动换上，并有邮件通知。',
  '四、请注意': '请勿上传他人的照片，或含有违法违规内容的图片。',
};

export default (
  <Dialog name="aiHeadRule" component={aiHeadRule} title="玩法规则" size={[820, 540]}>
    <ScrollBox size={[WIDTH, 430]} spacing={8} at={[0, -14]}>
      {Object.entries(rules).flatMap(([heading, text]) => [
        <Text style="heading" fontSize={26} text={heading} align="left" size={[WIDTH, 44]} />,
        <Text fontSize={24} text={text} align="left" overflow="wrap" size={[WIDTH, 0]} />,
      ])}
    </ScrollBox>
  </Dialog>
);
