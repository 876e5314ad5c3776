// This bundle has no screens: loading it starts the framework and the protocol layer.
import '../../src/lumoModule';
import '../../src/protocolLogicModuleIndex';
