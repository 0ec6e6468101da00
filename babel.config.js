/** The preset drops fields that have no value yet, but MobX observes only what exists. */
const keepFields = ({ types }) => ({
  visitor: {
    Class({ node }) {
      for (const member of node.body.body) {
        if (types.isClassProperty(member) && !member.value && !member.declare && !member.definite) {
          member.value = types.buildUndefinedNode();
        }
      }
    },
  },
});

module.exports = api => {
  api.cache(true);
  return {
    presets: [['babel-preset-expo', { decorators: { legacy: true } }]],
    // The container reads constructor parameter types, so they must survive compilation.
    plugins: ['babel-plugin-transform-typescript-metadata'],
    // A function, since the bundler also reads this file without any source file at hand.
    overrides: [{ test: file => file?.startsWith(`${__dirname}/src/`), plugins: [keepFields] }],
  };
};
