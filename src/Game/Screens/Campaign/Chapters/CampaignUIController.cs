/*
 * Lists the chapters of the campaigns that the server returns, and opens the levels of the one
 * that is pressed. OnOpen requests the campaigns, ShowChapters turns the answer into chapters and
 * refreshes the scroll view, and each cell reports back to OnChapterSelected. Init takes a shorter
 * way to the same method, straight from a level id.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The open chapters as a plain list. The campaign map has taken its place.</summary>
public sealed class CampaignUIController : SarvikWindowController, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;

    /// <summary>
    /// Empty until the server has answered.
    /// </summary>
    private List<CampaignChapterData> chapters = [];

    private static CampaignManager Campaigns => ServiceLocator.Require<CampaignManager>();

    /// <param name="levelId">A level whose chapter opens at once.</param>
    public void Init(string levelId)
    {
        if (Gamedata.CampaignChapters.FindByPK(Campaigns.GetChapterIDFromLevelID(levelId)) is { } chapter)
            OnChapterSelected(chapter);
    }

    public override void OnOpen()
    {
        base.OnOpen();
        CallServer<List<Campaign>>(done => Campaigns.GetCampaigns(CampaignManager.GAMEMODE_CAMPAIGN, done), ShowChapters);
    }

    public int CellCount() => chapters.Count;

    public string GetCellPath(int index) => Const.CAMPAIGN_CHAPTERS_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<ChapterCellController>()?.Init(
        new() { ChapterModel = chapters[index], Unlocked = true, IconPath = Const.CAMPAIGN_ICONS_DIR + chapters[index].Icon }, OnChapterSelected);

    private void ShowChapters(List<Campaign> campaigns)
    {
        // The chapter's id is the third part of CId: "a_b_7" looks up "7". With fewer parts the
        // lookup gets null, and OfType drops whatever finds no chapter.
        chapters = [.. campaigns.Select(campaign => Gamedata.CampaignChapters.FindByPK(campaign.CId.Split('_').ElementAtOrDefault(2))).OfType<CampaignChapterData>()];
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    private void OnChapterSelected(CampaignChapterData chapter)
    {
        UISounds.Play("ui_selectchapter", usePool: true);
        // The campaign must be current before the window is configured, because LevelUIController
        // takes its levels from CurrentCampaign. Without a campaign no window opens.
        if (Campaigns.SetCurrentCampaign(CampaignManager.GAMEMODE_CAMPAIGN, MapButtonController.Normal, chapter.ID) != null)
            WindowsManager.Open<LevelUIController>(Const.CAMPAIGN_LEVELS_SCREEN_PREFAB, UILayer.POPUP)
                ?.Configure(new LevelUIController.Config { ChapterData = chapter });
    }
}
