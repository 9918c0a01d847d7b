/// <summary>Until when the bulletin board shows.</summary>
public class GetBulletinBoard
{
    public int end_time;
}
