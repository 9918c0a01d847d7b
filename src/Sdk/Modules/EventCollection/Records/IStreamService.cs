namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Keeps records on the device and uploads them. Both calls return at once, and neither raises.</summary>
public interface IStreamService
{
    /// <param name="record">One line of JSON.</param>
    void Write(string record);

    /// <summary>Starts the upload of all that is kept.</summary>
    void Flush();
}
