using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the cards of a reward list pop up one after another when they are first seen.</summary>
public sealed class RewardEntrance : Component
{
    private const float GapSeconds = 0.2f;
    private const float PopSeconds = 0.35f;

    /// <summary>How far a card grows beyond its size before it settles.</summary>
    private const float Overshoot = 1.4f;

    private readonly List<Transform> cards = [];
    private float elapsed;

    // The list creates its cells after its window has filled it.
    protected override void OnLateFrame()
    {
        if (cards.Count == 0)
            cards.AddRange(GetInChildren<ScrollArea>()!.Content!.Object.Children.Select(cell => cell.Transform));
        else
            elapsed += Clock.Delta;
        for (int i = 0; i < cards.Count; i++)
            cards[i].Live()?.LocalScale = new Vector3(GetScale((elapsed - i * GapSeconds) / PopSeconds));
        if (cards.Count > 0 && elapsed >= (cards.Count - 1) * GapSeconds + PopSeconds)
            Enabled = false;
    }

    // Cells are used again, so none may stay small.
    protected override void OnDisable()
    {
        foreach (var card in cards)
            card.Live()?.LocalScale = Vector3.One;
        cards.Clear();
        elapsed = 0;
    }

    private static float GetScale(float part)
    {
        float rest = 1 - Math.Clamp(part, 0, 1);
        return 1 - (1 + Overshoot) * rest * rest * rest + Overshoot * rest * rest;
    }
}
