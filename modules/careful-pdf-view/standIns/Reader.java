package com.github.barteksc.pdfviewer;

/**
 * Opens a second file while the first is being drawn. Then leaves the second one during a page that takes too long.
 */
public class Reader {
  public static void main(String[] none) throws InterruptedException {
    PDFView view = new CarefulPDFView(null, null);
    PdfFile first = new PdfFile("First");
    view.load(first);
    first.started.await();
    finishOnceAwaited(first);
    PdfFile second = new PdfFile("Second");
    view.load(second);

    second.started.await();
    view.recycle();
    System.out.println("Left");
    second.mayFinish.countDown();
    second.closed.await();
  }

  private static void finishOnceAwaited(PdfFile file) {
    Thread reader = Thread.currentThread();
    Thread watch = new Thread(() -> {
      while (reader.getState() != Thread.State.TIMED_WAITING) Thread.onSpinWait();
      file.mayFinish.countDown();
    });
    watch.setDaemon(true);
    watch.start();
  }
}
