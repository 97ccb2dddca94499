using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The influence that one side of a siege has won or lost, and its might.</summary>
public sealed class SiegeHistoryRewardsWidget : Component
{
    private const string PLUS = "+";
    private const string MINUS = "-";

    [Stored] private Label RewardsText = null!;

    /// <summary>How many blanks stand before the might.</summary>
    [Stored] private int RewardsSpaces = 2;

    /// <param name="might">0 is not shown.</param>
    public void Init(int influence, int might)
    {
        string sign = influence > 0 ? PLUS : influence < 0 ? MINUS : "";
        string mightText = might != 0 ? $"{new string(' ', RewardsSpaces)}{Const.INLINE_ICON_MIGHT}{might}" : "";
        RewardsText.Text = $"{sign}{Const.INLINE_ICON_TROPHY}{Math.Abs(influence)}{mightText}";
    }
}
