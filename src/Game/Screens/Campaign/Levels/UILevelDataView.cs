using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The summary of a level: picture, names, recommended might, cost and stars. Every part is optional.</summary>
public sealed class UILevelDataView : UIComponentBase
{
    public sealed class Config
    {
        public required ChapterLevelData LevelData;

        /// <summary>The player's record. Without it the chapter name and the stars are left as they are.</summary>
        public CampaignLevel? CampaignLevel;
    }

    [Stored] private Image? _Icon = null;
    [Stored] private Label? _ChapterNameText = null;
    [Stored] private Label? _NameText = null;

    /// <summary>The same as on its lantern.</summary>
    [Stored] private Label? _NumberText = null;
    [Stored] private Label? _MightText = null;
    [Stored] private Label? _CostText = null;
    [Stored] private List<StarObjectiveWidget> _Stars = [];

    public void Init(Config config)
    {
        var level = config.LevelData;
        _Icon?.Sprite = UIPrefabsManager.LoadSprite(Const.CAMPAIGN_ICONS_DIR + level.Icon);
        _NameText?.Text = LocalizeText(level.GetLocalizedName(), level.Level);
        _NumberText?.Text = $"{level.Level}";
        _MightText?.Text = LocalizeText("ID_RECOMMENDED_MIGHT", MightUtility.CalculateRecommendedMight(level, forceCalc: false));
        _CostText?.Text = LocalizeText("ID_KEY_AMMOUNT", level.Cost);
        if (config.CampaignLevel is not { } record)
            return;

        if (Gamedata.CampaignChapters.FindByPK(level.ChapterID) is { } chapter)
            _ChapterNameText?.Text = LocalizeText(chapter.GetLocalizedName());
        StarObjectiveWidget.InitAll(_Stars, level, record.Stars);
    }

    public void ShowMightText(bool active) => _MightText.SafeSetActive(active);
}
