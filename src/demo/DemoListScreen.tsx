/*
 * Describes the ranking page and the one row that DemoList fills for each index.
 */
import { calls } from '#engine';
import { Button, FormRow, Head, Page, ScrollList, Text } from '#kit';
import { DemoList } from './demoList';

/**
 * fillRow looks up `rank`, `nickname` and `score` by these names and passes over one it can't
 * find, so a renamed text would keep its old content without an error. It leaves `portrait` as it
 * is.
 */
export default (
  <Page
    name="demoList"
    component={DemoList}
    title="排行"
    money={calls<DemoList>('onBtnMoney')}
    help={calls<DemoList>('onBtnClose')}
  >
    <ScrollList
      name="list"
      size={[1100, 590]}
      at={[0, -50]}
      render={calls<DemoList>('fillRow')}
      spacingY={10}
    >
      <FormRow size={[1100, 92]}>
        <Text name="rank" style="heading" at={[-490, 0]} />
        <Head name="portrait" width={64} at={[-390, 0]} />
        <Text name="nickname" style="strong" anchor={[0, 0.5]} at={[-320, 0]} />
        <Text name="score" style="amount" anchor={[1, 0.5]} at={[340, 0]} />
        <Button
          name="btnVisit"
          text="查看"
          size={[150, 68]}
          at={[450, 0]}
          on={calls<DemoList>('onBtnVisit')}
        />
      </FormRow>
    </ScrollList>
  </Page>
);
