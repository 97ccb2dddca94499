/*
 * Shows the next login bonus with a button to claim it, or a substitute group if there is none.
 * RefreshView rebuilds it all from the user record, at the start, after a claim and whenever the
 * user's stats are updated.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The next bonus for the total of days played.</summary>
public sealed class LoginBonusWidgetController : UIComponentBase
{
    [Stored] private LoginBonusCellController _BonusCell = null!;
    [Stored] private SceneObject _NoRewardsGroup = null!;
    [Stored] private SceneObject _ClaimButton = null!;

    private LoginBonusCellController.Config? shown;

    public void RefreshView()
    {
        var user = ServiceLocator.Require<IUserProvider>().User!;
        var next = LoginBonusCellController.FindNext(Gamedata.LoginBonusRewards, user);
        // Passing the same row as next sets CurrentReward, so the cell here shows progress and not
        // a lock.
        shown = next == null ? null : LoginBonusCellController.CreateConfig(next, user, next);
        _NoRewardsGroup.Active = shown == null;
        _BonusCell.Object.Active = shown != null;
        // Without a bonus the comparison is null == true, which is false and hides the button.
        _ClaimButton.Active = shown?.IsClaimable == true;
        if (shown != null)
            _BonusCell.Init(shown);
    }

    [Handler]
    public void OnClickOpenRewardsList() => WindowsManager.Open(Const.DAILY_BONUS_REWARDS_POPUP_PREFAB, UILayer.POPUP);

    [Handler]
    public void OnClickClaimBonusReward()
    {
        // Kept from before the request, since a refresh replaces shown with the following bonus.
        var item = shown?.Item;
        CallServer<List<ProductDrop>>(
            ServiceLocator.Require<UserService>().ClaimTotalLoginRewards,
            _ =>
            {
                DailyLoginController.ShowReceived(item);
                RefreshView();
            },
            error => LogManager.LogError("Error claiming bonus daily login: " + error.message, LogChannel.GENERAL));
    }

    // A new day under the open window may make the bonus due.
    protected override void OnCreate() => Listen(GameEventsConstants.USER_STATS_UPDATED, RefreshView);

    protected override void OnStart() => RefreshView();
}
