/*
 * Writes a ServiceReply to the response: status and headers, then the body in two halves. Between
 * them comes what the reply asks for: a cut connection, an early end, one changed byte or a wait
 * for Rest. SendUpTo sends both halves and shares the body's position with the code between them.
 */
using Microsoft.AspNetCore.Http;

namespace Hushery.LocalServices;

/// <summary>Puts a reply on the wire, piece by piece and with the fault that it asks for.</summary>
internal static class ReplySender
{
    private const int LargestPiece = 64 * 1024;

    public static async Task Send(HttpContext context, ServiceReply reply)
    {
        var response = context.Response;
        response.StatusCode = reply.Status;
        foreach (var (name, value) in reply.Headers)
            response.Headers[name] = value;
        if (reply.Status is 204 or 304)
            return;

        await using Stream body = reply.File == null ? new MemoryStream(reply.Body) : File.OpenRead(reply.File);
        body.Position = reply.Start;
        var length = body.Length - reply.Start;
        response.ContentType = reply.ContentType;
        if (reply.Fault != BodyFault.NoLength)
            response.ContentLength = length;

        // A position in the whole body, not a length: with Start 100 and 300 bytes it is 200.
        var middle = reply.Start + length / 2;
        var buffer = new byte[Math.Min(length, Math.Min(reply.Throttle?.Piece ?? LargestPiece, LargestPiece))];
        await SendUpTo(middle);
        switch (reply.Fault)
        {
            case BodyFault.Reset:
                // Without the flush, the first half might still be in the server's buffer when the
                // connection is cut.
                await response.Body.FlushAsync();
                context.Abort();
                return;
            case BodyFault.EarlyEnd:
                // The web server closes a connection whose reply falls short.
                await response.Body.FlushAsync();
                return;
            case BodyFault.ChangedByte when length > 0:
                // Reading moves the position on, so the inverted byte replaces the real one and
                // the length stays the same.
                await response.Body.WriteAsync(new[] { (byte)~body.ReadByte() });
                break;
        }

        if (reply.Rest != null)
        {
            // Hands the client the first half before the wait begins.
            await response.Body.FlushAsync();
            await reply.Rest.WaitAsync(context.RequestAborted);
        }
        await SendUpTo(body.Length);

        async Task SendUpTo(long end)
        {
            while (body.Position < end)
            {
                var piece = buffer.AsMemory(0, (int)Math.Min(buffer.Length, end - body.Position));
                body.ReadExactly(piece.Span);
                if (reply.Throttle != null)
                    await reply.Throttle.Pass(piece.Length, context.RequestAborted);
                await response.Body.WriteAsync(piece, context.RequestAborted);
            }
        }
    }
}
