package com.github.barteksc.pdfviewer;

import android.content.Context;
import android.util.AttributeSet;
import java.util.concurrent.CountDownLatch;
import java.util.concurrent.TimeUnit;

/**
 * The viewer closes its file even while its other thread draws from it, which can end the app
 * (wonday/react-native-pdf#1041). This view lets the thread finish its page first. It belongs to the viewer's package,
 * since the thread can't be reached from outside.
 */
public class CarefulPDFView extends PDFView {
  private static final int LONGEST_WAIT_IN_SECONDS = 2;

  public CarefulPDFView(Context context, AttributeSet attributes) {
    super(context, attributes);
  }

  /** Closes the file: before each load, and when the view leaves the screen. */
  @Override
  public void recycle() {
    if (renderingHandler != null && pdfFile != null && !finishesPage(renderingHandler)) {
      // Android offers to end an app that waits longer. So the thread closes the file itself, after its page.
      PdfFile file = pdfFile;
      pdfFile = null;
      renderingHandler.post(file::dispose);
    }
    super.recycle();
  }

  private static boolean finishesPage(RenderingHandler thread) {
    thread.stop();
    thread.removeMessages(RenderingHandler.MSG_RENDER_TASK);
    CountDownLatch finished = new CountDownLatch(1);
    if (!thread.post(finished::countDown)) return true; // The thread has ended.
    try {
      return finished.await(LONGEST_WAIT_IN_SECONDS, TimeUnit.SECONDS);
    } catch (InterruptedException interruption) {
      Thread.currentThread().interrupt();
      return false;
    }
  }
}
