using System.Numerics;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

// Hints: lines about the screen in front, one at a time, which go with it.
public sealed partial class FtueManager
{
    /// <summary>Between a hint and the view's edges, in UI units.</summary>
    private const float HINT_MARGIN = 16;

    private static readonly List<Graphic> hits = [];

    private BaseCalloutController? hint;
    private WindowController? hintedScreen;

    private static WindowController? ScreenInFront => WindowsManager.Instance?.GetTopWindowConfig()?.winController;

    private void ShowHint(string textId)
    {
        hint.Live()?.CompleteCallout();
        if (GlobalCalloutsController.OpenCallout(CoreConst.FTE_CALLOUT_TEMPLATE) is not { } callout)
            return;
        (hint, hintedScreen) = (callout, ScreenInFront);
        callout.Text = Texts.Localize(textId);
        PlaceHint(callout);
        GlobalCalloutsController.ShowCallout(callout, () => hint = null);
    }

    /// <summary>
    /// In a battle, it is about what happens below. Screens begin at their top with what it is about, and it leaves their buttons
    /// free as far as there is room.
    /// </summary>
    private static void PlaceHint(BaseCalloutController callout)
    {
        if (CurrentTutorialType == FteType.LEVEL)
        {
            GlobalCalloutsController.PlaceInView(callout, GlobalCalloutsController.GetPresetPosition(GlobalCalloutsController.PresetPosition.TOP));
            return;
        }
        Canvas.LayoutNow(callout.RectTransform);
        var size = callout.RectTransform.Size;
        var room = (WindowsManager.Instance!.ViewSize - size) / 2 - new Vector2(HINT_MARGIN);
        var (best, covered) = (Vector2.Zero, int.MaxValue);
        for (int row = 0; row < 3; row++)
        {
            foreach (float side in (ReadOnlySpan<float>)[0, -1, 1])
            {
                var place = callout.RectTransform.Position = new(side * room.X, row * (size.Y + HINT_MARGIN) - room.Y);
                int count = CountPointsOnControls(callout.RectTransform);
                if (count < covered)
                    (best, covered) = (place, count);
            }
        }
        callout.RectTransform.Position = best;
    }

    private static int CountPointsOnControls(UIRect rect)
    {
        const int POINTS = 12;
        var camera = WindowsManager.Instance!.GetUICamera();
        int count = 0;
        for (int i = 0; i <= POINTS; i++)
        {
            var point = rect.Area.Min + rect.Area.Size * new Vector2((float)i / POINTS, 0.5f);
            var seen = camera.WorldToScreen(rect.PointToWorld(new(point, 0)));
            Pointer.HitsAt(new(seen.X, seen.Y), hits);
            if (hits.FirstOrDefault()?.GetInParents<Control>() != null)
                count++;
        }
        return count;
    }

    private void CloseHintOfLeftScreen()
    {
        if (hint != null && ScreenInFront != hintedScreen)
            hint.Live()?.CompleteCallout();
    }
}
