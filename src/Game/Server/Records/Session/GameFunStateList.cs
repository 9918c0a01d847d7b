/// <summary>The switches of the game's features.</summary>
public class GameFunStateList
{
    public List<GameFunStateInfo>? disjunctor;
}

public class GameFunStateInfo
{
    public int id;

    /// <summary>1 for open.</summary>
    public int state;
}
