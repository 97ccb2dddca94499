/*
 * Drives the hero details window, and in one test the codex window, through taps, keys and direct
 * calls, then compares what is shown with the client's data or the stored player. The tests about
 * a single hero mostly choose him with FindHero, change what the case needs, and then call
 * OpenDetails, which returns once his model stands on the stage. Work runs over several frames, so
 * an action is usually followed by a wait before anything is asserted. The static properties fetch
 * their object anew at each access and hold nothing between tests.
 */
using System.Numerics;
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Sarvec.UI;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Heroes;

public sealed class HeroDetailsTests : HubTest
{
    private static MercenaryManager Heroes => Get<MercenaryManager>();

    private static ICastleEditManager Castle => Get<ICastleEditManager>();

    /// <summary>
    /// Looked up at each access and not checked for null, so it can't be used once the window has
    /// closed. The tests wait on Find instead after OnBackButton.
    /// </summary>
    private static CharacterInfoController Details => Find<CharacterInfoController>()!;

    [Fact]
    public void Lock_skill_and_name_are_saved()
    {
        // A second skill is needed because the test equips Skills index 1 later. First throws when
        // no hero of the test player fits, so a change to his data shows up here.
        var hero = FindHero(hero => hero is { Awakening: 1, Skills.Count: > 1 } && hero.GetEvoLevel() == 6);
        OpenDetails(hero);
        Tap(Find<TopBarLockController>()!.Get<ButtonBaseController>()!);
        Tap("ID_HERO_RENAME");
        UntilFront<RenameMercenaryController>();
        Type("UsernameInputField", "Ilse");
        Tap("ID_BUTTON_CONFIRM");
        // His sheet has it. The title still tells who he is.
        Until(() => Find<RenameMercenaryController>() == null && Shows("Ilse"));
        Assert.True(Shows(Texts.Localize(hero.GetGameData()!.LocalizationName)));

        Tap(Scenes.All<TopBarTabButton>().Single(tab => tab.GetInChildren<Label>()!.Text == "Skills").Get<ButtonBaseController>()!);
        Frame(30);
        var second = Scenes.All<SkillInfoWidget>().Skip(1).First();
        Tap(second.GetInChildren<ButtonBaseController>()!);
        // One that works by itself can't be chosen.
        Scenes.All<SkillTab>().Single().OnClickSkill(
            hero.Skills.First(skill => Tables.Skills.FindByPK(skill.Id)!.Activation == Simulation.SimSkillData.ActivationTypes.PASSIVE));
        // The passive skill was passed straight to the click handler, past any disabled button,
        // and the earlier choice must have survived it. Single also fails if two skills, or none,
        // are marked as equipped.
        Assert.Equal(hero.GetGameData()!.SkillIDs[1], hero.Skills.Single(skill => skill.Equipped).Id);

        Details.OnBackButton();
        Until(() => Find<CharacterInfoController>() == null);
        // The window may close before its requests are answered. Reading the stored player earlier
        // could find the old lock, name or skill.
        UntilIdle();
        var saved = Stored(player => player.GetHero(hero.ID));
        Assert.Equal((true, "Ilse", hero.GetGameData()!.SkillIDs[1]), (saved.Locked, saved.CustomName, saved.Skills.Single(skill => skill.Equipped).Id));
    }

    /// <summary>
    /// The expected power rises by 24 points a level: 240 at level 1, 240 + 3 * 24 = 312 at level 4
    /// and 240 + 4 * 24 = 336 at level 5.
    /// </summary>
    [Theory]
    [InlineData(1, "for 240%", true)]
    [InlineData(4, "for 312%", true)]
    [InlineData(5, "for 336%", false)]
    public void A_skill_tells_what_it_does_at_its_level_and_whether_it_can_rise(int level, string power, bool staysBehind)
    {
        var hero = FindHero(hero => hero.Skills[0].Id == "ember_slash" && hero is { Level: 60 });
        // Set before the window opens, so that its texts are built from this level.
        hero.Skills.ForEach(skill => skill.Level = level);
        OpenDetails(hero);
        Tap(Scenes.All<TopBarTabButton>().Single(tab => tab.GetInChildren<Label>()!.Text == "Skills").Get<ButtonBaseController>()!);
        Until(() => Shows(power));
        Assert.Equal(staysBehind, Shows("nothing left to learn"));
    }

    [Fact]
    public void A_defender_with_talismans_is_sold_after_two_warnings()
    {
        var hero = FindHero(_ => true);
        var talismans = Get<TalismanManager>();
        Call<EquipTalismanResponse>(done => talismans.EquipTalisman(talismans.GetAllTalismans().First(talisman => talisman.EquippedOn == "").Id, hero.ID, done));
        // The castle place is given locally first and then sent with Save. Both it and the
        // talisman must be in place before the sale, as each calls up one of the two warnings.
        Castle.LocalEquipMercenary(Tables.CastleTalentSlots.FindByType(0)[0].ID, hero.ID);
        Call(Castle.Save);
        OpenDetails(hero);

        Tap("ID_HERO_SELL");
        UntilFront<CharacterCastleEquippedPopupController>();
        Tap("ID_HERO_CASTLE_RELIEVE");
        var talismanWarning = UntilFront<CharacterTalismanEquippedPopupController>();
        // The second warning appears after he has been relieved, so by now the castle must have
        // let him go, though nothing is sold yet.
        Assert.False(Get<ICastleManager>().IsMercenaryInCastleParty(hero.ID));
        talismanWarning.OnClickAccept();
        UntilFront<SellMercenaryController>().OnClickSell();
        Until(() => !Heroes.HasMercenary(hero.ID) && Find<CharacterInfoController>() == null);
    }

