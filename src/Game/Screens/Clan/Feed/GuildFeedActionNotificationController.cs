/*
 * Turns level-up and hero payloads into a heading and a message. Once the sender's profile has
 * arrived, the base class calls UpdateDisplayInfo and then RefreshView, so the texts that
 * SetTypeView writes are ready when the view is drawn.
 */
using Brask.ChatClient;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A member's good news: a new level, or something about a hero.</summary>
public sealed class GuildFeedActionNotificationController : GuildFeedCellBaseController
{
    [Stored] private Label? _RichMessage = null;
    [Stored] private Label? _LevelText = null;

    protected override void RefreshView()
    {
        base.RefreshView();
        // The first refresh comes before the profile, when displayMessage may still hold the text
        // of the cell's previous message.
        _RichMessage.SafeSetText(senderInfo != null ? displayMessage : "");
    }

    protected override void UpdateDisplayInfo()
    {
        base.UpdateDisplayInfo();
        SetTypeView();
    }

    private void SetTypeView()
    {
        // A hero that evolved to 5 stars is told as going from 4 to 5. An unlisted payload empties
        // both texts, so nothing stays from an earlier message.
        string sender = SenderName;
        (displayPlayerName, displayMessage) = _feedItem?.Payload switch
        {
            PlayerLevelUpPayload news => (sender, LocalizeText("ID_GUILD_FEED_CASTLE_LEVELUP_MESSAGE_FORMAT", news.PlayerLevel)),
            GotHighLevelMercPayload news => (
                LocalizeText("ID_GUILD_FEED_MERC_RECEIVED_HEADER_FORMAT", sender),
                LocalizeText("ID_GUILD_FEED_MERC_RECEIVED_MESSAGE_FORMAT", GetHeroName(news), news.Stars)),
            MercAwakenedPayload news => (
                LocalizeText("ID_GUILD_FEED_MERC_AWAKEN_HEADER_FORMAT", sender),
                LocalizeText("ID_GUILD_FEED_MERC_AWAKEN_MESSAGE_FORMAT", GetHeroName(news))),
            MercEvolvedPayload news => (
                LocalizeText("ID_GUILD_FEED_MERC_EVOLVED_HEADER_FORMAT", sender),
                LocalizeText("ID_GUILD_FEED_MERC_EVOLVED_MESSAGE_FORMAT", GetHeroName(news), news.Stars - 1, news.Stars)),
            _ => ("", ""),
        };
        _LevelText.SafeSetText(_feedItem?.Payload is PlayerLevelUpPayload { PlayerLevel: var level } ? $"{level}" : "");
    }

    /// <summary>
    /// A hero who isn't in the game data gives an empty name.
    /// </summary>
    private string GetHeroName(MercNewsPayload news) =>
        Gamedata.Mercenaries.FindByPK(news.GameDataId) is { } hero ? LocalizeText(hero.GetLocalizedName()) : "";
}
