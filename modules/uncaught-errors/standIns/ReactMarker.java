package com.facebook.react.bridge;

import java.util.ArrayList;
import java.util.List;

public class ReactMarker {
  private static final List<MarkerListener> listeners = new ArrayList<>();

  public static void addListener(MarkerListener listener) {
    listeners.add(listener);
  }

  public static void logMarker(ReactMarkerConstants name) {
    for (MarkerListener listener : listeners) listener.logMarker(name, null, 0);
  }

  public interface MarkerListener {
    void logMarker(ReactMarkerConstants name, String tag, int instanceKey);
  }
}
