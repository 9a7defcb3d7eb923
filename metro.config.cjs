const { getDefaultConfig } = require('expo/metro-config');
const { getBuildConfiguration, readTenant } = require('./tenants/readTenant.ts');

const config = getDefaultConfig(__dirname);

// The build configuration is written into the compiled modules, so each configuration needs compiled modules of its own.
config.cacheVersion = JSON.stringify(getBuildConfiguration(readTenant()));

// A module is evaluated when its first import is used, not when the application starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
