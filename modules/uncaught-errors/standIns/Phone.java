import static com.facebook.react.bridge.ReactMarkerConstants.CONTENT_APPEARED;
import static com.facebook.react.bridge.ReactMarkerConstants.RUN_JS_BUNDLE_START;

import android.content.Context;
import com.facebook.react.bridge.ReactContext;
import com.facebook.react.bridge.ReactMarker;
import com.facebook.react.bridge.UiThreadUtil;
import com.velzin.patient.errors.UncaughtErrorsPackage;
import expo.modules.core.interfaces.ReactNativeHostHandler;

/** Runs the app into an error, with and without updates, and tells what became of it. */
public class Phone {
  private final ReactNativeHostHandler handler;
  private ReactContext running;
  private long failedMs;

  private Phone(boolean takesUpdates) {
    Context context = new Context(takesUpdates);
    handler = new UncaughtErrorsPackage().createReactNativeHostHandlers(context).get(0);
    handler.onDidCreateReactHost(context, () -> running);
    start();
  }

  private void start() {
    running = new ReactContext();
    ReactMarker.logMarker(RUN_JS_BUNDLE_START);
  }

  private void draw() {
    ReactMarker.logMarker(CONTENT_APPEARED);
  }

  private void fail() {
    failedMs = UiThreadUtil.nowMs;
    handler.onReactInstanceException(false, new IllegalStateException("the error"));
    // React Native then needs some time to stop.
    UiThreadUtil.runOnUiThread(() -> running = null, 100);
  }

  private void tellEnd(String name) {
    try {
      UiThreadUtil.pass(60_000);
      System.out.println(name + ": runs on");
    } catch (IllegalStateException error) {
      System.out.println(name + ": " + error.getMessage() + " after " + (UiThreadUtil.nowMs - failedMs) + " ms");
    }
  }

  public static void main(String[] none) {
    Phone phone = new Phone(false);
    phone.draw();
    phone.fail();
    phone.tellEnd("without updates");

    phone = new Phone(true);
    phone.fail();
    phone.draw();
    phone.tellEnd("at the start, drawn by what failed");

    phone = new Phone(true);
    phone.fail();
    UiThreadUtil.pass(5_000);
    phone.start();
    phone.tellEnd("at the start, another version stays unseen");

    phone = new Phone(true);
    phone.fail();
    UiThreadUtil.pass(5_000);
    phone.start();
    phone.draw();
    phone.tellEnd("at the start, another version is drawn");

    phone = new Phone(true);
    phone.draw();
    UiThreadUtil.pass(10_000);
    phone.fail();
    phone.tellEnd("later");
  }
}
