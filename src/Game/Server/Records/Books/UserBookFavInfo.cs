using Hushery.Engine;

/// <summary>Whether a book is among the player's favourites.</summary>
[ScriptVisible]
public class UserBookFavInfo
{
    public int isfav;
}
