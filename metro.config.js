const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { FileStore } = require('@expo/metro/metro-cache');

const config = getDefaultConfig(__dirname);

/** Settings and app.config.ts are built into the files: with others, nothing of an earlier build may be taken. */
const builtIn = createHash('sha256').update(readFileSync(join(__dirname, 'app.config.ts')));
for (const [name, value] of Object.entries(process.env).sort()) {
  if (name.startsWith('EXPO_PUBLIC_')) builtIn.update(`${name}=${value}\n`);
}

module.exports = {
  ...config,
  cacheVersion: builtIn.digest('hex'),
  cacheStores: [new FileStore({ root: join(__dirname, 'node_modules', '.cache', 'bundler') })],
};
