/*
 * Taps one button twice, 1 to 15 frames apart, and checks that the second tap leaves the party
 * window opened by the first in front and single.
 */
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests;

public sealed class DoubleClickTests : HubTest
{
    [Theory]
    [InlineData("Level", "Get ready", 1)]
    [InlineData("Level", "Get ready", 5)]
    [InlineData("Level", "Get ready", 15)]
    [InlineData("Tower", "ButtonController", 5)]
    public void Its_second_half_starts_no_battle_in_the_party_window_that_the_first_has_opened(string screen, string button, int framesBetween)
    {
        PreviewScreen.All[screen].Open();
        Until(() => FindControls<Button>(button).Count > 0);
        DoubleTap(button, framesBetween);
        UntilIdle();
        // Gives a late second window 60 more frames to appear before the checks.
        Frame(60);
        Assert.IsAssignableFrom<PartyManagementWindowController>(Front);
        Assert.Single(ScreenState.Windows, window => window.winController is PartyManagementWindowController);
    }
}
