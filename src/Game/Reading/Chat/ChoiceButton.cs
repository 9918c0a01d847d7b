using Hushery.Engine;

/// <summary>The parts of an option's button.</summary>
[ScriptVisible]
public abstract class ChoiceButton : Component
{
    [Setting(Required = true)] public Image ButtonBG = null!;
    [Setting(Required = true)] public Label ButtonSelectionText = null!;
    [Setting(Required = true)] public Image DiamaondImage = null!;
    [Setting(Required = true)] public Label CostText = null!;

    /// <summary>The highlight of an option that costs diamonds.</summary>
    [Setting(Required = true)] public SceneObject SelectEffect = null!;

    /// <summary>The last price that it showed; a free option leaves it as it is.</summary>
    public int Cost { get; protected set; }

    public int HiddenEgg { get; protected set; }

    /// <summary>Which option it is, from 0.</summary>
    public int Index { get; protected set; }
}
