/*
 * Fills item cards, leaderboard rows, guild banners and player cards with data and reads back what
 * they show. Each test places one prefab and sets it directly. Several give missing or unknown
 * values, since a cell must still reach a usable state with them. Where a cell logs an error on
 * such values, the test reads Errors, as the base class would otherwise fail it.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Widgets;

public sealed class CellTests : UITest
{
    [Fact]
    public void An_item_opens_its_tooltip_unless_its_owner_takes_the_click()
    {
        var card = Place<ItemInfoWidget>(Const.ITEM_CARD_PREFAB);
        var item = Consumables.FindItemByKey("item_potion_large", 3)!;
        IConsumable? clicked = null;
        card.SetItem(item, chosen => clicked = chosen);
        Tap("Grandmother's Broth");
        Assert.Same(item, clicked);
        Assert.Null(Find<RewardItemTooltipWidget>());

        // Setting the card again replaces the handler; with null the click falls to the card's own
        // tooltip.
        card.SetItem(item, null);
        Tap("Grandmother's Broth");
        Until(() => Shows("Wakes the fallen heroes"));
        Assert.True(Shows("×3"));
    }

    [Fact]
    public void A_bonus_drop_says_so_and_an_unknown_store_icon_is_ready_all_the_same()
    {
        var card = Place<ItemInfoWidget>(Const.ITEM_CARD_PREFAB);
        card.SetItem(new ProductDrop { Type = "RECIPE", Key = "item_potion_large", Extra = 1 }, null);
        Assert.Equal("Bonus", Text("TopText"));
        Assert.Null(Text("BottomText"));

        card.Set(new() { Id = "nonsense" }, isInteractable: true, default);
        // An unknown id is logged, but the card still reports ready, so nobody waits for it
        // forever.
        Assert.True(card.IsReady);
        Assert.Contains(Errors, error => error.Contains("id nonsense is not a consumable"));
    }

    [Fact]
    public void A_reused_leaderboard_row_keeps_nothing_of_its_last_entry()
    {
        var row = Place<LeaderboardListBaseCell>(Const.GLOBAL_DIR + "LeaderboardCell");
        row.Init(new() { Rank = 3, MainName = "Ingrid#2041", SubName = "Lamps", Score = 1200, ScoreFormat = "{0:N0} pts", TimeText = "4:20" });
        // The main name is cut at the '#', and the score goes through its format with thousands
        // separated.
        Assert.Equal(["3", "Ingrid", "Lamps", "4:20", "1,200 pts"], ScreenState.Labels.Select(label => label.Text));

        // This entry has no rank, clan, time or score. Rank and clan get substitutes, while the
        // labels of time and score must disappear. The name equals a text key and is still shown
        // as it is.
        row.Init(new() { MainName = "ID_BACK", ShowScore = false });
        Assert.Equal(["--", "ID_BACK", "No clan"], ScreenState.Labels.Select(label => label.Text));
    }

    [Fact]
    public void A_banner_shares_its_shape_and_hides_only_a_missing_layer()
    {
        var banner = Place<GuildBannerController>(Const.GUILD_BANNER_PREFAB);
        banner.Init(GuildBannerController.GetBannerConfigFromGuild(new() { Icon = "unknown", IconShape = "guild_bg_flag_2", SecondaryColor = "#00FF0000" }));

        Image Layer(string name) => banner.Object.Child(name)!.Get<Image>()!;
        // The shape's suffix _2 is dropped, so variants use the sprite of guild_bg_flag.
        Assert.Same(UIPrefabsManager.LoadSprite(Const.GUILDS_ICONS_DIR + "Shape/guild_bg_flag"), Layer("_Banner").Sprite);
        // No primary colour was given, so the banner is blue. The secondary colour has alpha 00
        // but is drawn opaque. Only the icon, whose sprite is unknown, is made invisible.
        Assert.Equal((new Color(0, 0, 1), new Color(0, 1, 0), 0f), (Layer("_Banner").Color, Layer("_Detail").Color, Layer("_Icon").Alpha));
        Assert.NotEmpty(Errors);
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(999, 0, 1)]
    public void A_player_card_shows_names_literally_and_never_divides_by_zero(int level, int xp, float fill)
    {
        var card = Place<PlayerInfoWidget>("Tests/PlayerCard");
        card.Init(new() { Nickname = "ID_BACK#12", Level = level, XP = xp }, showOnline: true);
        // The nickname is split at '#', and the part before it is not translated although it looks
        // like a key.
        Assert.Equal(("ID_BACK", "#12", Const.INLINE_ICON_MIGHT + "0"), (Text("Name"), Text("PlayerCode"), Text("Might")));
        // Level 1 without XP is an empty bar; level 999 gives a full one even with 0 XP.
        Assert.Equal(fill, card.GetInChildren<Image>()!.Amount);
    }
}
