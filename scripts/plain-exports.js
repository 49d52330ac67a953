/**
 * A Babel plugin that exports constants as plain properties. The bundler would write a getter for each, in case
 * it changes: thousands of functions to parse and compile at the start, and a call at every use.
 */
module.exports = ({template, types}) => {
  const mark = template.statement("Object.defineProperty(exports, '__esModule', {value: true})")
  const assign = template.statement('exports.%%name%% = %%name%%')
  const isConstant = statement =>
    statement.isExportNamedDeclaration() && statement.node.declaration?.kind === 'const'

  const exit = program => {
    const body = program.get('body')
    // A name that also comes by `export *` would have a getter already.
    if (body.some(statement => statement.isExportAllDeclaration())) return
    const statements = body.filter(isConstant)
    for (const statement of statements) {
      const {declaration} = statement.node
      const names = Object.keys(types.getBindingIdentifiers(declaration))
      statement.replaceWith(declaration)
      statement.insertAfter(names.map(name => assign({name})))
    }
    if (statements.length) program.unshiftContainer('body', mark())
  }
  return {visitor: {Program: {exit}}}
}
