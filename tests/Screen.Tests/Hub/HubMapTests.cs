/*
 * Checks how the hub's map answers to drags, the wheel, taps and keys, and when it must stay
 * still. Input goes through Hand, InputFeed or PressKey, frames are let pass, and then the
 * camera's position, the side bar's offset or the text on screen is read. Drag leaves the hand
 * pressed, so a test that needs the end of a drag must release it.
 */
using System.Numerics;
using Brask.Events;
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Hub;

public sealed class HubMapTests() : HubTest(PlayerPreset.AfterTutorial)
{
    /// <summary>
    /// A point on the map that no bar covers, so a drag from here pans.
    /// </summary>
    private static readonly Vector2 sky = new(340, 560);

    private static PanCamController Camera => HubMode.WorldPanCam!;

    /// <summary>
    /// X follows a sideways pan, while Y is the camera's distance and changes with the zoom.
    /// </summary>
    private static Vector3 Position => Camera.Transform.LocalPosition;

    private static float MainBarOffset => Scenes.Find("MainBar")!.FindDescendant("_SideBar")!.Rect!.Position.X;

    [Fact]
    public void A_drag_pans_the_map_while_the_side_bars_make_way()
    {
        Frame(40);
        Assert.Equal(0, MainBarOffset, 0.5f);

        Drag(sky, new(150, 0));
        // Measured with the hand still down, as the bar returns to 0 after the release.
        Assert.True(MainBarOffset > 100);
        Hand.Release();
        Frame(80);

        // The camera moves against the hand: at a multiplier of 0.1, 150 to the right would give
        // -15.
        Assert.Equal(-150 * Camera.SpeedMultiplier, Position.X, 0.5f);
        Assert.Equal(0, MainBarOffset, 0.5f);
    }

    /// <summary>
    /// The first case is too short to count as a drag; the others are long enough but start on a
    /// bar.
    /// </summary>
    [Theory]
    [InlineData(340, 560, 8)]
    [InlineData(340, 20, 150)]
    [InlineData(150, 300, 150)]
    public void No_pan_comes_of_a_short_drag_or_of_one_that_starts_on_a_bar(float x, float y, float length)
    {
        // The left bar claims its strip only once it has slid in.
        Hand.MoveTo(new Vector2(150, 300));
        Until(() => !Camera.ShouldTakeMovementInput(), "the left bar");
        Frame(40);
        var before = Position;
        Drag(new(x, y), new(length, 0));
        Assert.Equal(before, Position);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void The_view_stays_on_the_map_however_far_it_is_zoomed_and_dragged(int wheel)
    {
        Hand.MoveTo(sky);
        for (int i = 0; i < 10; i++)
        {
            InputFeed.Scroll(new(0, wheel));
            Frame(30);
        }

        // Scrolling up must bring the camera nearer than 60 and down take it farther: at 40 the
        // sign of 20 is 1, at 80 that of -20 is -1.
        Assert.Equal(wheel, Math.Sign(60 - Position.Y));
        Assert.InRange(Position.Y, Camera.MinDist, Camera.MaxDist);
        Drag(sky, new(5000, 5000));

        var corners = new Vector3[4];
        Camera.PanCanvas.Rect.WorldCorners(corners);
        var lowerLeft = HubMode.RenderCamera!.WorldToScreen(corners[0]);
        // Dragging far to the upper right brings the map's lower left corner to that of the
        // screen, with up to 60 of the map left over at the side.
        Assert.InRange(lowerLeft.X, -60, 1);
        Assert.Equal(0, lowerLeft.Y, 1f);
    }

    [Fact]
    public void A_popup_stops_a_drag_and_the_map_does_not_jump_afterwards()
    {
        Hand.PressAt(sky);
        Hand.MoveTo(sky + new Vector2(200, 0));
        var popup = Open<MainMenuController>(Const.MAIN_MENU_PREFAB, UILayer.POPUP);
        // Noted while the hand is still down, so a jump on release or on closing the popup would
        // show.
        var stopped = Position;
        Hand.Release();
        popup.Close();
        UntilFront<HubUIController>();
        Frame(40);

        Assert.Equal(stopped.X, Position.X, 0.001f);
        Assert.Equal(0, MainBarOffset, 0.5f);
    }

    [Fact]
    public void The_map_stays_as_it_is_under_a_screen()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.DailyDungeon);
        Until(() => Front is not HubUIController);
        Frame(40);
        var before = Position;
        Drag(sky, new(150, 0));
        Hand.Release();
        InputFeed.Scroll(new(0, 3));
        Frame(40);
        Assert.Equal(before, Position);
    }

    [Fact]
    public void A_locked_place_says_why_when_tapped_but_not_when_dragged()
    {
        var arena = Scenes.Find("Coliseum")!;
        Drag(ScreenState.CenterOf(arena), new(60, 0));
        Hand.Release();
        Frame(30);
        Assert.False(Shows("level 9"));

        Tap("Coliseum");
        Until(() => Shows("level 9"));
    }

    [Fact]
    public void A_long_press_counts_where_a_building_meets_its_sign()
    {
        var arena = Scenes.Find("Coliseum")!.Rect!;
        var area = arena.ToScreen(arena.Area);
        // Aims three below the building's lower edge, where its sign begins.
        Hand.PressAt(new(area.Center.X, area.Min.Y - 3));
        Frame(15);
        Hand.Release();
        Until(() => Shows("level 9"));
    }

    [Fact]
    public void A_place_shows_its_badge_and_can_be_reached_with_the_keyboard()
    {
        var lamp = Scenes.Find("Summon")!;
        NotificationsManager.Instance.StoreNewNotification(NotificationType.GACHA, "free", true);
        Assert.True(lamp.Child("Sign/Badge")!.Active);

        // Gives up after 40 presses, since the number of stops before the lamp is not fixed.
        for (int i = 0; i < 40 && !lamp.Child("_Halo")!.Active; i++)
        {
            PressKey(Key.Tab);
            Frame(3);
        }

        Assert.True(lamp.Child("_Halo")!.Active);
    }

    private void Drag(Vector2 from, Vector2 way)
    {
        Hand.Drag(from, way, frames: 30);
        Frame(40);
    }
}
