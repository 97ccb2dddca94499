/*
 * Fills one row with a player's name, level, clan and picture, and remembers that player so that a
 * tap asks to unmute the one on show.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A muted player, who can be heard again.</summary>
public sealed class MutedPlayerCellController : UIComponentBase
{
    public sealed class Config
    {
        public UserInfo User = new();
    }

    [Stored] private Label? _PlayerNameText = null;
    [Stored] private Label? _PlayerLevelText = null;
    [Stored] private Label? _PlayerClanText = null;
    [Stored] private Image? _Image = null;

    private Config? _config;

    public void Init(Config? config)
    {
        // A null config leaves the texts and the remembered player as they were.
        if (config == null)
            return;
        _config = config;
        var player = config.User;
        _PlayerNameText.SafeSetText(player.Nickname);
        _PlayerLevelText.SafeSetText($"{player.Level}");
        _PlayerClanText.SafeSetText(player.GuildName);
        // The default portrait stands in when no picture is found.
        _Image?.Sprite = PlayerPortrait.FindPicture(player) ?? PlayerPortrait.LoadDefault();
    }

    [Handler]
    public void OnClick()
    {
        if (_config?.User is not { } player)
            return;
        // Unmuting closes the window, so the text is made before.
        string text = LocalizeText("ID_PLAYER_IS_NO_LONGER_MUTED_CALLOUT_TEXT", RichText.Quote(player.Nickname));
        // The callout is passed on as a callback, so it doesn't appear just because the row was
        // tapped.
        ChatMessageListController.AskToUnmute(player.Id, () => GlobalCalloutsController.ShowInMiddle(text));
    }
}
