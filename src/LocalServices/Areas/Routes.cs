namespace Hushery.LocalServices;

/// <summary>
/// Where areas register what they answer. An answer runs in one transaction of the store and may raise a
/// <see cref="Refusal"/>. A path that ends in "*" stands for all that begin like it.
/// </summary>
internal sealed class Routes(ServiceContext services)
{
    private readonly Dictionary<string, Func<RecordedRequest, ServiceReply>> exact = [];
    private readonly List<(string Start, Func<RecordedRequest, ServiceReply> Answer)> prefixed = [];

    /// <summary>A call of the game server that needs no player. The answer gives the reply's data, or null for none.</summary>
    public void Game(string method, string name, Func<ServiceCall, object?> answer) =>
        Add(method, "/" + name, request => GameProtocol.Answer(request, () => Run(request, answer)));

    /// <summary>A call of the game server for the player whose token it carries. One who is banned can only look.</summary>
    public void Player(string method, string name, Func<ServiceCall, Player, object?> answer) =>
        Game(method, name, call =>
        {
            var player = services.Area<PlayerArea>().Caller(call);
            return player.Status == PlayerStatus.Banned
                ? services.Store.OnlyRead(() => answer(call, player), new Refusal(403, "This player has been banned."))
                : answer(call, player);
        });

    /// <summary>A route of the publisher, behind the check of its signature. The answer gives the reply's data, or a whole reply.</summary>
    public void Signed(string method, string path, Func<ServiceCall, object?> answer) =>
        Add(method, path, request => PublisherProtocol.Answer(request, services, () => Run(request, answer)));

    /// <summary>A page, or a route with checks and replies of its own. The code of a refusal becomes the HTTP status.</summary>
    public void Plain(string method, string path, Func<ServiceCall, ServiceReply> answer) =>
        Slow(method, path, call => services.Store.Use(() => answer(call)));

    /// <summary>Like <see cref="Plain"/>, for work that must not hold up the store: the answer enters it by itself.</summary>
    public void Slow(string method, string path, Func<ServiceCall, ServiceReply> answer) =>
        Add(method, path, request =>
        {
            try
            {
                services.StartAreas();
                return answer(new ServiceCall(request));
            }
            catch (Refusal refusal)
            {
                return ServiceReply.Text(refusal.Message, "text/plain; charset=utf-8", refusal.Code);
            }
        });

    /// <summary>Null when no area has registered the request's method and path.</summary>
    public ServiceReply? Answer(RecordedRequest request)
    {
        var route = $"{request.Method} {request.Path}";
        var answer = exact.GetValueOrDefault(route)
            ?? prefixed.Find(entry => route.StartsWith(entry.Start, StringComparison.Ordinal)).Answer;
        return answer?.Invoke(request);
    }

    private T Run<T>(RecordedRequest request, Func<ServiceCall, T> answer)
    {
        services.StartAreas();
        return services.Store.Use(() => answer(new ServiceCall(request)));
    }

    private void Add(string method, string path, Func<RecordedRequest, ServiceReply> answer)
    {
        if (path.EndsWith('*'))
            prefixed.Add(($"{method} {path[..^1]}", answer));
        else
            exact.Add($"{method} {path}", answer);
    }
}
