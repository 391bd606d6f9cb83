package com.velzin.patient.errors;

import android.content.Context;
import android.content.pm.PackageManager;
import com.facebook.react.ReactHost;
import com.facebook.react.bridge.ReactContext;
import com.facebook.react.bridge.ReactMarker;
import com.facebook.react.bridge.ReactMarkerConstants;
import com.facebook.react.bridge.UiThreadUtil;
import expo.modules.core.interfaces.ReactNativeHostHandler;
import java.lang.ref.WeakReference;

/**
 * After an uncaught error, React Native empties the screen. This class ends the app, so that the next tap on its icon
 * starts it again, and crash reporting hears of the error. Expo itself would throw the error only if no package
 * handled errors, and expo-updates always counts as such a package (ExpoReactHostFactory.kt, expo/expo#41543). Debug
 * builds show the error, and never report it here.
 */
final class AppEnd implements ReactNativeHostHandler {
  /**
   * For this long after the first content, expo-updates itself starts another version or ends the app. That takes five
   * seconds or more (ErrorRecovery.kt). If the app ended at once, it could never leave a broken update.
   */
  private static final long RECOVERY_MS = 10_000;

  private volatile long waitMs = 0;
  private ReactHost host;
  private WeakReference<ReactContext> drawn = new WeakReference<>(null);

  @Override
  public void onDidCreateReactHost(Context context, ReactHost host) {
    if (!takesUpdates(context)) return;
    this.host = host;
    waitMs = RECOVERY_MS;
    ReactMarker.addListener(
        (marker, tag, instance) -> {
          if (marker != ReactMarkerConstants.CONTENT_APPEARED) return;
          drawn = new WeakReference<>(host.getCurrentReactContext());
          UiThreadUtil.runOnUiThread(() -> waitMs = 0, RECOVERY_MS);
        });
  }

  @Override
  public void onReactInstanceException(boolean useDeveloperSupport, Exception error) {
    long delayMs = waitMs;
    // React Native catches some errors on its own threads, so this throws on the main thread.
    UiThreadUtil.runOnUiThread(
        () -> {
          if (delayMs > 0 && isDrawn()) return;
          throw error instanceof RuntimeException ? (RuntimeException) error : new RuntimeException(error);
        },
        delayMs);
  }

  /**
   * If expo-updates starts another version, it may run without a screen: React Native 0.86 has given the screen up
   * (ReactHostImpl.kt).
   */
  private boolean isDrawn() {
    ReactContext running = host.getCurrentReactContext();
    return running != null && running == drawn.get();
  }

  /** Reads the same value as expo-updates itself. */
  private static boolean takesUpdates(Context context) {
    try {
      return context
          .getPackageManager()
          .getApplicationInfo(context.getPackageName(), PackageManager.GET_META_DATA)
          .metaData
          .getBoolean("expo.modules.updates.ENABLED");
    } catch (PackageManager.NameNotFoundException error) {
      throw new IllegalStateException(error);
    }
  }
}
