import { Component } from '#engine';
import { playClick } from '../data/soundConfig';
import { comingSoon } from '../later';

/** A part of the lobby with entries to its features. */
export abstract class LobbyPanel extends Component {
  onComingSoon(): void {
    playClick();
    comingSoon();
  }
}