    [Fact]
    public void Who_wears_no_whole_set_is_told_what_the_begun_one_brings()
    {
        var hero = FindHero(_ => true);
        var talismans = Get<TalismanManager>();
        var talisman = talismans.GetAllTalismans().First(talisman => talisman.EquippedOn == "");
        Call<EquipTalismanResponse>(done => talismans.EquipTalisman(talisman.Id, hero.ID, done));
        OpenDetails(hero);

        TapOver("_SetInfoButton");

        // The expected text comes from the set of the very talisman that was put on, so the test
        // holds whichever one the list offers first.
        string bonus = Texts.Localize(Tables.TalismanSets.FindByPK(talisman.GetGameData()!.SetId)!.SetBonusLoc);
        Until(() => GlobalCalloutsController.CurrentCallout?.Text == bonus);
    }

    [Fact]
    public void Pressing_again_on_a_slow_connection_does_not_sell_twice()
    {
        var hero = FindHero(_ => true);
        // Holds back the answer to the sale until SetResult is called, which keeps the request
        // under way during the further presses. The delay has to be registered before the first
        // press sends anything.
        var answer = new TaskCompletionSource();
        Server.Faults.Next("/user-mercenary/disenchant", FaultStage.Answer, Fault.DelayUntil(answer.Task));
        OpenDetails(hero);
        Tap("ID_HERO_SELL");
        UntilFront<SellMercenaryController>();
        Tap("ID_HERO_SELL");
        Frame(Client.Client.SLOW_CONNECTION_THRESHOLD + 1, seconds: 1);
        TapOver("ID_HERO_SELL");
        bool alive = false;
        // An answered heartbeat shows that other calls still get through while the sale is
        // waiting. The last press follows it, so it falls into a connection that has just proved
        // alive.
        Connection.HeartbeatCall((_, _) => alive = true);
        Until(() => alive);
        TapOver("ID_HERO_SELL");
        answer.SetResult();
        // The hero being gone is not enough: a loading state left over from one of the extra
        // presses would still block the screen.
        Until(() => !Heroes.HasMercenary(hero.ID) && !ScreenState.IsLoading);
    }

    [Theory]
    [InlineData(false, "Heroes of your first party stay.")]
    [InlineData(true, "This hero is locked. You asked for that.")]
    public void A_hero_of_the_party_or_a_locked_one_cannot_be_sold_and_the_button_says_so(bool isLocked, string reason)
    {
        // FindHero skips locked heroes and those HeroSale refuses, so in the locked case the lock
        // set below is the one reason against the sale. In the other case the reason is his place
        // in the main party.
        var hero = isLocked ? FindHero(_ => true) : Get<PartyManager>().GetMainParty(includeEmpty: false)[0]!;
        hero.Locked = isLocked;
        OpenDetails(hero);

        Tap("ID_HERO_SELL");

        Until(() => Shows(reason));
        Assert.Null(Find<SellMercenaryController>());
    }

    [Fact]
    public void The_last_hero_asked_for_stands_on_the_stage_and_can_be_turned()
    {
        OpenDetails(FindHero(_ => true));
        // The second Init comes without waiting for the first. The frames below give the overtaken
        // hero time to arrive, and the exact list then proves that he was not put on the stage as
        // well.
        foreach (string id in (string[])["tove_evil", "eskil_water"])
            Details.ModelWidget.Init(new() { MercenaryDataID = id });
        Until(() => Details.ModelWidget.Actor != null);
        Frame(30);
        Assert.Equal(["eskil_water"], Scenes.All<ActorFrontEndController>().Select(actor => actor.Data!.ID));

        // It follows the hand: its front turns to the right.
        float right = Details.ModelWidget.CharacterModel!.Transform.Forward.X;
        Hand.Drag(Details.ModelWidget.Rect, new(150, 0));
        Until(() => Details.ModelWidget.CharacterModel.Transform.Forward.X > right + 0.3f);

        Details.OnBackButton();
        Until(() => Find<CharacterInfoController>() == null);
        Assert.Empty(Scenes.All<ActorFrontEndController>());
        // Closing must release the loaded model too, not just remove the actor from the scene.
        Assert.Null(AssetManager.Instance!.GetLoadedAsset(CombatActorManager.GetCharacterPath(Tables.Mercenaries.GetMercenaryDataByID("eskil_water")!.TemplateName)));
    }

