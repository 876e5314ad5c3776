/*
 * Gives the rules dialog its component; its behaviour comes from Closable.
 */
import { component } from '#engine';
import { Closable } from '#framework/views/closable';

@component('roleExplainPopLayer')
export class roleExplainPopLayer extends Closable {}
