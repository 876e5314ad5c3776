import '../../src/lumoModule';

/** Stands for the framework, which starts when this bundle is loaded. It is never shown. */
export default <node name="framework" />;
