/*
 * Checks the notices that slide over the hub for experience, level-ups, currency and new items.
 * Most tests hand a configuration to the global notifier queue through Queue and read the labels
 * of the notice that appears; others go through the user manager or CurrencyNotifier, which make
 * the notices themselves. The queue shows one notice after another, so the tests wait for one to
 * go before they look for the next.
 */
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Hub;

public sealed class NoticeTests : HubTest
{
    [Fact]
    public void Experience_over_two_levels_is_summed_and_comes_before_the_level_up()
    {
        var closed = Heard(GameEventsConstants.ON_LEVEL_UP_NOTIFIER_CLOSED);
        Queue(Const.PLAYER_XP_WIDGET_PREFAB, new PlayerXPNotifier.Config { OldLevel = 6, NewLevel = 8, OldXp = 10, NewXp = 25 });
        Queue(Const.PLAYER_LEVELUP_WIDGET_PREFAB, new PlayerLevelUpNotifier.Config { OldLevel = 6, NewLevel = 8 });
        // From 10 points at level 6 to 25 points at level 8: the requirement of level 7 less 10,
        // plus the requirement of level 8, plus 25, which is both requirements plus 15.
        int gained = Tables.PlayerExperience.GetRequiredXpForLevel(7) + Tables.PlayerExperience.GetRequiredXpForLevel(8) + 15;
        Assert.Equal($"+ {gained} XP", Text("GainedText"));
        // Both notices are queued by now, but the second may not exist while the first is on
        // screen.
        Assert.Null(Find<PlayerLevelUpNotifier>());

        Until(() => Find<PlayerLevelUpNotifier>() != null);
        Assert.Equal("6", Text("LevelText"));
        Assert.True(HubMode.WorldPanCam!.DisableMovement());
        // The number climbs from 6 to 8 while the button is still locked, so the final level is
        // read only once the button can be pressed.
        Until(() => Scenes.Find("_ContinueButton")!.Get<ButtonBaseController>()!.Interactable);
        Assert.Equal("8", Text("LevelText"));
        // The closing tag and line break tie the match to a name below its heading, so the same
        // word elsewhere on the screen does not count.
        Assert.True(Shows("</size>\nSiege") && Shows("</size>\nThe Castle") && !Shows("</size>\nArena"));

        PressKey(Key.Space);
        Until(() => Find<PlayerLevelUpNotifier>() == null);
        Assert.Single(closed);
        Assert.False(HubMode.WorldPanCam.DisableMovement());
    }

    [Fact]
    public void What_has_no_requirements_is_not_new_at_a_level_up()
    {
        Queue(Const.PLAYER_LEVELUP_WIDGET_PREFAB, new PlayerLevelUpNotifier.Config { OldLevel = 1, NewLevel = 2 });
        Assert.NotNull(Find<PlayerLevelUpNotifier>());
        Assert.Null(Find<UILevelUpCastleUnlocksView>());
        Assert.Null(Find<UILevelUpCastleUpgradesView>());
    }

    [Fact]
    public void The_gauge_is_full_at_the_top_level()
    {
        // There is no further level to measure progress against here, so the gauge has to be full
        // even though no experience is given.
        int top = Tables.PlayerExperience.GetMaxLevel();
        Queue(Const.PLAYER_XP_WIDGET_PREFAB, new PlayerXPNotifier.Config { OldLevel = top, NewLevel = top });
        Assert.Equal(1, Scenes.Find("_Gauge")!.Get<Image>()!.Amount);
    }

    [Theory]
    [InlineData(Const.CURRENCY_NOTIF_PREFAB)]
    [InlineData(Const.PLAYER_XP_WIDGET_PREFAB)]
    [InlineData(Const.PLAYER_LEVELUP_WIDGET_PREFAB)]
    public void A_refused_configuration_lets_the_queue_go_on(string template)
    {
        // This creates a plain BaseConfig, which is not the Config that each of these notifiers
        // needs. It must be dropped with one error, and the valid notice behind it must still
        // appear.
        Queue(template, new());
        Queue(Const.CURRENCY_NOTIF_PREFAB, new CurrencyNotifier.Config { OldSc = 7, NewSc = 7 });
        Frame(2);

        Assert.Contains("Invalid config for ", Assert.Single(Errors));
        Assert.Equal("7", Text("ScText"));
    }

    [Fact]
    public void A_gain_counts_up_and_items_that_come_too_late_get_a_notice_of_their_own()
    {
        var gain = new CurrencyNotifier.Config { OldSc = 10, NewSc = 50, OldHc = 9, NewHc = 4 };
        Queue(Const.CURRENCY_NOTIF_PREFAB, gain);
        var first = Find<CurrencyNotifier>()!;
        // Only a gain is counted up: soft currency starts at the old 10, while the fall from 9 to
        // 4 shows the 4 at once.
        Assert.Equal(("10", "4"), (Text("ScText"), Text("HcText")));

        // After 40 frames the first notice is already running, so the two items wait for a second
        // one, which they share under a general title.
        Frame(40);
        CurrencyNotifier.AddInventoryNotification(new CurrencyNotifier.NewItem("Lamp Oil"));
        CurrencyNotifier.AddInventoryNotification(new CurrencyNotifier.NewItem("Night Salt"));
        Until(() => Text("ScText") == "50");
        Until(() => first.Destroyed);
        Until(() => Shows("New in your bags"));
        var second = Find<CurrencyNotifier>()!;
        Until(() => second.Destroyed);
        Assert.Null(Find<CurrencyNotifier>());

        // One thing alone is named.
        CurrencyNotifier.AddInventoryNotification(new CurrencyNotifier.NewItem("Lamp Oil"));
        Until(() => Shows("Lamp Oil"));
    }

    [Fact]
    public void Currency_that_has_just_come_counts_up_from_what_the_player_had()
    {
        // The change is made on a clone, because the notice needs the difference between the old
        // and the new stat; editing the held object would make both the same.
        var stat = Stat.Clone();
        (int before, stat.FreeSoftCurrency) = (Stat.SoftCurrency, stat.FreeSoftCurrency + 500);
        Get<UserManager>().UpdateStat(stat);
        Assert.Equal($"{before:N0}", Text("ScText"));
        Until(() => Text("ScText") == $"{before + 500:N0}");
    }

    [Fact]
    public void A_notice_that_has_waited_shows_nothing_that_the_player_no_longer_has()
    {
        // With the premium currency paid away, the notice below that claims 100 must show the real
        // 0.
        Arrange(player => player.Pay("hc", player.Stat.TotalPremiumCurrency));
        EnterHub();
        var used = new CurrencyNotifier.NewItem("Used", "item_used");
        // The player does not own this item, so a notice with nothing else in it is not shown at
        // all. In the next one it is left out and Night Salt remains.
        Queue(Const.CURRENCY_NOTIF_PREFAB, new CurrencyNotifier.Config { HasNewInventory = true, NewItems = [used] });
        Frame(2);
        Assert.Null(Find<CurrencyNotifier>());

        Queue(Const.CURRENCY_NOTIF_PREFAB, new CurrencyNotifier.Config { OldHc = 100, NewHc = 100, HasNewInventory = true, NewItems = [used, new("Night Salt")] });
        Assert.Equal("0", Text("HcText"));
        Until(() => Shows("Night Salt"));
    }

    private static void Queue(string template, BaseNotifier.BaseConfig config) =>
        Get<GlobalNotifierManager>().AddNotification(new() { ModesToShow = [GameModeManager.GameModeType.HubMode], Prefab = template, Config = config });
}
