using System.Numerics;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

// Hints: lines about the screen in front, one at a time, which go with it.
public sealed partial class FtueManager
{
    /// <summary>Between a hint and the view's edges, in UI units.</summary>
    private const float HINT_MARGIN = 16;

    private const float TOP_BAR_HEIGHT = 72;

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

    /// <summary>In a battle, it is about what happens below. Screens begin at their top with what it is about, and it leaves their controls free.</summary>
    private static void PlaceHint(BaseCalloutController callout)
    {
        if (CurrentTutorialType == FteType.LEVEL)
        {
            GlobalCalloutsController.PlaceInView(callout, GlobalCalloutsController.GetPresetPosition(GlobalCalloutsController.PresetPosition.TOP));
            return;
        }
        Canvas.LayoutNow(callout.RectTransform);
        var rect = callout.RectTransform;
        var room = (WindowsManager.Instance!.ViewSize - rect.Size) / 2 - new Vector2(HINT_MARGIN);
        var controls = FindControls();
        var (best, covered) = (Vector2.Zero, float.MaxValue);
        for (float y = -room.Y; y <= room.Y - TOP_BAR_HEIGHT && covered > 0; y += rect.Size.Y / 2)
        {
            foreach (float side in (ReadOnlySpan<float>)[0, -0.5f, 0.5f, -1, 1])
            {
                rect.Position = new(side * room.X, y);
                float area = MeasureCovered(controls, GetAreaOnScreen(rect));
                if (area < covered)
                    (best, covered) = (rect.Position, area);
            }
        }
        rect.Position = best;
    }

    /// <summary>Where the player sees controls of the screen in front, in window pixels. A disabled one wants to be read too.</summary>
    private static List<Area> FindControls()
    {
        List<Area> areas = [];
        if (ScreenInFront is not { } screen)
            return areas;
        foreach (var control in Scenes.All<Control>())
        {
            if (!control.Object.IsWithin(screen.Object))
                continue;
            var area = GetAreaOnScreen(control.Rect);
            // One that is scrolled out of its list isn't hit. A loading view may still lie over them all.
            Pointer.HitsAt(area.Center, hits);
            if (hits.Exists(hit => hit.Object.IsWithin(control.Object)))
                areas.Add(area);
        }
        return areas;
    }

    private static Area GetAreaOnScreen(UIRect rect)
    {
        var camera = rect.Object.GetInParents<Canvas>()?.Camera ?? WindowsManager.Instance!.GetUICamera();
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        var area = Area.Empty;
        foreach (var corner in corners)
        {
            var seen = camera.WorldToScreen(corner);
            area = area.Include(new Vector2(seen.X, seen.Y));
        }
        return area;
    }

    private static float MeasureCovered(List<Area> controls, Area hint)
    {
        float sum = 0;
        foreach (var control in controls)
        {
            if (control.Overlaps(hint))
                sum += control.Intersect(hint).Size.X * control.Intersect(hint).Size.Y;
        }
        return sum;
    }

    /// <summary>It goes with its screen, and at the next press if it covers what could be pressed.</summary>
    private void CloseHintInTheWay()
    {
        if (hint.Live() is not { } shown)
            return;
        bool isLeft = ScreenInFront != hintedScreen;
        bool isPressed = Input.IsPressed(PointerButton.Left) && CurrentTutorialType != FteType.LEVEL;
        if (isLeft || (isPressed && MeasureCovered(FindControls(), GetAreaOnScreen(shown.RectTransform)) > 0))
            shown.CompleteCallout();
    }
}
