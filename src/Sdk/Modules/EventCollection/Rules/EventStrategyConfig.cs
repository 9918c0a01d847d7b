using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Which events a client writes, and how soon it uploads them.</summary>
public sealed record EventStrategyConfig(string Name)
{
    internal const int AllLevels = 511;

    public int MaxRecordCount { get; init; } = 100;

    /// <summary>In MiB.</summary>
    public int MaxCacheSize { get; init; } = 1;

    /// <summary>The upload cycle, in minutes.</summary>
    public int SendInternal { get; init; } = 30;

    /// <summary>One bit for each of the levels 1 to 9.</summary>
    public int EventLevel { get; init; } = AllLevels;

    internal NamePatterns EventNameFilters { get; init; } = new([]);

    public override string ToString() =>
        $"{Name}: {MaxRecordCount} records, {MaxCacheSize} MiB, {SendInternal} min, levels {EventLevel}"
        + (EventNameFilters.IsEmpty ? "" : ", discards " + EventNameFilters);

    /// <summary>This strategy with the numbers that a verified block sets.</summary>
    internal EventStrategyConfig WithLimitsOf(JToken? block)
    {
        if (block is not JObject) return this;
        return this with
        {
            MaxRecordCount = Edge(0) ?? MaxRecordCount,
            MaxCacheSize = Edge(1) ?? MaxCacheSize,
            SendInternal = Edge(2) ?? SendInternal,
            EventLevel = (int?)block["levels"] ?? EventLevel,
        };

        // A server writes -1 to leave one of the three to the wider block.
        int? Edge(int index) => block["edges"] is JArray edges && (int)edges[index] is not -1 and var edge ? edge : null;
    }

    /// <summary>This strategy with a verified block's patterns, if it has any.</summary>
    internal EventStrategyConfig WithPatternsOf(JToken? block) =>
        (block as JObject)?["discarded"] is JArray { Count: > 0 } patterns
            ? this with { EventNameFilters = new([.. patterns.Select(x => (string)x!)]) }
            : this;
}
