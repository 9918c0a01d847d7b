using Hushery.Engine;

public partial class UniHttp
{
    /// <summary>The body of a reply, read as text.</summary>
    public class DownloadHandlerText(HttpTransfer transfer)
    {
        /// <summary>As announced; 0 when it wasn't.</summary>
        public int contentLength => (int)transfer.Announced;

        /// <summary>The whole body, once it is there.</summary>
        public byte[]? buffer => transfer is { IsDone: true, NoReply: false } ? transfer.Body : null;

        public float GetProgress() => transfer.Progress;

        public byte[]? GetData() => buffer;

        public string GetText()
        {
            if (buffer == null)
                Log.Error("No bytes have arrived.");
            return buffer == null ? "" : transfer.Text;
        }

        public static string GetContent(HttpTransfer transfer) => new DownloadHandlerText(transfer).GetText();
    }
}
