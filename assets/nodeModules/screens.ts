// This bundle has no screens: loading it starts the framework.
import '../../src/lumoModule';
