const { getSentryExpoConfig } = require('@sentry/react-native/metro');
const { getBuildConfiguration, readTenant } = require('./tenants/readTenant.ts');

// The crash reporter brings parts for websites, which phones would load in vain.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false, includeWebFeedback: false });

// The build configuration is written into the compiled modules, so each configuration needs compiled modules of its own.
config.cacheVersion = JSON.stringify(getBuildConfiguration(readTenant()));

// A module is evaluated when its first import is used, not when the application starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
