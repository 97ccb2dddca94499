using System.Numerics;

namespace Engine;

/// <summary>
/// Tells whether the player can have meant the control under a pointer. One that has just come beneath a resting pointer
/// takes no press: it would be the second half of a double click on what was there before, or one of a quick series.
/// Nor does one that lay beneath a control that has gone by itself, even if the pointer arrives only now.
/// </summary>
internal sealed class PointerAim
{
    // Longer than a double click takes, shorter than it takes to read a button and decide.
    private const double REACTION_SECONDS = 0.3;

    // Presses that follow each other faster belong to one series, which was meant for what was there when it began.
    private const double SERIES_SECONDS = 0.7;

    // After so long even a player who goes on clicking has seen the new control.
    private const double NOTICE_SECONDS = 2;

    // A hand on its way to a control that goes by itself can't stop sooner.
    private const double REACH_SECONDS = 0.5;

    // What goes so soon after a press has gone because of it, and the player knows.
    private const double EFFECT_SECONDS = 1;

    private static readonly List<Graphic> hits = [];

    private Control? target;
    private Area targetArea, goneArea;
    private double goneAt = double.NegativeInfinity;

    /// <summary>The last press up to the frame before, since what comes in this one can't have removed anything yet.</summary>
    private double actedAt = double.NegativeInfinity;
    private Vector2 restsAt;
    private double cameAt = double.NegativeInfinity, pressedAt = double.NegativeInfinity, scrolledAt = double.NegativeInfinity;

    /// <summary>Whether a press at that point counts.</summary>
    public bool IsMeant(Vector2 point)
    {
        if (Clock.RealNow - goneAt < REACH_SECONDS && goneArea.Contains(point))
            return false;
        return (Clock.RealNow - cameAt >= REACTION_SECONDS && Clock.RealNow - pressedAt >= SERIES_SECONDS)
            || Clock.RealNow - cameAt >= NOTICE_SECONDS
            || Vector2.Distance(point, restsAt) > Pointer.DragThreshold;
    }

    public void Pressed() => pressedAt = Clock.RealNow;

    public void Update(SceneObject? hit, Vector2 position, Vector2 previous)
    {
        var control = hit?.GetInParents<Control>();
        if (control != target)
            Change(control, position == previous ? control : ControlAt(previous), previous);
        targetArea = control?.Rect.ToScreen(control.Rect.Area) ?? Area.Empty;
        actedAt = Input.LastPress;
    }

    /// <summary>The control under the pointer now does something else.</summary>
    public void TargetChanged(SceneObject tree, Vector2 position)
    {
        if (target.Live()?.Object.IsWithin(tree) == true)
            (cameAt, restsAt) = (Clock.RealNow, position);
    }

    /// <summary>Whoever has pressed just before the wait, or during it, has seen nothing of what his press has brought.</summary>
    public void Waited(double since)
    {
        if (since - pressedAt < EFFECT_SECONDS)
            pressedAt = Clock.RealNow;
    }

    /// <summary>What comes under the pointer now is brought there by the player's own wheel.</summary>
    public void Scrolled() => scrolledAt = Clock.RealNow;

    /// <param name="nowThere">What now lies where the pointer was in the last frame.</param>
    private void Change(Control? control, Control? nowThere, Vector2 previous)
    {
        bool hasScrolled = Clock.RealNow - scrolledAt < REACTION_SECONDS;
        if (target is not null && nowThere != target && !hasScrolled && Clock.RealNow - actedAt >= EFFECT_SECONDS)
            (goneAt, goneArea) = (Clock.RealNow, targetArea);
        target = control;
        if (control is null || hasScrolled || nowThere != control)
            cameAt = double.NegativeInfinity;
        else
            (cameAt, restsAt) = (Clock.RealNow, previous);
    }

    private static Control? ControlAt(Vector2 point)
    {
        hits.Clear();
        HitSearch.Find(point, hits, all: false);
        return hits.Count > 0 ? hits[0].GetInParents<Control>() : null;
    }
}
