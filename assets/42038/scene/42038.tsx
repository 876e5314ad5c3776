/*
 * Provides the table scene as a ready element with the `bg-table` background.
 */
import { PlainTableScene } from '#games/plainTable/index';

export default <PlainTableScene background="bg-table" />;
