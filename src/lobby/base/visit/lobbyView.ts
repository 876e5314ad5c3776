import { Component, fields, Node } from '#engine';

/** What everybody asks of the lobby scene's root component, from the way into a game to the panels. */
export abstract class LobbyView extends fields(Component, {
  /** The lobby's still background. */
  NodeLobbyBg: Node,
  /** The moving one that some wallpapers have in its place. */
  lobbyAniBg: Node,
}) {
  /** The player is still in this very lobby. Many answers and handlers outlive it. */
  checkIsInLobby(): boolean {
    return !!this.NodeLobbyBg?.isValid;
  }
}
