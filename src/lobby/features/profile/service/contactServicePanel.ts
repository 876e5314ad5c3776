import { Component, component, EditBox, fields, Label } from '#engine';
import { Selector } from '#kit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import {
  ContactKind,
  contacts,
  type Draft,
  draftFault,
  feedbackGamesOriginal,
  questionConfig,
  roomLeft,
} from './feedbackRules';

const liveGames = () =>
  Object.values(GameInfoList).flatMap(game =>
    game && lobbyGameListController.getIsLiveGameid(game.gameid) ? game : [],
  );

/** The form. Its node emits "written" with a draft that has passed the checks, and it keeps what was filled in. */
@component('ContactServicePanel')
export class ContactServicePanel extends fields(Component, {
  questionSelector: Selector,
  gameSelector: Selector,
  contactSelector: Selector,
  messageBox: EditBox,
  counter: Label,
  contactBox: EditBox,
}) {
  isFollowUp = false;
  private games = feedbackGamesOriginal;

  override onLoad(): void {
    this.questionSelector.setOptions(questionConfig);
    this.contactSelector.setOptions(contacts.map(({ name }) => name));
    this.contactSelector.index = ContactKind.phone;
    this.setUpContact();
    for (const { node } of [this.questionSelector, this.gameSelector, this.contactSelector])
      for (const event of ['opened', 'chosen']) node.on(event, playClick);
    this.contactSelector.node.on('chosen', this.setUpContact, this);
  }

  override onEnable(): void {
    this.games = [...feedbackGamesOriginal, ...liveGames()];
    this.gameSelector.setOptions(this.games.map(({ name }) => name));
  }

  preset(question: number, game: number): void {
    this.questionSelector.index = question;
    this.gameSelector.index = game;
  }

  onTyped({ text }: EditBox): void {
    this.counter.text = roomLeft(text);
  }

  onBtnSend(): void {
    playClick();
    const contactAs = (kind: number) => (this.contactSelector.index === kind ? this.contactBox.text : '');
    const draft: Draft = {
      suggestType: this.questionSelector.index,
      gameId: this.games[this.gameSelector.index].gameid,
      message: this.messageBox.text,
      mobile: contactAs(ContactKind.phone),
      qq: contactAs(ContactKind.qq),
      isFollowUp: this.isFollowUp,
    };
    const fault = draftFault(draft);
    if (fault) return showMessage(fault);
    this.isFollowUp = false;
    this.node.emit('written', draft);
  }

  private setUpContact(): void {
    const { placeholder, maxLength } = contacts[this.contactSelector.index];
    Object.assign(this.contactBox, { text: '', placeholder, maxLength });
  }
}
