/*
 * Describes each short sound as one to four notes, whose starts in seconds make them follow or
 * overlap, and leaves computing and encoding to Mp3.Save.
 */
namespace Hushery.Art;

/// <summary>The short sounds of buttons and rewards.</summary>
internal static class Tones
{
    private const string Folder = "sample/bundle/Music/AudioTones/";

    public static void Make()
    {
        Mp3.Save(Folder + "book_click", 0.4, new Note(0, 392, 0.03, Timbres.Wood));
        // The pitch rises by seven times itself a second, so within the 0.132 s of this sound it
        // climbs from 620 to about 1190 Hz.
        Mp3.Save(Folder + "dialog_click", 0.25, new Note(0, 620, 0.022, Timbres.Round, Glide: 7));
        Mp3.Save(Folder + "diamond_click", 0.3, new(0, 1568, 0.06, Timbres.Glass), new(0.06, 2093, 0.09, Timbres.Glass));
        Mp3.Save(Folder + "dialog_choice_click", 0.35, new(0, 587, 0.035, Timbres.Wood), new(0.07, 880, 0.05, Timbres.Wood));
        Mp3.Save(Folder + "RewardWin", 0.4, new(0, 523, 0.1, Timbres.Glass), new(0.09, 659, 0.1, Timbres.Glass), new(0.18, 784, 0.1, Timbres.Glass), new(0.27, 1047, 0.16, Timbres.Glass));
        Mp3.Save(Folder + "LoseFail", 0.35, new(0, 330, 0.07, Timbres.Reed), new(0.18, 262, 0.11, Timbres.Reed, Glide: -0.15));
    }
}
