/// <summary>The steps of the weekly ladder, and how far the player has come.</summary>
public class OfertesDB
{
    public List<ADSInfo> aDSInfo { get; } = [];

    /// <summary>The highest claimed step; 0 for none.</summary>
    public int HadReadADSNumber { get; set; }

    public void Read(activeadcountInfo? ladder)
    {
        aDSInfo.Clear();
        HadReadADSNumber = 0;
        activeadcountInfoBasse?[] steps = [ladder?.one, ladder?.two, ladder?.three, ladder?.four, ladder?.five];
        for (var number = 1; number <= steps.Length; number++)
        {
            if (steps[number - 1] is not { } step)
                continue;

            aDSInfo.Add(new() { Number = number, is_receive = step.is_receive, bkey = step.bkey, diamond = step.diamond });
            if (step.is_receive == 1)
                HadReadADSNumber = number;
        }
    }
}
