/*
 * Plays the upgrades of the hero page by taps and key presses: enhance, evolve, promote, awaken
 * and enchant. OpenPage picks a hero and opens its page at one tab; the test then fills the slots,
 * presses the button, and in most cases ends with CloseSummary. Outcomes are read from the
 * client's hero object, from the texts on screen and, in several tests, from the stored player
 * through Stored. The hero object is taken before the upgrade and read again after it, so whatever
 * must be compared, such as level or coins, is copied into a local before the button is pressed.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using TabName = Brask.Sarvik.UI.CharacterInfoController.TabName;

namespace Brask.Tests.Heroes;

/// <summary>Each upgrade as the player does it, from the hero's page to the closed summary.</summary>
public sealed class UpgradeScreenTests : HubTest
{
    /// <summary>
    /// Fetches the list again at each access, so an assert after an upgrade sees who is left then.
    /// </summary>
    private static List<UserMercenary> Heroes => Get<MercenaryManager>().UserMercenaries.Mercenaries!;

    [Fact]
    public void Enhancing_gives_the_previewed_level_and_uses_up_the_materials()
    {
        var hero = OpenPage(TabName.Enhance, (hero, stage) => hero.Level < stage.MaxLevel);
        // A stronger material would raise a question that nothing here answers, hence a card of
        // level 1.
        var material = TapCard(Find<EnhanceTab>()!, card => card.UserMercenary is { Level: 1 } other && !other.HasEquippedTalismans());
        var stage = Tables.Evolution.FindByPK(hero.EvoId)!;
        // Has to be worked out before the press, because it starts from the level the hero has
        // now.
        var preview = EnhancementPreview.Create(hero, stage, [material]);
        Assert.Equal("1/8", Text("SlotsText"));
        int level = hero.Level, coins = GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Soft);

        Tap("EnhanceButton");
        CloseSummary<EnhanceSummaryController>();

        Assert.Equal(level + preview.LevelsGained, hero.Level);
        Assert.Equal(coins - preview.Price, GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Soft));
        Assert.DoesNotContain(material, Heroes);
        // Compares the stored hero with the client's, so a level raised only on the client fails
        // here.
        Assert.Equal(hero.Level, Stored(player => player.GetHero(hero.ID).Level));
    }

    [Fact]
    public void A_refused_enhancement_leaves_the_choice_as_it_was()
    {
        var hero = OpenPage(TabName.Enhance, (hero, stage) => hero.Level < stage.MaxLevel);
        var material = TapCard(Find<EnhanceTab>()!, card => !card.UserMercenary!.HasEquippedTalismans());
        // Locks the material only after it was picked, and through Stored, so the page still
        // offers it and the refusal comes as the answer to the request.
        Stored(player => player.GetHero(material.ID).Locked = true);
        int level = hero.Level;

        Tap("EnhanceButton");
        Until(() => Find<AlertController>() != null);

        Assert.Equal("1/8", Text("SlotsText"));
        Assert.Equal(level, hero.Level);
        Assert.Contains(material, Heroes);
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void A_stronger_hero_is_not_used_up_without_a_question()
    {
        var hero = OpenPage(TabName.Enhance, (hero, stage) => hero.Level < stage.MaxLevel);
        // Picks a card of more might than the hero itself, which is what brings up the question.
        var stronger = TapCard(Find<EnhanceTab>()!, card =>
            !card.UserMercenary!.HasEquippedTalismans() && MightUtility.GetMight(card.UserMercenary) > MightUtility.GetMight(hero));
        var lamp = TapCard(Find<EnhanceTab>()!, card => card.UserMercenary is { GID: "idol_xp_large" });
        Tap("EnhanceButton");
        UntilFront<AlertController>();
        // The question lists both materials, and either order will do: "A, B" passes as well as
        // "B, A".
        Assert.True(Shows($"{stronger.LocalizedCustomName}, {lamp.LocalizedCustomName}") || Shows($"{lamp.LocalizedCustomName}, {stronger.LocalizedCustomName}"));
        // Escape declines, so nothing may be used up. The wait until idle gives a wrongly sent
        // request time to take effect before the assert.
        PressKey(Key.Escape);
        Until(() => Find<AlertController>() == null);
        UntilIdle();
        Assert.Contains(stronger, Heroes);

        // No card is tapped again here: the second press works only if the choice has outlived the
        // declined question.
        Tap("EnhanceButton");
        UntilFront<AlertController>();
        Tap("Send home");
        CloseSummary<EnhanceSummaryController>();
        Assert.DoesNotContain(stronger, Heroes);
    }

    [Fact]
    public void Nobody_reaches_the_very_last_level_with_weak_skills_without_a_question()
    {
        // Only the ID is kept, and OpenPage looks the hero up after Arrange. It skips members of
        // the main party, so such a hero must be ruled out here already.
        string id = Heroes.First(hero => hero is { Level: 60, Skills.Count: > 1 } && !Get<PartyManager>().IsMercenaryInMainParty(hero.ID)).ID;
        Arrange(player =>
        {
            // Puts the hero one point short of level 60: if level 59 needed 500 points, it would
            // have 499, and a gain of a single point would do.
            var almostThere = player.GetHero(id);
            (almostThere.Level, almostThere.Xp) = (59, Tables.Evolution.FindByPK(almostThere.EvoId)!.GetXpForLevelUp(59) - 1);
        });
        var hero = OpenPage(TabName.Enhance, (hero, _) => hero.ID == id);
        TapCard(Find<EnhanceTab>()!, card => card.UserMercenary is { GID: "idol_xp_large" });
        Tap("EnhanceButton");
        UntilFront<AlertController>();
        Assert.True(Shows("the highest level there is"));
        AcceptOffer();
        CloseSummary<EnhanceSummaryController>();
        Assert.Equal(60, hero.Level);
    }

    [Fact]
    public void A_closed_evolve_page_gets_no_further_picks()
    {
        OpenPage(TabName.Evolve, (hero, stage) => hero.Level >= stage.MaxLevel && stage.Level == 1);
        // Shows that the open page does listen for picks; without this, the null at the end would
        // prove nothing.
        Assert.NotNull(Get<CharacterCardContextProvider>().SingleCharacterSelection);
        Find<CharacterInfoController>()!.OnBackButton();
        Until(() => Find<CharacterInfoController>() == null);
        Assert.Null(Get<CharacterCardContextProvider>().SingleCharacterSelection);
    }

    [Fact]
    public void Evolving_takes_the_heroes_in_the_places_and_shows_the_new_skill()
    {
        // A first-stage hero at its level cap can evolve, and the stage of 2 asserted below
        // follows from starting at 1.
        var hero = OpenPage(TabName.Evolve, (hero, stage) => hero.Level >= stage.MaxLevel && stage.Level == 1);
        EvolveWith(_ => true);
        Until(() => Find<Sarvec.UI.SkillUnlockWindowController>() != null);
        Find<Sarvec.UI.SkillUnlockWindowController>()!.OnClick();
        Until(() => Find<Sarvec.UI.SkillUnlockWindowController>() == null);
        // The overlay must be gone along with the skill window, before the summary is closed.
        Assert.False(Get<OverlayController>().Object.Active);
        CloseSummary<EvolveSummaryController>();

        Assert.Equal(2, hero.GetEvoLevel());
        Assert.Equal(hero.EvoId, Stored(player => player.GetHero(hero.ID).EvoId));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_star_lamp_takes_the_place_of_a_hero_also_for_another_lamp(bool isSeenFromTower)
    {
        // Level 10 makes this lamp ready to evolve and also tells it apart from the others with
        // the same GID in the search below.
        Arrange(player => player.Heroes.First(hero => hero.GID == "idol_star").Level = 10);
        var lamp = Heroes.Find(hero => hero is { GID: "idol_star", Level: 10 })!;
        int count = Heroes.Count;
        // Sets another status provider before the page opens; the lamps must remain eligible under
        // it, with the same result.
        if (isSeenFromTower)
            Get<CharacterCardContextProvider>().SetMercenaryStatusProvider(Get<PODManager>());
        // Passes the lamp directly, since the overload that searches takes only heroes whose
        // IsIdol is false.
        OpenPage(TabName.Evolve, lamp);
        EvolveWith(card => card.UserMercenary?.GID == lamp.GID);
        CloseSummary<EvolveSummaryController>();
        // One lamp rises to stage 2 and one is used up, so with 30 heroes before there must be 29
        // after.
        Assert.Equal((2, count - 1), (lamp.GetEvoLevel(), Heroes.Count));
    }

    [Fact]
    public void The_first_perfect_evolution_is_explained_once_its_hero_is_in_front_again()
    {
        // The explanation shows only with the FTE switched on and its ID not among the completed
        // ones, so both are arranged before the page opens.
        VimoBootParams.FTEEnabled = true;
        SettingsManager.Instance!.GetCompletedFteIds().Remove("fte_feature_perfect_evolution_01");
        var hero = OpenPage(TabName.Evolve, (hero, stage) => hero.Level >= stage.MaxLevel && stage.Level == 1);

        Tap(Find<CardSelectionButton>()!.Get<Control>()!);
        // The chosen hero must raise a skill of the target, as that is what makes the evolution
        // perfect. No evolve button is pressed: the text has to appear once the selection has
        // closed.
        TapCard(UntilFront<SingleCharacterSelectionController>(), card =>
            card.UserMercenary is { CastleEquipped: false } other && !other.HasEquippedTalismans() && EnhancementRules.RaisesSkill(other, hero));

        Until(() => Shows("the evolution is perfect"));
    }

    [Fact]
    public void Promoting_raises_the_rarity()
    {
        var hero = OpenPage(TabName.Promote, (hero, _) => hero.Rarity == 4);
        Tap("PromoteButton");
        CloseSummary<PromoteSummaryController>();
        Assert.Equal(5, hero.Rarity);
        // Rarity 5 is the top, so the page must now show its object for that.
        Until(() => Scenes.Find("_MaxRarityReachedObject") is { ActiveInTree: true });
    }

    [Fact]
    public void Promote_takes_no_further_press_while_its_page_is_faded_out()
    {
        var hero = OpenPage(TabName.Promote, (hero, _) => hero.Rarity == 3);
        Tap("PromoteButton");
        // Presses at the button's place until the summary is there. Starting from rarity 3 makes a
        // second promotion visible: one press taking effect gives 4, two would give 5.
        while (Find<PromoteSummaryController>() == null)
            TapOver("PromoteButton");
        CloseSummary<PromoteSummaryController>();
        Assert.Equal(4, hero.Rarity);
    }

    [Theory]
    [InlineData(18)]
    [InlineData(33)]
    public void Quick_clicks_on_Continue_do_not_promote_again(int framesBetween)
    {
        var hero = OpenPage(TabName.Promote, (hero, _) => hero.Rarity == 3);
        Tap("PromoteButton");
        Until(() => Find<PromoteSummaryController>() != null);
        // Clicks four times at the given spacing, so that later clicks fall while the summary is
        // closing or already gone. A click that reached the promote button would raise the rarity
        // from 4 to 5.
        TapRepeatedly("ID_CONTINUE", times: 4, framesBetween);
        UntilLoaded();
        Assert.Equal((4, null), (hero.Rarity, Find<PromoteSummaryController>()));
    }

    [Fact]
    public void Awakening_turns_the_hero_into_its_awakened_self()
    {
        var hero = OpenPage(TabName.ClassTransfer, (hero, _) => hero.GetGameData() is { IsAwakened: false });
        // Read before the press, because the hero's GID changes and GetGameData then returns the
        // awakened hero's data.
        string awakened = hero.GetGameData()!.AwakenTo;
        Tap("ID_AWAKEN_BUTTON");
        CloseSummary<ClassTransferSummaryController>();
        Assert.Equal(awakened, hero.GID);
        Assert.True(Shows(Get<ILocalizationProvider>().Localize(hero.GetGameData()!.GetLocalizedName())));
    }

    [Theory]
    [InlineData(TabName.ClassTransfer, "ID_AWAKEN_BUTTON")]
    [InlineData(TabName.Promote, "PromoteButton")]
    public void Whoever_keeps_pressing_Escape_sees_the_summary_and_then_the_hero(TabName page, string button)
    {
        OpenPage(page, (hero, _) => page == TabName.Promote ? hero.Rarity == 4 : hero.GetGameData() is { IsAwakened: false });
        var details = Find<CharacterInfoController>()!;
        Tap(button);
        bool hasSummary = false;
        // Runs through two phases: until a summary appears, and then until it is gone. Without
        // hasSummary the loop would end at once, as there is no summary right after the tap.
        while (!hasSummary || Find<BaseSummaryController>() != null)
        {
            hasSummary |= Find<BaseSummaryController>() != null;
            PressKey(Key.Escape);
            // Checked after each press: Escape may neither close the hero's page beneath nor raise
            // an alert.
            Assert.Equal((false, null), (details.IsClosing, Find<AlertController>()));
        }
        Until(CanGoBack);
    }

    [Fact]
    public void A_screen_after_an_interrupted_upgrade_has_its_top_bar()
    {
        OpenPage(TabName.ClassTransfer, (hero, _) => hero.GetGameData() is { IsAwakened: false });
        Tap("ID_AWAKEN_BUTTON");
        UntilIdle();
        // Lets the awakening run for a while and then leaves without closing its summary, so the
        // next screen has to bring the back button to life again.
        Frame(30);
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Settings);
        UntilFront<SettingsController>();
        Until(CanGoBack);
    }

    [Fact]
    public void Enchanting_and_trying_again_replace_the_enchantment()
    {
        var hero = OpenPage(TabName.Enchantments, (hero, _) => hero.WeaponEnchantment == null);
        Tap("ID_ENCHANTMENT_CHOOSE");
        UntilFront<ScrollSelectController>();
        Tap(Find<UIEnchantmentCardView>()!.Get<Control>()!);
        Tap("ID_ENCHANTMENT_USE");
        // Keeps this very window, so that the wait further down can tell when it is destroyed.
        var summary = UntilFront<EnchantmentSummaryController>();
        Assert.NotNull(hero.WeaponEnchantment);

        Tap("ID_ENCHANTMENT_REROLL");
        // Waits for the client's hero to carry the new enchantment with its count of one reroll,
        // not merely for the button to react.
        Until(() => hero.WeaponEnchantment is { Rerolls: 1 });
        UntilLoaded();
        Tap("ID_ENCHANTMENT_KEEP");
        Until(() => summary.Destroyed);
        // Looks the name up by the present Id, since the reroll may have brought another
        // enchantment.
        Assert.True(Shows(Get<ILocalizationProvider>().Localize(Tables.WeaponEnchantments.FindByPK(hero.WeaponEnchantment.Id)!.Name)));
    }

    [Fact]
    public void Each_quality_of_an_enchantment_says_what_it_does()
    {
        OpenPage(TabName.Enchantments, Heroes.First(hero => hero.WeaponEnchantment != null));
        var widget = Find<EnchantmentWidget>()!;
        foreach (var enchantment in Tables.WeaponEnchantments.Items)
        {
            // Uses each index of Mods as a quality and gathers the texts in a set, where equal
            // ones fall together: three qualities with two equal texts leave 2 and fail. ToHashSet
            // also makes the lazy Select run here.
            var texts = enchantment.Mods.Select((_, quality) =>
            {
                widget.Init(new() { Id = enchantment.Id, Quality = quality });
                return widget.Object.FindDescendant("_Description")!.Get<Label>()!.Text;
            }).ToHashSet();
            Assert.Equal(enchantment.Mods.Count, texts.Count);
        }
    }

    private static bool CanGoBack() => Get<GlobalBackButtonController>().GetInChildren<ButtonBaseController>()!.CanBeClicked();

    /// <summary>
    /// Finds the first hero outside the main party that is no idol and meets the condition, which
    /// also gets the data of the hero's current stage. First throws if the player has none, so a
    /// new condition needs a match in the preset.
    /// </summary>
    private UserMercenary OpenPage(TabName page, Func<UserMercenary, EvolutionData, bool> isWanted)
    {
        var party = Get<PartyManager>();
        var hero = Heroes.First(hero => hero.GetGameData() is { IsIdol: false } && !party.IsMercenaryInMainParty(hero.ID) && isWanted(hero, Tables.Evolution.FindByPK(hero.EvoId)!));
        OpenPage(page, hero);
        return hero;
    }

    /// <summary>
    /// Opens the page and then calls Init on it again to choose the tab. Find directly follows
    /// ShowPartyMode, so the page must exist by then; the waits afterwards hold the test until it
    /// is in front and its model has loaded.
    /// </summary>
    private void OpenPage(TabName page, UserMercenary hero)
    {
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo, UserMercenary = hero });
        Find<CharacterInfoController>()!.Init(new() { UserMercenary = hero, ModeReturn = true, SelectedTab = page, HasSelectedTab = true });
        UntilFront<CharacterInfoController>();
        Until(() => Find<CharacterInfoController>()!.ModelWidget.CharacterModel != null);
    }
}
