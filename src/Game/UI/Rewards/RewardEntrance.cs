using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the cards of a reward list pop up one after another when the list gets new rewards.</summary>
public sealed class RewardEntrance : Component
{
    private const float GapSeconds = 0.2f;
    private const float PopSeconds = 0.35f;

    /// <summary>How far a card grows beyond its size before it settles.</summary>
    private const float Overshoot = 1.4f;

    /// <summary>What the cards consist of: lists place cells by their corner, and a card has to grow from its middle.</summary>
    private readonly List<(Transform Part, float Wait)> parts = [];
    private float elapsed;

    public void Restart()
    {
        Enabled = false;
        Enabled = true;
    }

    // The list creates its cells after its window has filled it.
    protected override void OnLateFrame()
    {
        if (parts.Count == 0)
            FindParts();
        else
            elapsed += Clock.Delta;
        foreach (var (part, wait) in parts)
            part.Live()?.LocalScale = new Vector3(GetScale((elapsed - wait) / PopSeconds));
        if (parts.Count > 0 && elapsed >= parts[^1].Wait + PopSeconds)
            Enabled = false;
    }

    // Cells are used again, so none may stay small.
    protected override void OnDisable()
    {
        foreach (var (part, _) in parts)
            part.Live()?.LocalScale = Vector3.One;
        parts.Clear();
        elapsed = 0;
    }

    private void FindParts()
    {
        foreach (var (i, cell) in GetInChildren<ScrollArea>()!.Content!.Object.Children.Index())
            parts.AddRange(cell.Children.Select(part => (part.Transform, i * GapSeconds)));
    }

    private static float GetScale(float part)
    {
        float rest = 1 - Math.Clamp(part, 0, 1);
        return 1 - (1 + Overshoot) * rest * rest * rest + Overshoot * rest * rest;
    }
}
