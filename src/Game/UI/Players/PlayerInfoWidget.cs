/*
 * Fills the labels, portrait and experience bar of a card from one UserInfo. Init is the entry
 * that accepts null; SetView writes the labels, then leaves the portrait to ShowLeader and the bar
 * to ShowExperience. No player data is kept, so a change in the player shows only after another
 * call.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A player's card. Each template picks the parts that it shows; trophies, might and influence need markup.</summary>
public sealed class PlayerInfoWidget : UIComponentBase
{
    [Stored] private Image? _PictureFrame = null;
    [Stored] private Image? _Picture = null;

    /// <summary>Shows only the leader's face instead of the whole portrait.</summary>
    [Stored] private bool _RoundedPicture = true;
    [Stored] private Label? _Name = null;
    [Stored] private Label? _CastleName = null;
    [Stored] private Label? _Level = null;
    [Stored] private Label? _Trophies = null;
    [Stored] private Label? _PlayerCode = null;
    [Stored] private Label? _Might = null;
    [Stored] private Label? _Influence = null;
    [Stored] private Image? _XpBar = null;
    [Stored] private Label? _XpText = null;
    [Stored] private SceneObject? _OnlinePip = null;

    /// <summary>
    /// A null player leaves the card as it was.
    /// </summary>
    public void Init(UserInfo? userInfo, bool showOnline)
    {
        if (userInfo != null)
            SetView(userInfo, showOnline);
    }

    public void SetView(UserInfo userInfo, bool showOnline)
    {
        _Name.SafeSetText(User.GetDisplayName(userInfo.Nickname) ?? "");
        // Only a nickname with exactly one # yields a code: "Ann#42" shows "#42", while "Ann" and
        // "A#B#C" show nothing.
        _PlayerCode.SafeSetText(userInfo.Nickname.Split('#') is [_, var code] ? "#" + code : "");
        _CastleName.SafeSetText(userInfo.GetCastleName());
        _OnlinePip.SafeSetActive(showOnline && userInfo.Online);
        _Level.SafeSetText($"{userInfo.Level}");
        _Trophies.SafeSetText(Const.INLINE_ICON_TROPHY + GameCurrency.FormatCurrencyValue(userInfo.Influences));
        _Influence.SafeSetText(Const.INLINE_ICON_TROPHY + GameCurrency.FormatCurrencyValue(userInfo.Influences));
        // Places in the party can be null and then add 0.
        _Might.SafeSetText(Const.INLINE_ICON_MIGHT + GameCurrency.FormatCurrencyValue(userInfo.PartyInfo.Sum(hero => hero?.Might ?? 0)));
        ShowLeader(userInfo);
        ShowExperience(userInfo);
    }

    private void ShowLeader(UserInfo player)
    {
        _PictureFrame?.Color = PlayerPortrait.GetFrameColor(player);
        string suffix = _RoundedPicture ? "" : "_card";
        // FindPicture gives null for an empty party, so the default picture of the same variant
        // steps in.
        _Picture?.Sprite = PlayerPortrait.FindPicture(player, suffix) ?? PlayerPortrait.LoadDefault(suffix);
    }

    private void ShowExperience(UserInfo player)
    {
        // Without a bar the experience text is left untouched, too.
        if (_XpBar == null)
            return;
        bool isMaxLevel = player.Level >= Gamedata.PlayerExperience.GetMaxLevel();
        int target = Gamedata.PlayerExperience.GetRequiredXpForLevel(player.Level + 1);
        // At the top level the bar is full whatever the XP. Below it, 150 of 200 XP gives 0.75;
        // without the cast, integer division would make that 0. A target of 0 gives an empty bar
        // instead of a division by zero.
        _XpBar.Amount = isMaxLevel ? 1 : target > 0 ? (float)player.XP / target : 0;
        _XpText.SafeSetText(isMaxLevel ? LocalizeText("ID_GLOBAL_MAXLEVELREACHED") : LocalizeText("ID_PLAYER_CARD_XP", player.XP, target));
    }
}
