package expo.modules.core.interfaces;

import android.content.Context;
import com.facebook.react.ReactHost;

public interface ReactNativeHostHandler {
  void onDidCreateReactHost(Context context, ReactHost host);

  void onReactInstanceException(boolean useDeveloperSupport, Exception exception);
}
