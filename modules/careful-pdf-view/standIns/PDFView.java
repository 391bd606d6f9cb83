package com.github.barteksc.pdfviewer;

import android.content.Context;
import android.util.AttributeSet;

/** Closes its file at once, as the real one does. */
public class PDFView {
  PdfFile pdfFile;
  RenderingHandler renderingHandler;

  public PDFView(Context context, AttributeSet attributes) {}

  void load(PdfFile file) {
    recycle();
    pdfFile = file;
    renderingHandler = new RenderingHandler();
    for (int page = 1; page <= 3; page++) renderingHandler.draw(file, page);
  }

  public void recycle() {
    if (renderingHandler != null) renderingHandler.removeMessages(RenderingHandler.MSG_RENDER_TASK);
    if (pdfFile != null) pdfFile.dispose();
    pdfFile = null;
    renderingHandler = null;
  }
}
