/// <summary>Whether a book is among the player's favourites.</summary>
public class UserBookFavInfo
{
    public int isfav;
}
