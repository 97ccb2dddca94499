using System.Numerics;
using System.Text;
using Brask.Gameplay.Combat;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

// Hints: lines about the screen in front, one at a time, which go with it.
public sealed partial class FtueManager
{
    /// <summary>Between a hint and the view's edges, in UI units.</summary>
    private const float HINT_MARGIN = 16;

    private const float TOP_BAR_HEIGHT = 72;

    /// <summary>Between the heights at which a hint is tried.</summary>
    private const float HINT_STEP = 12;

    /// <summary>A hint would rather lie on words than on as much of a control.</summary>
    private const float CONTROL_WEIGHT = 4;

    private const int MAX_HINT_LINES = 3;

    private static readonly List<Graphic> hits = [];

    private BaseCalloutController? hint;
    private string hintId = "";
    private WindowController? hintedScreen;

    /// <summary>A battle's hint that waits behind the pause, or whatever else covers the battle.</summary>
    private string? coveredHint;

    private static WindowController? ScreenInFront => WindowsManager.Instance?.GetTopWindowConfig()?.winController;

    /// <summary>Call it when a screen turns to something else without being left. A hint that was only about to come is shown another time.</summary>
    public static void DropHint()
    {
        if (Instance is not { } runner || CurrentTutorialType == FteType.LEVEL)
            return;
        runner.hint.Live()?.CompleteCallout();
        if (runner.progress.Running?.Step is { State: FtueStep.StepState.Preparing, Data: { CalloutText: not "", EventId: "" } })
            runner.GiveUp();
    }

    private void ShowHint(string textId)
    {
        hint.Live()?.CompleteCallout();
        coveredHint = null;
        if (GlobalCalloutsController.OpenCallout(CoreConst.FTE_CALLOUT_TEMPLATE) is not { } callout)
            return;
        (hint, hintId, hintedScreen) = (callout, textId, ScreenInFront);
        callout.Text = Texts.Localize(textId);
        PlaceHint(callout);
        GlobalCalloutsController.ShowCallout(callout, () => hint = null);
    }

    /// <summary>In a battle, it is about what happens below. Screens begin at their top with what it is about, and it leaves their controls free.</summary>
    private static void PlaceHint(BaseCalloutController callout)
    {
        if (ScreenInFront is CombatHudController)
        {
            GlobalCalloutsController.PlaceInView(callout, GlobalCalloutsController.GetPresetPosition(GlobalCalloutsController.PresetPosition.TOP));
            return;
        }
        // A long line finds no room on a full screen, several short ones may.
        var (controls, words) = (FindControls(), FindWords());
        string text = callout.Text;
        var (best, covered) = (text, float.MaxValue);
        for (int lines = 1; lines <= MAX_HINT_LINES && covered > 0; lines++)
        {
            callout.Text = BreakIntoLines(text, lines);
            if (FindPlace(callout.RectTransform, controls, words).Covered is var area && area < covered)
                (best, covered) = (callout.Text, area);
        }
        callout.Text = best;
        callout.RectTransform.Position = FindPlace(callout.RectTransform, controls, words).Place;
    }

    /// <summary>Into lines of about the same length.</summary>
    private static string BreakIntoLines(string text, int lines)
    {
        var broken = new StringBuilder(text);
        for (int line = 1; line < lines; line++)
        {
            int middle = text.Length * line / lines;
            int before = text.LastIndexOf(' ', middle), after = text.IndexOf(' ', middle);
            int nearest = after < 0 || (before >= 0 && middle - before < after - middle) ? before : after;
            if (nearest >= 0)
                broken[nearest] = '\n';
        }
        return broken.ToString();
    }

