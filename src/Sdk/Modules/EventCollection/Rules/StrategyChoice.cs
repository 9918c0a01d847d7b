using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>A client follows its own strategy, except while a listed account is signed in.</summary>
internal sealed class StrategyChoice(EventStrategyConfig own, EventStrategyConfig user, string[] trelvanIDs, TrelvanAccountCompactProxy account)
{
    public EventStrategyConfig Current => trelvanIDs.Contains(account.GetTrelvanId()) ? user : own;
}
