using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Hears the result of a service request once: code "0" and the reply, or a transport code.</summary>
public interface IServiceRequestFinishListener
{
    void OnFinished(TrelvanError error, string? rawResponse);
}

/// <summary>A call to one of the publisher's services.</summary>
public sealed class ServiceRequest
{
    private ServiceRequest()
    {
    }

    public enum RequestMethod { POST, GET, UPDATE, PUT, PATCH }

    public ServiceURLBuilder? ServiceURLBuilder { get; private set; }

    public Dictionary<string, string>? Heads { get; private set; }

    /// <summary>The query of a GET, the form of the others.</summary>
    public Dictionary<string, string>? Parameters { get; private set; }

    /// <summary>The query of all but a GET.</summary>
    public Dictionary<string, string>? Queries { get; private set; }

    public RequestMethod Method { get; private set; }

    public IServiceRequestFinishListener? RequestFinishListener { get; private set; }

    public sealed class Builder
    {
        private readonly ServiceRequest request = new();

        public Builder SetServiceUrlBuilder(ServiceURLBuilder value) => With(() => request.ServiceURLBuilder = value);

        public Builder SetHeads(Dictionary<string, string>? value) => With(() => request.Heads = value);

        public Builder SetQueries(Dictionary<string, string>? value) => With(() => request.Queries = value);

        public Builder SetParameters(Dictionary<string, string>? value) => With(() => request.Parameters = value);

        public Builder SetMethod(RequestMethod value) => With(() => request.Method = value);

        public Builder SetRequestFinishListener(IServiceRequestFinishListener? value) => With(() => request.RequestFinishListener = value);

        public ServiceRequest Build() => (ServiceRequest)request.MemberwiseClone();

        private Builder With(Action set)
        {
            set();
            return this;
        }
    }
}
