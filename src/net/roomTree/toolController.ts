import { connect } from '../connection/Connect';
import { ToolController } from './treeDownload';

export const toolController = new ToolController(connect);
toolController.init();
