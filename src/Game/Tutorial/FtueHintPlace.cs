using System.Numerics;
using System.Text;
using Brask.Gameplay.Combat;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>Finds the place and the line breaks with which a hint covers least of its screen.</summary>
internal static class FtueHintPlace
{
    /// <summary>Between a hint and the view's edges, in UI units.</summary>
    private const float MARGIN = 16;

    private const float TOP_BAR_HEIGHT = 72;

    /// <summary>Between the heights at which a hint is tried.</summary>
    private const float STEP = 12;

    /// <summary>A hint would rather lie on words than on as much of a control.</summary>
    private const float CONTROL_WEIGHT = 4;

    private const int MAX_LINES = 3;

    /// <summary>So many letters further from the middle, a line may end with a clause.</summary>
    private const int CLAUSE_REACH = 8;

    /// <summary>In a battle, it is about what happens below. Screens begin at their top with what it is about, and it leaves their controls free.</summary>
    public static void Find(BaseCalloutController hint, WindowController? screen)
    {
        if (screen is CombatHudController)
        {
            GlobalCalloutsController.PlaceInView(hint, GlobalCalloutsController.GetPresetPosition(GlobalCalloutsController.PresetPosition.TOP));
            return;
        }
        // A long line finds no room on a full screen, several short ones may.
        var (controls, words) = (FindControls(screen), FindWords(screen));
        string text = hint.Text;
        var (best, place, covered) = (text, Vector2.Zero, float.MaxValue);
        for (int lines = 1; lines <= MAX_LINES && covered > 0; lines++)
        {
            hint.Text = BreakIntoLines(text, lines);
            var (found, area) = FindPlace(hint.RectTransform, controls, words);
            if (area < covered)
                (best, place, covered) = (hint.Text, found, area);
        }
        hint.Text = best;
        hint.RectTransform.Position = place;
    }

    public static bool CoversControls(BaseCalloutController hint, WindowController? screen) =>
        MeasureCovered(FindControls(screen), hint.RectTransform.ToScreen(hint.RectTransform.Area)) > 0;

    /// <summary>Into lines of about the same length, where possible between clauses.</summary>
    private static string BreakIntoLines(string text, int lines)
    {
        var broken = new StringBuilder(text);
        for (int line = 1; line < lines; line++)
        {
            int middle = text.Length * line / lines;
            int nearest = -1, least = int.MaxValue;
            for (int space = 1; space < text.Length; space++)
            {
                if (text[space] != ' ')
                    continue;
                int distance = Math.Abs(space - middle) - (char.IsPunctuation(text[space - 1]) ? CLAUSE_REACH : 0);
                if (distance < least)
                    (nearest, least) = (space, distance);
            }
            if (nearest >= 0)
                broken[nearest] = '\n';
        }
        return broken.ToString();
    }

    /// <returns>Where the hint covers least, and how much that is.</returns>
    private static (Vector2 Place, float Covered) FindPlace(UIRect hint, List<Area> controls, List<Area> words)
    {
        Canvas.LayoutNow(hint);
        var room = (WindowsManager.Instance!.ViewSize - hint.Size) / 2 - new Vector2(MARGIN);
        var (best, covered) = (Vector2.Zero, float.MaxValue);
        for (float y = -room.Y; y <= room.Y - TOP_BAR_HEIGHT && covered > 0; y += STEP)
        {
            foreach (float side in (ReadOnlySpan<float>)[0, -0.5f, 0.5f, -1, 1])
            {
                hint.Position = new(side * room.X, y);
                var place = hint.ToScreen(hint.Area);
                float area = (CONTROL_WEIGHT * MeasureCovered(controls, place)) + MeasureCovered(words, place);
                if (area < covered)
                    (best, covered) = (hint.Position, area);
            }
        }
        return (best, covered);
    }

    /// <summary>Where the player sees the screen's controls, in window pixels. A disabled one wants to be read too.</summary>
    private static List<Area> FindControls(WindowController? screen) => screen == null ? [] :
    [
        .. Scenes.All<Control>().Where(control => control.Object.IsWithin(screen.Object) && Pointer.IsInView(control))
            .Select(static control => control.Rect.ToScreen(control.Rect.Area)),
    ];

    /// <summary>Where the player reads something on the screen, or sees how far he is and what he can get, in window pixels.</summary>
    private static List<Area> FindWords(WindowController? screen)
    {
        List<Area> areas = [];
        if (screen == null)
            return areas;
        foreach (var label in Scenes.All<Label>())
        {
            if (label.Text != "")
                Add(label.Rect, label.TextArea);
        }
        foreach (var item in Scenes.All<ItemInfoWidget>())
            Add(item.Rect, item.Rect.Area);
        foreach (var bar in Scenes.All<ProgressWidgetsController>())
            Add(bar.Rect, bar.Rect.Area);
        return areas;

        void Add(UIRect rect, Area part)
        {
            if (!rect.Object.IsWithin(screen.Object))
                return;
            var area = rect.ToScreen(part);
            if (rect.Object.GetInParents<ClipRect>() is { } list)
                area = area.Intersect(list.Rect.ToScreen(list.Rect.Area));
            if (!area.IsEmpty)
                areas.Add(area);
        }
    }

    private static float MeasureCovered(List<Area> areas, Area hint)
    {
        float sum = 0;
        foreach (var area in areas)
        {
            if (area.Overlaps(hint))
                sum += area.Intersect(hint).Size.X * area.Intersect(hint).Size.Y;
        }
        return sum;
    }
}
