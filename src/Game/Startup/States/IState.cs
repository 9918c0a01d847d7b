/// <summary>A state of the game. States lie on a stack; the top one is current.</summary>
public interface IState
{
    string name { get; }

    void OnStateEnter();
    void OnStateLeave();

    /// <summary>Another state was pushed on top of this one.</summary>
    void OnStateOverride();

    /// <summary>This state is on top again.</summary>
    void OnStateResume();
}

/// <summary>Marks classes that register themselves.</summary>
public class AutoRegisterAttribute : Attribute;
