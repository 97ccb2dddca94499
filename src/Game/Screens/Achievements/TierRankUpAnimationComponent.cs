/*
 * Shows a level number, plays an animation sequence and hides its object when that ends; handlers
 * can change the number or count it up.
 */
using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Celebrates that the player has reached the next level of something, and then hides itself.</summary>
public sealed class TierRankUpAnimationComponent : UIComponentBase
{
    [Stored] private GenericWaitAnimationController _Animation = null!;
    [Stored] private Label _Number = null!;

    public int Level { get; private set; }

    public void ShowRankUpAnimation(int level)
    {
        // IncreaseNumber counts on from here: after a start at 4, its first call shows 5.
        Level = level;
        UpdateNumberField(level.ToString(CultureInfo.InvariantCulture));
        _Animation.PlayAnimationSequence(() => Object.SafeSetActive(false));
    }

    /// <summary>
    /// Changes only the label, so a later IncreaseNumber still continues from Level.
    /// </summary>
    [Handler]
    public void UpdateNumberField(string text) => _Number.Text = text;

    [Handler]
    public void IncreaseNumber() => UpdateNumberField((++Level).ToString(CultureInfo.InvariantCulture));
}
