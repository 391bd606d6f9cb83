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
 * After an error that nobody caught React Native empties the screen. This ends the app, so that the next tap on its
 * icon starts it anew, and crash reporting hears of the error. Expo would throw it only if no package handled errors,
 * and expo-updates always counts as one (ExpoReactHostFactory.kt, expo/expo#41543). Debug builds show the error and
 * never ask here.
 */
final class AppEnd implements ReactNativeHostHandler {
  /**
   * Up to this long after the first content, expo-updates itself starts another version or ends the app, which takes it
   * five seconds and more (ErrorRecovery.kt). Ended at once, the app could never get away from a broken update.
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
    // React Native catches some of what is thrown on its own threads.
    UiThreadUtil.runOnUiThread(
        () -> {
          if (delayMs > 0 && isDrawn()) return;
          throw error instanceof RuntimeException ? (RuntimeException) error : new RuntimeException(error);
        },
        delayMs);
  }

  /** A version that expo-updates starts may run unseen: React Native 0.86 has let go of the screen (ReactHostImpl.kt). */
  private boolean isDrawn() {
    ReactContext running = host.getCurrentReactContext();
    return running != null && running == drawn.get();
  }

  /** As expo-updates itself learns it. */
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
