/*
 * Marks events with the "game." prefix and treats a new game id as a reason to upload.
 */
namespace Trelvan.SDK.Modules.EventCollection;

internal sealed class GameEventHubClient(ClientFacts facts, StreamConfig stream, StrategyChoice strategy)
    : EventHubClient(facts, AWSKinesisStream.Game(stream), strategy, "Game")
{
    public override string PrefixEventName() => "game.";

    /// <summary>
    /// Does not wait for a trigger, but uploads only in Mode.Normal.
    /// </summary>
    public override void OnGameIdChanged(string olderGameId, string newGameId) => Upload();
}
