using System.Numerics;
using Hushery.Engine;
using UI;

// Who taps on in one place means the story: a picture there would open and close forever, and a voice begin anew.
public partial class BubbleForm
{
    // On a picture or a voice.
    private (UIBubbleData? Entry, Vector2 Place) lastTap;

    private void NoteTap(UIBubbleData? entry)
    {
        lastTap.Entry?.Bubble?.faderGroup.BlocksHits = true;
        lastTap = (entry, PointerInput.Position);
    }

    // Comes before the press looks for what it hits.
    private void OnTouchBegan(Vector2 place)
    {
        // Who has scrolled back until the newest is out of sight means the bubble.
        var isTappingOn = !inSelection && list.Items is [.., { Bubble: not null }] && Vector2.Distance(place, lastTap.Place) < PointerInput.Fingertip;
        lastTap.Entry?.Bubble?.faderGroup.BlocksHits = !isTappingOn;
    }
}
