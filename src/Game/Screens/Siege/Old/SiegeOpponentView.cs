/*
 * Writes an opponent's name and influence into two optional labels.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An opponent's name and influence.</summary>
public sealed class SiegeOpponentView : Component
{
    [Stored] private Label? NicknameText = null;
    [Stored] private Label? TrophiesText = null;

    public void Init(UserInfo opponent)
    {
        // A missing display name becomes an empty text.
        NicknameText.SafeSetText(User.GetDisplayName(opponent.Nickname) ?? "");
        TrophiesText.SafeSetText(Const.INLINE_ICON_TROPHY + opponent.Influences);
    }
}
