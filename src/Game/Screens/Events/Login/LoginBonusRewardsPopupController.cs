/*
 * Lists the login bonuses in a popup and scrolls to the one to take next. OnStart builds a config
 * for each row from the user's counts at that moment, then names itself the scroll view's
 * delegate, which supplies the number of cells, their prefab and their content.
 */
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>All bonuses for the total of days played.</summary>
public sealed class LoginBonusRewardsPopupController : UIComponentBase, IScrollViewDelegate
{
    [Stored] private ScrollView _RewardsScrollView = null!;

    /// <summary>
    /// Empty rather than null, so CellCount has an answer before OnStart.
    /// </summary>
    private List<LoginBonusCellController.Config> bonuses = [];

    [SampleScreen(Player = "Veteran")]
    public static void LoginBonuses() => WindowsManager.Open(Const.DAILY_BONUS_REWARDS_POPUP_PREFAB, UILayer.POPUP);

    public int CellCount() => bonuses.Count;

    public string GetCellPath(int index) => Const.DAILY_BONUS_REWARDS_WIDGET_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => ((LoginBonusCellController)cell).Init(bonuses[index]);

    protected override void OnStart()
    {
        var user = ServiceLocator.Require<IUserProvider>().User!;
        var next = LoginBonusCellController.FindNext(Gamedata.LoginBonusRewards, user);
        bonuses = Gamedata.LoginBonusRewards.Items.ConvertAll(row => LoginBonusCellController.CreateConfig(row, user, next));
        _RewardsScrollView.Delegate = this;
        _RewardsScrollView.SetDirty();
        // FindIndex gives −1 if no bonus is next, and the list then keeps its position.
        if (bonuses.FindIndex(bonus => bonus.CurrentReward) is >= 0 and var index)
            _RewardsScrollView.ScrollToIndex(index, immediate: false);
    }
}
