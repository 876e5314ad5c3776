/*
 * Builds a demo scene with three scrolling areas: a list of 1,000 ranked rows, a pager with four
 * pages and a grid of games that moves sideways. The list names onRank as its renderer, which
 * fills a row from its index. The button in a row names onPraise, which notes the row's index and
 * asks the list to update that row, so the new state reaches the screen through onRank again.
 */
import {
  Button,
  Component,
  component,
  Edges,
  fields,
  Label,
  Layout,
  List,
  ListItem,
  Mask,
  type Node,
  PageView,
  part,
  ScrollView,
  Sprite,
  type Touch,
} from '#engine';

const K = 'resources:res/texture/kit/';
const games = ['landlord', 'mahjong', 'guandan', 'xiangqi', 'gomoku', 'ludo', 'checkers', 'run'];

@component('ScrollingDemo')
class ScrollingDemo extends fields(Component, { ranks: List }) {
  /**
   * Indexes of the praised rows. The label in a row is written anew at each filling, so it can't
   * serve as the record.
   */
  private praised = new Set<number>();

  onLoad() {
    this.ranks.numItems = 1000;
  }

  /**
   * Sets everything that depends on the index, so nothing stays from an earlier filling of the
   * same node. Index 13 gives place 14, player number 13 * 7919 % 100,000 = 2947 and the picture
   * head-2.
   */
  onRank(row: Node, index: number) {
    const text = (name: string) => row.find(name)?.getComponent(Label) as Label;
    text('place').text = index + 1;
    text('player').text = `牌友${(index * 7919) % 100_000}`;
    text('praise').text = this.praised.has(index) ? '已赞' : '点赞';
    (row.find('head')?.getComponent(Sprite) as Sprite).src = `${K}head-${(index % 6) + 1}`;
  }

  onPraise({ target }: Touch) {
    // The touched node is the button, and the row is its direct parent. Wrapping the button in
    // another node would make this lookup miss the ListItem, and the praise would be dropped
    // silently.
    const row = target.parent?.getComponent(ListItem);
    if (!row) return;
    // The index has to be in the set before the update, because onRank reads the set to choose the
    // label.
    this.praised.add(row.listId);
    this.ranks.updateItem(row.listId);
  }
}

/**
 * onRank finds the children by these names and casts the results without a check, so renaming
 * 'place', 'player', 'praise' or 'head' in one place only makes it throw.
 */
const Rank = () => (
  <Sprite name="rank" src={`${K}cell`} size={[500, 92]}>
    <Sprite name="selected" src={`${K}cell-on`} size={[500, 92]} />
    <Label name="place" at={[-210, 0]} fontSize={28} bold color="#B0702A" text="" />
    <Sprite name="head" src={`${K}head-1`} at={[-130, 0]} size={[68, 68]} />
    <Label name="player" at={[-80, 0]} anchor={[0, 0.5]} fontSize={28} color="#5B3A1E" text="" />
    <Sprite src={`${K}btn-jade`} at={[176, 0]} size={[116, 56]} with={[part(Button, { on: 'onPraise' })]}>
      <Label name="praise" fontSize={24} color="#FFFFFF" text="" />
    </Sprite>
  </Sprite>
);

/**
 * The name becomes part of the picture's path, so each entry of the games array needs a picture of
 * its own in the kit.
 */
const Game = ({ game }: { game: string }) => <Sprite src={`${K}game-${game}`} size={[118, 118]} />;

/**
 * The games are repeated three times to have something to scroll: 24 tiles in two rows make 12
 * columns, about 1,660 wide with spacing and padding, in a view of 560.
 */
export default (
  <node name="Canvas" component={ScrollingDemo}>
    <Sprite src={`${K}bg-lobby`} />
    <Sprite src={`${K}panel`} size={[580, 660]} at={[-330, 0]}>
      <List
        name="ranks"
        size={[520, 580]}
        render="onRank"
        selectMode="single"
        spacingY={8}
        padding={6}
        with={[part(Mask)]}
      >
        <node name="content" size={[520, 580]}>
          <Rank />
        </node>
      </List>
    </Sprite>
    <PageView
      name="news"
      size={[560, 280]}
      at={[310, 190]}
      dots="dots"
      with={[part(Mask), part(Edges, { top: 45, right: 77 })]}
    >
      <node name="content">
        {['#2F7D6B', '#B0702A', '#8A3B5C', '#3B5C8A'].map((color, i) => (
          <Sprite color={color}>
            <Label text={`第${i + 1}页`} fontSize={60} bold color="#FFFFFF" />
          </Sprite>
        ))}
      </node>
      <Layout name="dots" size={[560, 20]} at={[0, -120]} spacing={14} alignX="center">
        <Sprite src={`${K}reddot`} size={[16, 16]} />
      </Layout>
    </PageView>
    <ScrollView
      name="games"
      horizontal
      vertical={false}
      size={[560, 300]}
      at={[310, -170]}
      with={[part(Mask)]}
    >
      <Layout
        name="content"
        type="grid"
        rows={2}
        spacing={20}
        padding={14}
        resize="container"
        size={[560, 300]}
      >
        {[...games, ...games, ...games].map(game => (
          <Game game={game} />
        ))}
      </Layout>
    </ScrollView>
  </node>
);
