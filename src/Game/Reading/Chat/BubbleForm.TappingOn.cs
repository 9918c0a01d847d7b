using System.Numerics;
using Hushery.Engine;
using UI;

// Who taps on in one place means the story: a picture there would open and close forever, and a voice begin anew.
public partial class BubbleForm
{
    // Enough for two thumbs that don't take turns.
    private const int PlacesToRemember = 4;

    // Who presses it once more taps on too: his thumb has only just come there.
    private const int TapsAtMost = 3;

    // Where the last taps for the next line fell, and those that closed a picture.
    private readonly Queue<Vector2> places = [];

    private Vector2 lastTouch;

    // The picture or voice tapped last, and how often since the last line came.
    private UIBubbleData? lastTapped;
    private int taps;

    private void NotePlace()
    {
        places.Enqueue(lastTouch);
        if (places.Count > PlacesToRemember)
            places.Dequeue();
    }

    private void NoteTap(UIBubbleData? entry)
    {
        lastTapped?.Bubble?.faderGroup.BlocksHits = true;
        (lastTapped, taps) = (entry, entry == lastTapped ? taps + 1 : 1);
    }

    // Comes before the press looks for what it hits.
    private void OnTouchBegan(Vector2 place)
    {
        lastTouch = place;
        // Who has scrolled back until the newest is out of sight means the bubble.
        var isTappingOn = !inSelection && list.Items is [.., { Bubble: not null }]
            && (taps >= TapsAtMost || places.Any(known => Vector2.Distance(known, place) < PointerInput.Fingertip));
        lastTapped?.Bubble?.faderGroup.BlocksHits = !isTappingOn;
    }
}
