/*
 * Runs the screen for editing the castle, with ways out to the hub, a test battle and the siege
 * screen. The back button and the attack button go through CheckBeforeLeave, which receives the
 * actual exit as a callback. The save and undo buttons are handed to the base class through
 * GetEditButtons.
 */
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The screen of the castle view, in which the player changes the castle.</summary>
public sealed class SiegeCastleOverviewController : CastleEditingWindow
{
    [Stored] private ButtonBaseController _SaveButton = null!;
    [Stored] private ButtonBaseController _UndoButton = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        CheckChanges();
    }

    public override void OnBackButton() => CheckBeforeLeave(BackToHub);

    public void BackToHub()
    {
        // Calls the base version, since this class's own OnBackButton would start the check again.
        base.OnBackButton();
        HubMode.ShowHubMode(new());
    }

    [Handler]
    public void OnClickTalentTree() => WindowsManager.Open(Const.CASTLE_MANAGEMENT_TALENT_COLLECTION_SCREEN_PREFAB, UILayer.POPUP);

    [Handler]
    public void OnClickTestCastle()
    {
        // With changes the battle is passed to Save as a callback; without any there is nothing to
        // save and it starts at once.
        if (Edits.HasChanges())
            Save("ID_CASTLE_SAVED", () => BattleManager.StartTestSiegeBattle(null));
        else
            BattleManager.StartTestSiegeBattle(null);
    }

    [Handler]
    public void OnClickAttack() => CheckBeforeLeave(OpenSiege);

    public void OpenSiege()
    {
        HubMode.ShowHubMode(new());
        HubMode.ClearWindowInfo();
        // Both layers are emptied before the siege screen opens, because it goes on the POPUP
        // layer and would otherwise be closed as well.
        WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        WindowsManager.Open<SiegeMainTabsController>(Const.SIEGE_SCREEN_PREFAB, UILayer.POPUP)?.Init(backToCastleMainMenu: true);
    }

    protected override IEnumerable<ButtonBaseController?> GetEditButtons() => [_SaveButton, _UndoButton];
}
