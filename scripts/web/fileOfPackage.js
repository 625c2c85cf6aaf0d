const { existsSync } = require('fs');
const { join } = require('path');

/** What the app's pages replace in a package: an upgrade that moves it must not undo that in silence. */
module.exports = (name) => {
  const file = join(__dirname, '../../node_modules', name);
  if (!existsSync(file))
    throw new Error(`The package no longer has the file that is replaced: ${name}`);
  return file;
};
