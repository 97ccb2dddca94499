/*
 * Runs tutorial sequences made by the tests on the hub and checks what they highlight, block, wait
 * for and store. Add writes steps into the shared game data under an id, Start does so for the
 * usual id and starts the sequence, and Send broadcasts the events that steps wait for. Steps
 * count from 0 in GetCurrentStepId. A last step with an event that is not sent keeps a sequence
 * open, so that the state in between can be looked at. The constructor keeps the table's rows and
 * Dispose puts them back, or later tests would find these steps.
 */
using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Tutorial;

/// <summary>Sequences of steps on the real hub.</summary>
public sealed class TutorialStepTests : HubTest
{
    // One that the server knows, with steps of the test's own.
    private const string Id = "fte_map_ch1";

    private readonly FteComponentPath campaign = new() { ParentPath = "Campaign" };
    /// <summary>
    /// The usual highlight with a dimmer; tests that need another template or a place in the world
    /// copy it by "with".
    /// </summary>
    private readonly FteComponentConfig lifted = new() { Force = true, Dimmer = true, TemplateName = "Sarvik/FTE/FteHighlight" };

    // The tests of a process share the game data.
    private readonly List<FTEData> table;
    /// <summary>
    /// A copy of the list taken before a test changes it; a mere reference would change along with
    /// the table.
    /// </summary>
    private readonly FTEData[] original;

    public TutorialStepTests() : base(PlayerPreset.AfterTutorial)
    {
        table = Get<IGamedataProvider>().Gamedata!.FTE.Items;
        original = [.. table];
        VimoBootParams.FTEEnabled = true;
        UntilLoaded();
    }

    public override void Dispose()
    {
        // The same list is emptied and refilled, since the game data holds this instance and a new
        // list would not reach it.
        table.Clear();
        table.AddRange(original);
        base.Dispose();
    }

    [Fact]
    public void Only_what_a_step_highlights_can_be_pressed_and_pressing_it_ends_the_step()
    {
        // The first step ends as the button goes down, not at the click. The second one keeps the
        // tutorial open, so the move to step 1 can be seen.
        Start(
            new()
            {
                ComponentPaths = [campaign],
                ComponentConfigs = [lifted],
                EventId = "FTE_BUTTON_DOWN_Campaign",
                EventOnly = true,
                Checkpoint = true,
                DialogTooltipConfig = new() { Speaker = "ID_DIALOGUES_KEEPER_WELCOME_1_NAME", Image = "icon_mercenary_runa_card", Dialogue = "ID_HINT_ROAD" },
            },
            new() { EventId = "later", EventOnly = true });
        Until(() => Shows("Two lamps are out"));
        Frame(60);
        var button = Scenes.Find("Campaign")!;
        Assert.Equal("is covered", Obstacle("Heroes"));
        Assert.Null(Obstacle("Campaign"));

        InputFeed.Move(ScreenState.CenterOf(button));
        Frame();
        // There is no release: the press alone must send the event.
        InputFeed.Press();
        Frame(5);
        Assert.Equal(Id + ", step 1", FtueManager.GetCurrentStepId());
        // No part of the highlight may stay behind: the button has lost its added canvas and
        // component, the dimmer is gone and the layer is the usual one again.
        Assert.Equal((null, null, null, GameLayers.UI), (button.Get<Canvas>(), button.Get<FtueComponent>(), Find<FtueDimmerMaskController>(), button.Layer));
        Assert.Null(Obstacle("Heroes"));
        UntilIdle();
        // The checkpoint is stored when its step ends, though the sequence goes on.
        Assert.Contains(Id, Stored(player => player.Settings.FTE!));
    }

