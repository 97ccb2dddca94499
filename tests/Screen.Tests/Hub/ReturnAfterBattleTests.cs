/*
 * Checks which windows are to be opened after a campaign battle, and which newly opened chapter is
 * pointed out. Both answers come straight from TransitionWindowsHelper, so no battle is fought and
 * no window is opened.
 */
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;

namespace Brask.Tests.Hub;

public sealed class ReturnAfterBattleTests() : OnlineTest(PlayerPreset.Veteran)
{
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 3)]
    public void A_campaign_battle_leads_back_to_its_chapter(bool showPrebattleScreen, int windowCount)
    {
        var level = Get<IGamedataProvider>().Gamedata!.ChapterLevels.Items[^1];

        var windows = TransitionWindowsHelper.TransitToCampaignLevel(level.ID, "normal", showPrebattleScreen).windowsInfo;

        // The campaign window is at index 1 in both cases; the screen before the battle only adds
        // a third entry behind it.
        Assert.Equal(windowCount, windows.Count);
        Assert.Equal(level.ChapterID, Assert.IsType<CampaignWindowController.Config>(windows[1].config).OpenMapChapterId);
    }

    /// <summary>After the road's end it goes on where it is hard.</summary>
    [Theory]
    [InlineData("campaign_normal_ch1_5", "campaign_normal_ch2_1")]
    [InlineData("campaign_normal_ch2_5", "campaign_hard_ch1_1")]
    public void A_chapter_that_was_just_opened_is_shown_until_it_has_been_tried(string last, string next)
    {
        var level = Get<CampaignManager>().GetUserCampaignLevel(next)!;
        level.HasBeenPlayed = false;
        Assert.Equal(next, TransitionWindowsHelper.FindOpenedChapter(last)?.ID);
        // Level 4 does not end its chapter, so it opens nothing, even though the next chapter is
        // still untried.
        Assert.Null(TransitionWindowsHelper.FindOpenedChapter("campaign_normal_ch1_4"));

        level.HasBeenPlayed = true;
        Assert.Null(TransitionWindowsHelper.FindOpenedChapter(last));
    }
}
