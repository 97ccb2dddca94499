/*
 * Checks which tutorial sequence a name prefix starts, and which type may interrupt a running one.
 * Both tests go through Start; Started also reads the step reached and cleans up, so that one
 * check doesn't leave a sequence running for the next.
 */
using Brask.Sarvik.Managers;
using Brask.Server;
using static Brask.Sarvik.Managers.FtueManager;

namespace Brask.Tests.Boot;

public sealed class TutorialStartTests() : OnlineTest(PlayerPreset.New)
{
    [Fact]
    public void A_prefix_starts_the_first_sequence_that_is_open_and_not_completed()
    {
        Assert.Equal("", Started("fte_hub", FteType.NORMAL));
        SettingsManager.Instance!.AddToCompletedIds("fte_start");
        // The first hub sequence is open by now, as the next check shows, but it doesn't start for
        // this type.
        Assert.Equal("", Started("fte_hub", FteType.CONTEXTUAL));
        Assert.Equal("fte_hub_01, step 0", Started("fte_hub", FteType.NORMAL));
        SettingsManager.Instance.AddToCompletedIds("fte_hub_01");
        Assert.Equal("fte_hub_02, step 0", Started("fte_hub", FteType.CONTEXTUAL));
        Assert.False(CheckAndStartSequence("fte_hub", isPrefix: true), "The tutorial is switched off");
    }

    [Fact]
    public void Only_a_level_tutorial_interrupts_a_sequence_which_then_comes_back()
    {
        Assert.True(Start("fte_start", FteType.NORMAL));
        Assert.False(Start("fte_map_ch1", FteType.NORMAL));
        Assert.True(Start("fte_level_campaign_normal_ch0_1_01", FteType.LEVEL));
        CompleteLevelTutorial();
        Assert.Equal(("fte_start, step 0", FteType.NORMAL), (GetCurrentStepId(), CurrentTutorialType));
    }

    private static bool Start(string prefix, FteType type) => Instance!.CheckAndStartSequenceInternal(prefix, isPrefix: true, type, doProcess: false);

    private static string Started(string prefix, FteType type)
    {
        Start(prefix, type);
        // The step must be read before CleanUp ends the sequence; it is empty if nothing started.
        string step = GetCurrentStepId();
        Instance!.CleanUp();
        return step;
    }
}