    [Fact]
    public void The_back_key_does_nothing_at_a_step_that_holds_the_player()
    {
        Start(new FTEData { ComponentPaths = [campaign], ComponentConfigs = [lifted], EventId = "FTE_BUTTON_CLICK_Campaign", EventOnly = true });
        Frame(60);
        PressKey(Key.Escape);
        Frame(60);
        Assert.Null(Find<AlertController>());
        // The target can be pressed and the rest is covered, as before the key: Escape has neither
        // ended the step nor asked anything.
        Assert.Equal((null, "is covered"), (Obstacle("Campaign"), Obstacle("Heroes")));
        Assert.Equal(Id + ", step 0", FtueManager.GetCurrentStepId());
    }

    /// <summary>
    /// Both steps light one button, so clearing up after the first must not take away the highlight
    /// of the second. The component is looked for after 30 frames, when both have had time to
    /// happen.
    /// </summary>
    [Fact]
    public void One_step_after_the_other_lights_the_same_target()
    {
        var first = new FTEData { ComponentPaths = [campaign], ComponentConfigs = [lifted], EventId = "first", EventOnly = true };
        Start(first, new() { ComponentPaths = [campaign], ComponentConfigs = [lifted], EventId = "second", EventOnly = true });
        Frame(60);

        GameEventsManager.Instance.BroadcastMessage("first");
        Frame(30);

        Assert.Equal((Id + ", step 1", "is covered"), (FtueManager.GetCurrentStepId(), Obstacle("Heroes")));
        Assert.NotNull(Scenes.Find("Campaign")!.Get<FtueComponent>());
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    public void A_place_in_the_valley_is_pressed_through_the_dimmer_once_but_not_through_a_question(Key? key)
    {
        var place = Scenes.Find("Summon")!;
        int clicks = 0;
        // Counts what reaches the button itself, apart from what the tutorial makes of it.
        place.Get<ButtonBaseController>()!.onClick.Add(() => clicks++);
        Start(new FTEData
        {
            ComponentPaths = [new() { ParentPath = place.Name }],
            ComponentConfigs = [lifted with { IsWorldSpace = true }],
            EventId = FtueComponent.CLICK_EVENT + place.Name,
            EventOnly = true,
        });
        Frame(60);
        // The question lies in front of the lit place. Neither the mouse nor a key may get through
        // it, so the count stays 0.
        Alert.Show(new() { UILayer = Alert.FrontLayer, ButtonConfigs = [Alert.GetGenericButton("ID_BUTTON_YES", 0)] });
        UntilFront<AlertController>();
        Frame(60);
        PressPlace();
        Assert.Equal(0, clicks);

        Tap("Back");
        Until(() => Find<AlertController>() == null);
        Frame(60);
        PressPlace();
        // One press gives one click, and as the sequence has a single step, that click also ends
        // the tutorial.
        Assert.Equal((1, false), (clicks, FtueManager.InTutorial));

        // No key stands for a mouse click at the middle of the place.
        void PressPlace()
        {
            if (key is { } pressed)
                PressKey(pressed);
            else
                InputFeed.Click(ScreenState.CenterOf(place));
            Frame(5);
        }
    }

    [Fact]
    public void A_grey_button_that_tells_what_is_missing_neither_ends_the_step_nor_holds_the_player()
    {
        // A button of the test's own, 100 by 100 in the middle of the screen, so that its look can
        // be changed without touching the hub's buttons.
        var target = new SceneObject("Target", Scenes.Find("Campaign")!.Parent, rect: true);
        (target.Rect!.SizeDelta, target.Transform.WorldPosition) = (new(100, 100), WindowsManager.UIScreenToWorldPoint(new(Screen.Size / 2, 0)));
        target.Add<Image>();
        var button = target.Add<ButtonBaseController>();
        // It looks grey but still takes clicks, as a button does that explains what is missing.
        button.LooksDisabled = true;
        int clicks = 0;
        button.onClick.Add(() => clicks++);
        Start(new FTEData { ComponentPaths = [new() { ParentPath = "Target" }], ComponentConfigs = [lifted], EventId = FtueComponent.CLICK_EVENT + "Target", EventOnly = true });
        Until(() => target.Get<FtueComponent>() != null);
        Frame(30);
        InputFeed.Click(ScreenState.CenterOf(target));
        Frame(5);
        // The click has arrived, yet the step goes on: a grey button's click is not the one it
        // waits for.
        Assert.Equal((1, true), (clicks, FtueManager.InTutorial));
        // The player must be let go while the button is grey, or he could not fetch what is
        // missing.
        Until(() => !FtueManager.HoldsPlayer);

        // Once the button looks usable, the highlight must be there, and the next click, the
        // second in all, ends the step.
        button.LooksDisabled = false;
        Until(() => target.Get<FtueComponent>() != null);
        Frame(60);
        InputFeed.Click(ScreenState.CenterOf(target));
        Frame(5);
        Assert.Equal((2, false), (clicks, FtueManager.InTutorial));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(150)]
    [InlineData(300)]
    public void The_pointing_hand_is_whole_wherever_its_target_is(float distanceFromTop)
    {
        var target = new SceneObject("Target", Scenes.Find("Campaign")!.Parent, rect: true).Rect!;
        target.SizeDelta = new(100, 100);
        // UI heights count from the bottom, so the distance is taken from the screen's height: 60
        // puts the target 60 below the top edge, where a hand drawn above it would leave the
        // screen.
        target.WorldPosition = WindowsManager.UIScreenToWorldPoint(new(Screen.Size.X / 2, Screen.Size.Y - distanceFromTop, 0));
        Start(new FTEData { ComponentPaths = [new() { ParentPath = "Target" }], ComponentConfigs = [lifted], EventId = "never", EventOnly = true });
        Until(() => Find<FtueFinger>() != null);
        var corners = new Vector3[4];
        // The hand is measured at each of 60 frames, since a single look could miss the outermost
        // point of a movement.
        for (int i = 0; i < 60; i++)
        {
            Frame();
            Scenes.Find("Finger")!.Rect!.WorldCorners(corners);
            Assert.All(corners, corner => Assert.InRange(WindowsManager.WorldToUIScreen(corner).Y, 0, Screen.Size.Y));
        }
    }

    [Fact]
    public void No_list_scrolls_meanwhile_and_the_way_into_a_battle_looks_like_any_other()
    {
        var list = Assets.Load<SceneObject>("elements/nestedlist.prefab")!.Copy().Get<NestedScrollArea>()!;
        WindowsManager.AddToCanvas(list.Object, UILayer.DIALOGUE);
        list.Rect.SizeDelta = new(300, 300);
        // Content of 2000 in a list of 300 leaves plenty to scroll.
        new SceneObject("Long", list.Content!.Object, rect: true).Add<Image>().Rect.SizeDelta = new(300, 2000);
        Frame(2);
        Hand.Fling(list.Rect, new(0, 100));
        Frame(180);
        float place = list.Content.Position.Y;
        // Shows that this fling does move the list. Without it, the unchanged position further
        // down would prove nothing.
        Assert.NotEqual(0, place);

        // The step has no target at all and must still keep lists from scrolling.
        Start(new FTEData { EventId = "never", EventOnly = true });
        Hand.Fling(list.Rect, new(0, 100));
        Frame(60);
        Assert.Equal(place, list.Content.Position.Y);

        GameModeManager.Instance!.SetMode(GameModeManager.GameModeType.CombatMode);
        Assert.NotNull(Find<LoadingViewController>());
        Assert.StartsWith("ModeChange", Find<LoadingViewController>()!.Object.Name);
    }

    /// <summary>
    /// The delay runs from the moment the target appears, not from the start of the step. 120
    /// frames after the start, the target, then 30 frames old, is still unlit; 120 frames after its
    /// own creation it is lit.
    /// </summary>
    [Fact]
    public void A_step_waits_for_its_target_also_when_its_screen_is_built_anew()
    {
        Start(new FTEData { ComponentPaths = [new() { ParentPath = "Late" }], ComponentConfigs = [lifted], StepDelay = 500, EventId = "never", EventOnly = true });
        Frame(90);
        var late = new SceneObject("Late", Scenes.Find("Campaign")!.Parent, rect: true);
        Frame(30);
        Assert.Null(late.Get<FtueComponent>());
        Frame(90);
        Assert.NotNull(late.Get<FtueComponent>());

        // With the target gone the dimmer must go too. The step then takes up the new object,
        // which it finds by the same name.
        late.Destroy();
        Until(() => Find<FtueDimmerMaskController>() == null);
        late = new SceneObject("Late", Scenes.Find("Campaign")!.Parent, rect: true);
        Until(() => late.Get<FtueComponent>() != null);
    }

    [Fact]
    public void No_button_is_lifted_over_a_loading_view()
    {
        // The target exists all along, so the loading view alone holds the highlight back. It must
        // come after the block has released the view.
        using (WindowsManager.HoldLoading(LoadingViewType.SERVER))
        {
            Start(new FTEData { ComponentPaths = [campaign], ComponentConfigs = [lifted], EventId = "never", EventOnly = true });
            Frame(60);
            Assert.Null(Scenes.Find("Campaign")!.Get<FtueComponent>());
        }
        Until(() => Scenes.Find("Campaign")!.Get<FtueComponent>() != null);
    }

    /// <summary>
    /// The hint belongs to the settings screen and comes after a delay of 600. A player who leaves
    /// before has not seen it, so the checkpoint must not be stored; one who waited has it stored.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hint_goes_with_its_screen_and_comes_again_for_a_player_who_did_not_wait(bool waits)
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Settings);
        var screen = UntilFront<SettingsController>();
        Start(new FTEData { CalloutText = "ID_HINT_ROAD", StepDelay = 600, Checkpoint = true });
        if (waits)
            Until(() => Shows("Two lamps are out"));
        screen.OnBackButton();
        UntilFront<HubUIController>();
        // Looks at every one of 50 frames, as a hint that flashes up on the hub and goes again
        // would slip past a single check.
        for (int i = 0; i < 50; i++)
        {
            Assert.False(Shows("Two lamps are out"));
            Frame();
        }
        UntilIdle();
        Assert.Equal(waits, Stored(player => player.Settings.FTE!.Contains(Id)));
    }

    [Fact]
    public void The_cellar_explains_itself_though_the_map_opens_before_it()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.DailyDungeon);
        Until(() => Shows(Texts.Localize("ID_HINT_DAILYDUNGEON")));
        // The hint alone is not enough: the dungeon's own list must be in front, not the map that
        // opens on the way.
        Assert.IsType<DailyDungeonListController>(Front);
    }

    [Fact]
    public void A_hint_goes_with_its_page()
    {
        Arrange(player => player.Stat.Level = 40);
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Clans);
        Until(() => GlobalCalloutsController.CurrentCallout != null);
        Tap("Search clans");
        // There is no wait here: the hint must be gone as soon as the tap has returned.
        Assert.Null(GlobalCalloutsController.CurrentCallout);
    }

    [Fact]
    public void A_hint_leaves_the_contents_of_the_offers_free()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Store);
        Until(() => GlobalCalloutsController.CurrentCallout != null);
        var hint = GetCorners(GlobalCalloutsController.CurrentCallout!.RectTransform);
        // Limited to the items of the front window, since others may exist elsewhere in the scene;
        // the check below makes sure that the list isn't empty, which would let the overlap test
        // pass by itself.
        var items = Scenes.All<ItemInfoWidget>().FindAll(item => item.Object.IsWithin(Front!.Object));
        Assert.NotEmpty(items);
        Assert.DoesNotContain(items, item => GetCorners(item.Rect).Overlaps(hint));

        static Area GetCorners(UIRect rect)
        {
            var corners = new Vector3[4];
            rect.WorldCorners(corners);
            // Corners 0 and 2 lie opposite each other, so these two span the whole rectangle.
            return Area.Empty.Include(corners[0].AsVector2()).Include(corners[2].AsVector2());
        }
    }

    [Fact]
    public void A_hint_stands_beside_the_controls_and_one_that_covers_any_goes_at_the_next_press()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Achievements);
        Until(() => GlobalCalloutsController.CurrentCallout != null);
        // A press at the left edge, away from the hint, must leave it standing.
        InputFeed.Move(new(5, 300));
        PressAndRelease();
        var hint = GlobalCalloutsController.CurrentCallout!;
        Assert.NotNull(hint);

        var button = Scenes.All<ButtonBaseController>().First(button => button.Object.IsWithin(Front!.Object) && button.CanBeClicked());
        // The hint is laid over a button that can be clicked. The pointer stays at the edge, so
        // what makes the hint go is that it covers a control, not where the press lands.
        hint.Transform.WorldPosition = button.Transform.WorldPosition;
        PressAndRelease();
        Assert.Null(GlobalCalloutsController.CurrentCallout);

        void PressAndRelease()
        {
            InputFeed.Press();
            Frame(2);
            InputFeed.Release();
            Frame(2);
        }
    }

    /// <summary>
    /// The lit button is on the hub and the settings now lie over it, so the player can't do what
    /// the step asks. Escape is dead at first and must work once the tutorial no longer holds him,
    /// or he would be stuck.
    /// </summary>
    [Fact]
    public void The_back_key_works_again_once_the_player_can_not_press_what_he_is_shown()
    {
        Start(new FTEData { ComponentPaths = [campaign], ComponentConfigs = [lifted], EventId = "never", EventOnly = true });
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Settings);
        var settings = UntilFront<SettingsController>();
        PressKey(Key.Escape);
        Frame(30);
        Assert.Same(settings, Front);

        Until(() => !FtueManager.HoldsPlayer);
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
    }

    [Fact]
    public void Enter_presses_what_is_shown_and_the_back_key_nothing()
    {
        // The first step waits for "go", which leaves time to open the screen whose back button
        // the second one lights.
        Start(
            new() { EventId = "go", EventOnly = true },
            new() { ComponentPaths = [new() { ParentPath = "BtnBack(Clone)" }], ComponentConfigs = [lifted], EventId = "FTE_BUTTON_CLICK_BtnBack(Clone)", EventOnly = true });
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Achievements);
        var screen = UntilFront<AchievementListController>();
        Send("go");
        Until(() => Scenes.All<FtueComponent>().Count > 0);
        Frame(30);
        PressKey(Key.Escape);
        Frame(60);
        // Escape does nothing even though the lit button is itself the one that leads back; Enter
        // presses it.
        Assert.Same(screen, Front);
        PressKey(Key.Enter);
        UntilFront<HubUIController>();
        Assert.False(FtueManager.InTutorial);

        // The sequence can be started again under the same id since the one before has ended.
        Start(new FTEData { ComponentPaths = [campaign], ComponentConfigs = [lifted], EventId = "FTE_BUTTON_CLICK_Campaign", EventOnly = true });
        Until(() => Scenes.All<FtueComponent>().Count > 0);
        Frame(30);
        PressKey(Key.Enter);
        UntilFront<CampaignWindowController>();
    }

    /// <summary>
    /// Outside a tutorial Escape skips a dialogue. As a step it must stay open, and the sequence
    /// must remain at step 0.
    /// </summary>
    [Fact]
    public void The_back_key_skips_no_talk()
    {
        Start(new() { DialogId = "keeper_cellar" }, new() { EventId = "never", EventOnly = true });
        Until(() => Shows("Eskil"));
        PressKey(Key.Escape);
        Frame(30);
        Assert.Equal(Id + ", step 0", FtueManager.GetCurrentStepId());
        Assert.NotNull(Find<DialogController>());
    }

    [Fact]
    public void Who_closes_the_question_for_a_name_is_asked_whether_he_means_it()
    {
        Arrange(player => player.User.Nickname = "Guest#1");
        // The first step opens the window and the second waits for the event of its closing, so
        // the tutorial lasts until the player really leaves.
        Start(new() { PopupTemplate = EditAccountNameController.PATH }, new() { EventId = EditAccountNameController.CLOSED_EVENT, EventOnly = true });
        var close = UntilFront<EditAccountNameController>().GetInChildren<BackButtonEventController>()!.Get<Control>()!;
        Type("_UsernameInputField", "Hed");
        Tap(close);
        UntilFront<AlertController>();
        Tap("Back");
        UntilFront<EditAccountNameController>();
        // Going back must return the focus and keep what was typed: "Hed" and then "wig" give
        // "Hedwig". Typing before the field has the focus would lose letters.
        Until(() => TextInput.AnyFocused);
        InputFeed.Type("wig");
        Until(() => Find<TextInputController>()!.GetCurrentText() == "Hedwig");
        Tap(close);
        UntilFront<AlertController>();
        Tap("Leave");
        Until(() => !FtueManager.InTutorial);
    }

    /// <summary>
    /// Both sequences wait for "go" at first, which shows who receives it. The level's sequence
    /// takes the first one and moves to step 1, while the interrupted one stays at step 0 and needs
    /// a "go" of its own later. The level's sequence ends either by its last event, though its
    /// NextId leads nowhere, or by CompleteLevelTutorial.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_tutorial_interrupts_a_sequence_which_then_waits_for_its_own_event_again(bool endsBeforeBattle)
    {
        Start(new() { EventId = "go", EventOnly = true }, new() { EventId = "end", EventOnly = true });
        Add("fte_level_x", new FTEData { EventId = "go", EventOnly = true }, new FTEData { EventId = "over", EventOnly = true, NextId = "missing" });
        Assert.True(FtueManager.CheckAndStartLevelSequence("fte_level_x"));
        Send("go");
        Assert.Equal("fte_level_x, step 1", FtueManager.GetCurrentStepId());
        if (endsBeforeBattle)
            Send("over");
        else
            FtueManager.CompleteLevelTutorial();
        Assert.Equal((Id + ", step 0", true), (FtueManager.GetCurrentStepId(), FtueManager.InTutorial));
        Send("go");
        Send("end");
        Assert.False(FtueManager.InTutorial);
    }

    /// <summary>
    /// Step 1 buffers its event, so "early" is remembered while step 0 still waits. When "first"
    /// ends step 0, step 1 is already fulfilled and the sequence stands at step 2.
    /// </summary>
    [Fact]
    public void A_buffered_event_counts_even_before_its_step()
    {
        Add(Id, new FTEData { EventId = "first", EventOnly = true }, new FTEData { EventId = "early", BufferEvent = true }, new FTEData { EventId = "end", EventOnly = true });
        FtueManager.Init();
        Assert.True(FtueManager.CheckAndStartSequence(Id, isPrefix: false));
        Send("early");
        Send("first");
        Assert.Equal(Id + ", step 2", FtueManager.GetCurrentStepId());
    }

    [Fact]
    public void Steps_without_their_highlight_dialogue_animation_or_event_hold_nobody_up()
    {
        var bare = new FTEData { ComponentPaths = [campaign], ComponentConfigs = [lifted with { TemplateName = "missing" }], EventId = "go", EventOnly = true };
        // After the first step come a dialogue, a video and a DLC that don't exist, and a step
        // that waits for an event without naming one. None of them gets a Send of its own.
        Start(bare, new() { DialogId = "missing" }, new() { VideoId = "missing" }, new() { DLCId = "missing" }, new() { EventOnly = true });
        Frame(60);
        // The highlight's template is missing, so the button must stay free to press while the
        // step waits for "go".
        Assert.Null(Obstacle("Campaign"));
        Send("go");
        Until(() => !FtueManager.InTutorial);
        Assert.NotEmpty(Errors);
        Until(() => Find<FtuePlayAnimationController>() == null);
    }

    [Fact]
    public void A_level_that_can_not_be_started_leads_to_the_hub_and_is_not_tried_again_at_once()
    {
        const string sequence = "fte_hub_locked";
        // The second step would keep the tutorial open if the sequence went on after the failure,
        // so InTutorial becoming false shows that it was given up.
        Add(sequence, new() { LevelLoad = "campaign_normal_ch1_3" }, new() { EventId = "never", EventOnly = true });
        Assert.True(FtueManager.CheckAndStartSequence(sequence, isPrefix: false));
        Until(() => Find<DialogController>() != null);
        // The level's opening dialogue comes before the attempt to start it, so it has to be
        // skipped to reach the refusal.
        Find<DialogController>()!.OnClickSkip();
        Until(() => !FtueManager.InTutorial);
        Until(() => Find<HubUIController>() != null);
        UntilLoaded();
        // Time for a second attempt to show itself, if there were one.
        Frame(60);
        Assert.False(FtueManager.InTutorial);
        _ = Errors;
    }

    [Fact]
    public void A_level_that_fails_after_a_restart_leaves_the_new_tutorial_alone()
    {
        const string before = "fte_hub_before", after = "fte_hub_after";
        Add(before, new FTEData { LevelLoad = "campaign_normal_ch1_3" });
        Add(after, new FTEData { EventId = "never", EventOnly = true });
        Assert.True(FtueManager.CheckAndStartSequence(before, isPrefix: false));
        Until(() => Find<DialogController>() != null);
        // The clean-up comes while the level's dialogue is still open. The load of the old
        // sequence is thus under way when the new one starts, and fails only after the skip below.
        FtueManager.ForceCleanUp();
        Assert.True(FtueManager.CheckAndStartSequence(after, isPrefix: false));

        Find<DialogController>()!.OnClickSkip();
        Until(() => Errors.Count > 0, "the server's refusal");
        UntilIdle();
        // The late failure belongs to the old sequence and must neither end nor advance the new
        // one.
        Assert.Equal(after + ", step 0", FtueManager.GetCurrentStepId());
    }

    [Fact]
    public void The_castle_asks_for_a_name_when_it_is_first_entered()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleMenu);
        Until(() => Shows("Give the castle a name"));
        Tap("Rename");
        Until(() => Find<CastleRenameWindowController>() != null);
        Type("_UsernameInputField", "Lampenheim");
        Tap("Confirm");
        // The new name must reach the castle's own text before the tutorial is asked whether it is
        // complete.
        Until(() => Text("_CastleNameText") == "Lampenheim");
        Assert.True(FtueManager.HasCompletedCastle());
    }

    private static void Send(string id) => GameEventsManager.Instance.BroadcastMessage(id);

    /// <summary>
    /// Null means that nothing is in the way. A reason that speaks of covering is cut to "is
    /// covered", so that tests need not know what lies on top; other reasons come through whole, to
    /// be read in a failure.
    /// </summary>
    private static string? Obstacle(string name) => ScreenState.FindObstacle(Scenes.Find(name)!.Get<Control>()!) is { } obstacle
        ? obstacle.Contains("cover") ? "is covered" : obstacle
        : null;

    /// <summary>
    /// Replaces all rows of the id. The steps are copied, so a caller's own object stays as it was.
    /// Sequence counts from 1 while the tests' step numbers count from 0: the third step has
    /// Sequence 3 and is reported as "step 2".
    /// </summary>
    private void Add(string id, params FTEData[] steps)
    {
        table.RemoveAll(step => step.ID == id);
        table.AddRange(steps.Select((step, i) => step with { ID = id, Sequence = i + 1 }));
    }

    /// <summary>
    /// Fails at once if the sequence can't start, so that no test goes on without its tutorial.
    /// </summary>
    private void Start(params FTEData[] steps)
    {
        Add(Id, steps);
        Assert.True(FtueManager.CheckAndStartSequence(Id, isPrefix: false));
    }
}
