using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets what a list consists of appear one after another.</summary>
/// <typeparam name="T">What appears.</typeparam>
public abstract class ListEntrance<T> : Component where T : class
{
    private readonly List<(T Part, float Wait)> parts = [];
    private float elapsed;

    /// <summary>The seconds that each part takes.</summary>
    protected abstract float Duration { get; }

    // The window fills the list in its OnStart, and virtualized lists create their cells after that.
    protected override void OnLateFrame()
    {
        if (parts.Count == 0)
            parts.AddRange(FindParts());
        else
            elapsed += Clock.Delta;
        foreach (var (part, wait) in parts)
            if (part.Live() != null)
                Show(part, Math.Clamp((elapsed - wait) / Duration, 0, 1));
        if (parts.Count > 0 && elapsed >= parts[^1].Wait + Duration)
            Enabled = false;
    }

    // Cells are used again, so none may stay half shown.
    protected override void OnDisable()
    {
        foreach (var (part, _) in parts)
            if (part.Live() != null)
                Show(part, 1);
        parts.Clear();
        elapsed = 0;
    }

    /// <returns>Each with the seconds until its turn, the last one last.</returns>
    protected abstract IEnumerable<(T Part, float Wait)> FindParts();

    /// <param name="progress">0 before its turn, 1 when it is there.</param>
    protected abstract void Show(T part, float progress);
}
