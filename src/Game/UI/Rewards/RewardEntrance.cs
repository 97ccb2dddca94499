using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the cards of a reward list pop up one after another when the list gets new rewards.</summary>
public sealed class RewardEntrance : ListEntrance<Transform>
{
    private const float GapSeconds = 0.2f;

    /// <summary>How far a card grows beyond its size before it settles.</summary>
    private const float Overshoot = 1.4f;

    protected override float Duration => 0.35f;

    public void Restart()
    {
        Enabled = false;
        Enabled = true;
    }

    // Lists place cells by their corner, and a card has to grow from its middle.
    protected override IEnumerable<(Transform Part, float Wait)> FindParts() =>
        GetInChildren<ScrollArea>()!.Content!.Object.Children.Index().SelectMany(cell => cell.Item.Children.Select(part => (part.Transform, cell.Index * GapSeconds)));

    protected override void Show(Transform part, float progress)
    {
        float rest = 1 - progress;
        part.LocalScale = new Vector3(1 - (1 + Overshoot) * rest * rest * rest + Overshoot * rest * rest);
    }
}
