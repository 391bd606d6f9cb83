package android.content;

import android.content.pm.PackageManager;

public class Context {
  private final boolean takesUpdates;

  public Context(boolean takesUpdates) {
    this.takesUpdates = takesUpdates;
  }

  public String getPackageName() {
    return "com.velzin.patient";
  }

  public PackageManager getPackageManager() {
    return new PackageManager(takesUpdates);
  }
}