    [Fact]
    public void Not_even_antlers_reach_into_the_top_bar()
    {
        OpenDetails(FindHero(_ => true));
        Until(() => Find<TopBarLockController>() != null && Details.ModelWidget.Actor != null);
        foreach (string id in (string[])["runa_fire", "izar_evil", "ulmar_awk_evil"])
        {
            Details.ModelWidget.Init(new() { MercenaryDataID = id });
            // Waiting for the ID rather than for any actor matters here, since the previous hero
            // may still be standing there.
            Until(() => Details.ModelWidget.Actor?.Data?.ID == id);
            Frame(60);
            var hero = Details.ModelWidget.CharacterModel!.Transform;
            // The head is the foot point plus the figure's height in world units: a height of 2 at
            // a scale of 1.5 puts it 3 units up.
            var top = hero.WorldPosition + Vector3.UnitY * (hero.Object.GetInChildren<Model>()!.Figure!.Height * hero.WorldScale.Y);
            var corners = new Vector3[4];
            Find<TopBarLockController>()!.Rect.WorldCorners(corners);
            float bar = WindowsManager.Instance!.GetUICamera().WorldToScreen(corners[0]).Y;
            // Hero and bar are seen by different cameras, so they are compared on the screen. With
            // the bar's corner at 1000 the head must lie between 800 and 1000: not in the bar, but
            // not far below it either.
            Assert.InRange(HubMode.RenderCamera!.WorldToScreen(top).Y, bar * 0.8f, bar);
        }
    }

    [Fact]
    public void The_codex_goes_round_and_shows_other_forms()
    {
        CardCollectionInfoWindow.CodexHero();
        var codex = Heroes.FilteredCodexList;
        Until(() => Find<CardCollectionInfoWindow>() != null);
        // The window starts at the first hero, so one step back must reach the last of the list,
        // and one step on from there the first again.
        GoOn("Previous", codex[^1]);
        GoOn("Next", codex[0]);

        int might = Might();
        Find<CardCollectionInfoWindow>()!.Object.FindDescendant("_AwakenedController")!.Get<ArrowListSelectorController>()!.NextArrowClicked();
        Until(() => Might() > might);
        Assert.Equal("runa_awk_fire", Shown()!.GID);

        // A tap before the last hero has arrived does nothing.
        void GoOn(string arrow, UserMercenary hero)
        {
            Until(() => Find<CharacterModelWidget>() is { IsLoading: false, Actor: not null });
            Tap(arrow);
            Until(() => Shown() == hero);
        }

        static UserMercenary? Shown() => ((CardCollectionInfoWindow.Config)Find<CardCollectionInfoWindow>()!.WinConfig).UserMercenary;

        // Takes the last word and allows group separators, so a text ending in "1,234" gives 1234.
        // The invariant culture keeps the comma readable whatever the machine's settings.
        static int Might() => int.Parse(Text("MightText")!.Split(' ')[^1], System.Globalization.NumberStyles.AllowThousands, System.Globalization.CultureInfo.InvariantCulture);
    }

    [Fact]
    public void A_card_of_the_roster_leads_to_the_details_and_back()
    {
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterCollection });
        Until(() => Find<CardCollectionController>() != null);
        Frame(60);
        var card = Scenes.All<UICharacterCardView>().First(card => card.UserMercenary?.GetGameData()?.IsIdol == false);
        string name = card.UserMercenary!.LocalizedCustomName;
        Tap(card.GetInChildren<ButtonBaseController>()!);
        Until(() => Find<CharacterInfoController>() != null && Find<CardCollectionController>() == null && Shows(name));
        Frame(60);

        PressKey(Key.Escape);
        Until(() => Find<CharacterInfoController>() == null && Find<CardCollectionController>() != null);
    }

    [Fact]
    public void Details_leave_nothing_behind()
    {
        var counts = new (int Objects, int Listeners)[4];
        for (int i = 0; i < counts.Length; i++)
        {
            OpenDetails(FindHero(_ => true));
            Details.OnBackButton();
            Until(() => Find<CharacterInfoController>() == null);
            Frame(60);
            counts[i] = (Scenes.All<Component>(inactive: true).Count, GameEventsManager.Instance.ListenerCount);
        }
        // The first round may load things that are kept for good, so it is not compared. A single
        // listener left behind at each opening would make the last count two higher than the
        // second.
        Assert.Equal(counts[1], counts[3]);
    }

    /// <summary>
    /// Comparing with false also drops heroes without game data, for whom IsIdol is null. Throws if
    /// nobody is left.
    /// </summary>
    private static UserMercenary FindHero(Func<UserMercenary, bool> isWanted) => Heroes.UserMercenaries.Mercenaries!.First(hero =>
        hero is { Locked: false } && hero.GetGameData()?.IsIdol == false && HeroSale.IsAllowed(hero) && isWanted(hero));

    private void OpenDetails(UserMercenary hero)
    {
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo, UserMercenary = hero });
        Until(() => Details.ModelWidget.Actor != null);
        Frame(60);
    }
}
