namespace Trelvan.SDK.Foundation;

/// <summary>A form to send. Its bytes are made once, so that what is signed is what is sent.</summary>
public abstract class HTTPRequestBody
{
    private readonly Dictionary<string, string> parameters = [];

    protected HTTPRequestBody(IReadOnlyDictionary<string, string>? fields)
    {
        foreach (var (name, value) in fields ?? new Dictionary<string, string>())
        {
            if (value == null) UniformLogger.Warn(GetType().Name, $"param {name} is null,make sure param is valid!");
            // Empty fields are not sent, so they must not be signed either.
            else if (value.Length > 0) parameters[name] = value;
        }
    }

    /// <summary>The text fields that are sent.</summary>
    public Dictionary<string, string> GetForm() => parameters;

    public abstract string GetContentType();

    public abstract byte[] GetBytes();
}
