import { AndroidConfig } from 'expo/config-plugins'

/**
 * The checks of a release read every library. A generated project doesn't allow them enough memory
 * (neuland-ingolstadt/neuland.app-native#489).
 */
const withGradleMemory = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin([
  { propName: 'org.gradle.jvmargs', propValueGetter: () => '-Xmx4096m -XX:MaxMetaspaceSize=1024m' },
])

export default withGradleMemory