    /// <returns>Where the hint covers least, and how much that is.</returns>
    private static (Vector2 Place, float Covered) FindPlace(UIRect rect, List<Area> controls, List<Area> words)
    {
        Canvas.LayoutNow(rect);
        var room = (WindowsManager.Instance!.ViewSize - rect.Size) / 2 - new Vector2(HINT_MARGIN);
        var (best, covered) = (Vector2.Zero, float.MaxValue);
        for (float y = -room.Y; y <= room.Y - TOP_BAR_HEIGHT && covered > 0; y += HINT_STEP)
        {
            foreach (float side in (ReadOnlySpan<float>)[0, -0.5f, 0.5f, -1, 1])
            {
                rect.Position = new(side * room.X, y);
                var place = GetAreaOnScreen(rect, rect.Area);
                float area = (CONTROL_WEIGHT * MeasureCovered(controls, place)) + MeasureCovered(words, place);
                if (area < covered)
                    (best, covered) = (rect.Position, area);
            }
        }
        return (best, covered);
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
            var area = GetAreaOnScreen(control.Rect, control.Rect.Area);
            // One that is scrolled out of its list isn't hit. A loading view may still lie over them all.
            Pointer.HitsAt(area.Center, hits);
            if (hits.Exists(hit => hit.Object.IsWithin(control.Object)))
                areas.Add(area);
        }
        return areas;
    }

    /// <summary>Where the player reads something on the screen in front, or sees what he can get, in window pixels.</summary>
    private static List<Area> FindWords()
    {
        List<Area> areas = [];
        if (ScreenInFront is not { } screen)
            return areas;
        foreach (var label in Scenes.All<Label>())
        {
            if (label.Text != "")
                Add(label.Rect, label.TextArea);
        }
        foreach (var item in Scenes.All<ItemInfoWidget>())
            Add(item.Rect, item.Rect.Area);
        return areas;

        void Add(UIRect rect, Area part)
        {
            if (!rect.Object.IsWithin(screen.Object))
                return;
            var area = GetAreaOnScreen(rect, part);
            if (rect.Object.GetInParents<ClipRect>() is { } list)
                area = area.Intersect(GetAreaOnScreen(list.Rect, list.Rect.Area));
            if (!area.IsEmpty)
                areas.Add(area);
        }
    }

    /// <param name="part">In the rectangle's own space.</param>
    private static Area GetAreaOnScreen(UIRect rect, Area part)
    {
        var camera = rect.Object.GetInParents<Canvas>()?.Camera ?? WindowsManager.Instance!.GetUICamera();
        var area = Area.Empty;
        foreach (var corner in (ReadOnlySpan<Vector2>)[part.Min, part.Max])
        {
            var seen = camera.WorldToScreen(rect.PointToWorld(new(corner, 0)));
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

    /// <summary>It goes with its screen or page, and at the next press if it covers what could be pressed.</summary>
    private void CloseHintInTheWay()
    {
        // In a battle, what somebody says now takes the place of the hint before it.
        bool isFollowed = CurrentTutorialType == FteType.LEVEL
            && progress.Running?.Step is { State: FtueStep.StepState.Waiting, Data.DialogTooltipConfig: not null };
        bool isForBattle = hintedScreen is CombatHudController;
        bool isOutdated = isForBattle && (isFollowed || CombatGameManager.Instance is not { HasMatchEnded: false });
        if (isOutdated)
            coveredHint = null;
        else if (coveredHint is { } covered && ScreenInFront == hintedScreen)
            ShowHint(covered);
        if (hint.Live() is not { } shown)
            return;
        bool isLeft = ScreenInFront != hintedScreen;
        if (isLeft && isForBattle && !isOutdated)
            coveredHint = hintId;
        bool isPressed = Input.IsPressed(PointerButton.Left) && !isForBattle;
        if (isLeft || isOutdated || (isPressed && (IsOverTab() || MeasureCovered(FindControls(), GetAreaOnScreen(shown.RectTransform, shown.RectTransform.Area)) > 0)))
            shown.CompleteCallout();
    }

    private static bool IsOverTab()
    {
        Pointer.HitsAt(Input.PointerPosition, hits);
        return hits.Exists(static hit => hit.Object.GetInParents<ButtonBaseToggleGroup>() is not null);
    }
}
