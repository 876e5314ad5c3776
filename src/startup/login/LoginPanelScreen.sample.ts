/*
 * Lists the three login panels by name, with no setup of their own.
 */
import { sample } from '#gallery/sample';

export default sample(['LoginBtn_Android_Normal', 'LoginBtn_Android_Third', 'LoginBtn_IOS_Shen']);
