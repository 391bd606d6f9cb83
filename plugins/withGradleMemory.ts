import { AndroidConfig } from 'expo/config-plugins'

/**
 * The checks of a release go through every library, and run out of the memory that a generated project allows them
 * (neuland-ingolstadt/neuland.app-native#489).
 */
const withGradleMemory = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin([
  { propName: 'org.gradle.jvmargs', propValueGetter: () => '-Xmx4096m -XX:MaxMetaspaceSize=1024m' },
])

export default withGradleMemory
