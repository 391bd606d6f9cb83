package expo.modules.core.interfaces;

import android.content.Context;
import java.util.List;

public interface Package {
  List<? extends ReactNativeHostHandler> createReactNativeHostHandlers(Context context);
}
