using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lists the achievements that a talent or its slot asks for.</summary>
public sealed class CastleRequirementsPopupController : SarvikWindowController, IScrollViewDelegate
{
    [Stored] private Label _HeaderText = null!;
    [Stored] private ScrollView _Scrollview = null!;

    private List<AchievementFullCellContoller.Config> _configs = [];

    [SampleScreen(Player = "AfterTutorial")]
    public static void TalentRequirements() =>
        WindowsManager.Open<CastleRequirementsPopupController>(Const.CASTLE_MANAGEMENT_REQUIREMENTS_POPUP_PREFAB, UILayer.POPUP)
            ?.Init("ID_CASTLETALENTS_LEAD_GOOD_MASTER_NAME", ["player_level_9", "player_level_10"]);

    /// <param name="name">What asks for them: a text id, or a name that is translated already.</param>
    /// <param name="requirements">The ids of achievements. The tables know them all.</param>
    public void Init(string name, List<string> requirements)
    {
        var achievements = ServiceLocator.Require<IAchievementProvider>();
        _configs = requirements.ConvertAll(id =>
        {
            var row = Gamedata.Achievements.FindByPK(id)!;
            return new AchievementFullCellContoller.Config { UserAchievement = achievements.GetAchievementById(id), AchievementInfo = row, Type = row.ResetFreq };
        });
        _HeaderText.Text = LocalizeText("ID_CASTLE_REQUIREMENTS_HEADER_FORMAT", LocalizeText(name));
        _Scrollview.Delegate = this;
        _Scrollview.SetDirty();
    }

    public int CellCount() => _configs.Count;

    public string GetCellPath(int index) => Const.CASTLE_MANAGEMENT_REQUIREMENTS_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<AchievementFullCellContoller>()?.Init(_configs[index]);
}
