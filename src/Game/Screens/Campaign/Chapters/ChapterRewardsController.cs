/*
 * Shows the talisman set and the reward items of a chapter at one difficulty. Configure does all
 * the work: it looks up the set, collects the rewards from the CampaignManager, and switches
 * between each list and its group for the empty case.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What the levels of a chapter can give, each item once.</summary>
public sealed class ChapterRewardsController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        public CampaignChapterData? chapterData;
        public string difficulty = "";
    }

    [Stored] private UIItemRewardListView rewardListView = null!;
    [Stored] private SceneObject? noRewardsGroup = null;
    [Stored] private TalismanSetInfo? talismanSetInfo = null;
    [Stored] private SceneObject? noTalismanGroup = null;

    private Config? _config;

    public WindowConfig? WinConfig => _config;

    public void Configure(WindowConfig? config)
    {
        _config = config as Config;
        // Started before the config is checked, so it doesn't depend on a chapter being given.
        FtueManager.CheckAndStartSequence("fte_feature_rewards", isPrefix: true);
        if (_config?.chapterData is not { } chapter)
            return;

        var set = Gamedata.TalismanSets.FindByPK(chapter.TalismanSet);
        talismanSetInfo.SafeSetActive(set != null);
        noTalismanGroup.SafeSetActive(set == null);
        if (set != null)
            talismanSetInfo?.Init(set);

        var rewards = ServiceLocator.Require<CampaignManager>().GetRewardsForChapter(chapter.ID, _config.difficulty, false);
        // A null entry only raises a message; the remaining rewards are still shown below.
        if (rewards.Contains(null))
            Alert.Show(new()
            {
                Title = LocalizeText("ID_ERROR"),
                Message = LocalizeText("ID_ERROR_INVALID_REWARD_ITEM_MESSAGE"),
                UILayer = UILayer.POPUP,
                ShowClose = false,
                ButtonConfigs = [Alert.GetGenericButton("ID_CONTINUE", 0)],
            });
        // OfType removes the null entries before GetID is called on them. DistinctBy keeps the
        // first item of each id, so ids 5, 5, 8 give two entries.
        List<Client.IConsumable> items = [.. rewards.OfType<Client.IConsumable>().DistinctBy(item => item.GetID())];
        rewardListView.SafeSetActive(items.Count > 0);
        noRewardsGroup.SafeSetActive(items.Count == 0);
        rewardListView.Init(items, null);
    }
}
