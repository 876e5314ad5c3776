/** A return to the login looks for the collection edition's scene outside the skins. */
export { default } from '../../skin/trov/loading/scene/loading';
