/*
 * Drives jumps between features through the real interface: from a button in a popup, from an
 * inventory item and by direct calls of GoToFeature. Most tests enter the hub, open a window, jump
 * or close, and then poll with Until, because windows open and close over several frames. The
 * outcome is read from the window stack, the callouts, the logged errors and the top bar's title.
 * OpenPopup supplies the energy popup that serves as the window to be left behind.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Widgets;

public sealed class NavigationTests : OnlineTest
{
    [Theory]
    [InlineData(Feature.Coliseum, "Opens at player level 9")]
    [InlineData((Feature)19, "Opens at player level 0")]
    public void A_locked_feature_explains_itself_and_stays_closed(Feature feature, string callout)
    {
        var popup = OpenPopup();
        var button = popup.GetInChildren<GoToFeatureComponent>()!;
        button.SetFeature(feature, null);
        button.GoToFeature();
        Until(() => Shows(callout));
        // The jump was refused, so the popup that holds the button must not have begun to close.
        Assert.False(popup.IsClosing);
    }

    [Fact]
    public void An_item_for_a_locked_feature_tells_when_that_opens()
    {
        var item = new InventoryItem { ID = "pod_keys", Quantity = 1 };
        var popup = Open<InventoryItemPopupController>(item.GetInventoryPopupPath(), UILayer.POPUP);
        popup.Init(item, null);
        popup.OnClickGoTo();
        Until(() => Shows("Opens at player level 6"));
        Assert.False(popup.IsClosing);
    }

    [Fact]
    public void A_jump_behind_a_fade_clears_the_screen_again_although_its_button_is_gone()
    {
        EnterHub();
        var popup = OpenPopup();
        var button = popup.GetInChildren<GoToFeatureComponent>()!;
        button.SetFeature(Feature.Hub, null);
        button.Fade = true;
        // Taken before the jump, as the state that the fader has to return to.
        var clear = WindowsManager.Instance!.GetFaderState();
        button.GoToFeature();
        Frame(3);
        // Three frames into the fade the popup is still open. It goes later and takes the button
        // that began the jump with it, so the fade has to end without that button.
        Assert.False(popup.IsClosing);
        Until(() => popup.Destroyed && !WindowsManager.Instance.IsFading && WindowsManager.Instance.GetFaderState() == clear);
    }

    /// <summary>
    /// "10" is accepted as a number and gives Store, while "19" is refused. The lower-case "gacha"
    /// is refused too, so case matters.
    /// </summary>
    [Theory]
    [InlineData("Gacha", Feature.Gacha)]
    [InlineData("10", Feature.Store)]
    [InlineData("gacha", Feature.Hub)]
    [InlineData("19", Feature.Hub)]
    public void An_unknown_name_is_logged_and_means_the_hub(string name, Feature feature)
    {
        Assert.Equal(feature, GetFeatureFromString(name));
        // Ties the two results together: one logged error for a fallback to the hub, none
        // otherwise. The name of the hub itself would not fit in as a case, since this line
        // expects an error whenever Hub is the result.
        Assert.Equal(feature == Feature.Hub, Errors.Count == 1);
    }

    [Fact]
    public void The_energy_popup_closes_with_any_stat_update()
    {
        var popup = OpenPopup();
        // No stat has changed; the message alone has to close the popup.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.USER_STATS_UPDATED);
        Until(() => popup.Destroyed);
    }

    [Theory]
    [InlineData(Feature.Hub)]
    [InlineData((Feature)99)]
    public void The_way_home_closes_the_popups_and_brings_the_scene_back(Feature feature)
    {
        EnterHub();
        // Holds just the cameras that are active before the popup opens, as these are the ones
        // that must come back.
        var cameras = Scenes.All<Camera>().FindAll(camera => camera.IsActive);
        var popup = OpenPopup();
        // Waits until the popup has switched off all but one of them. Without this the last check
        // could pass on cameras that had never been off.
        Until(() => cameras.Count(camera => camera.IsActive) == 1);

        GoToFeature(feature);
        Until(() => popup.Destroyed && HubScreens == 1);
        Assert.All(cameras, camera => Assert.True(camera.IsActive));
    }

    [Fact]
    public void Every_feature_opens_or_says_that_it_is_not_open_yet()
    {
        EnterHub();
        // The hub is left out because a jump to it keeps the hub in front and shows no message, so
        // the wait below would not end.
        foreach (var feature in Enum.GetValues<Feature>().Except([Feature.Hub]))
        {
            GoToFeature(Feature.Hub);
            // The last callout must be gone as well, or its text would satisfy the wait for the
            // next feature.
            Until(() => IsHubInFront && GlobalCalloutsController.CurrentCallout == null);
            GoToFeature(feature);
            Until(() => !IsHubInFront || Shows("This place is not open yet."));
            Assert.Empty(Errors);
        }
    }

    [Fact]
    public void A_popup_has_its_top_bar_back_when_a_screen_that_opened_over_it_closes()
    {
        EnterHub();
        GoToFeature(Feature.Mailbox);
        var mailbox = UntilFront<MailboxController>();
        string title = Text("TopBarWidget_Title(Clone)")!;
        var map = Open<CampaignWindowController>(Const.CAMPAIGN_CHAPTERS_SCREEN_PREFAB, UILayer.SCREEN);
        // The title has to change first; otherwise the wait after closing could be met by a bar
        // that never changed.
        Until(() => Text("TopBarWidget_Title(Clone)") != title);

        map.Close();
        Until(() => map.Destroyed && Text("TopBarWidget_Title(Clone)") == title);
        PressKey(Key.Escape);
        Until(() => mailbox.Destroyed);
    }

    [Fact]
    public void A_screen_shows_the_top_bar_that_another_has_left_hidden()
    {
        EnterHub();
        // Hides the bar by hand, as a screen that leaves it hidden would.
        Get<OverlayController>().Object.Active = false;
        GoToFeature(Feature.Mailbox);
        var mailbox = UntilFront<MailboxController>();
        Assert.True(Get<OverlayController>().Object.ActiveInTree);
        PressKey(Key.Escape);
        Until(() => mailbox.Destroyed);
    }

    /// <summary>
    /// False without any window, and also while the hub is in front but already closing.
    /// </summary>
    private static bool IsHubInFront => WindowsManager.Instance!.GetTopWindowConfig()?.winController is HubUIController { IsClosing: false };

    private static int HubScreens => ScreenState.Windows.Count(window => window.LayerObject.Name == Const.MAIN_HUB_PREFAB);

    [Fact]
    public void The_way_back_from_the_heroes_opens_no_window_that_was_closing()
    {
        EnterHub();
        var popup = OpenPopup();
        popup.Close();
        // Called right after Close, without a frame between, so the popup is still closing when
        // the heroes' screen opens.
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterCollection });
        UntilFront<CardCollectionController>().OnBackButton();
        UntilFront<HubUIController>();
        Assert.Null(Find<OutOfEnergyWindowController>());
    }

    [Fact]
    public void A_window_can_be_closed_at_every_moment_of_its_opening()
    {
        EnterHub();
        // Closes the window after 0 to 11 frames, so from the very moment of opening onwards.
        for (int frames = 0; frames < 12; frames++)
        {
            var window = WindowsManager.Open<OutOfEnergyWindowController>(Const.OUT_OF_ENERGY_POPUP_PREFAB, UILayer.POPUP)!;
            Frame(frames);
            window.Close();
            Until(() => window.Destroyed);
            UntilFront<HubUIController>();
            // No obstacle over the last Store button found means that the closed window left
            // nothing behind that catches taps.
            Assert.Null(ScreenState.FindObstacle(FindControls<Button>("Store")[^1]));
        }
    }

    private OutOfEnergyWindowController OpenPopup() => Open<OutOfEnergyWindowController>(Const.OUT_OF_ENERGY_POPUP_PREFAB, UILayer.POPUP);
}
