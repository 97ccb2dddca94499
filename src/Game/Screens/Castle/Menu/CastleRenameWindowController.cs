/*
 * Renames the castle with the input field of RenamePopup. Init sets up the field and keeps the
 * opener's callback, and Rename sends the new name through the castle manager. After a success the
 * callback runs and the popup closes; after a failure it only closes.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Gives the castle a name.</summary>
public sealed class CastleRenameWindowController : RenamePopup
{
    private Action? onCastleRenamed;

    protected override string TextPrefix => "ID_CASTLE_RENAME_";

    private static ICastleManager Castles => ServiceLocator.Require<ICastleManager>();

    [SampleScreen(Player = "Veteran")]
    public static void RenameCastle() =>
        WindowsManager.Open<CastleRenameWindowController>(Const.CASTLE_MANAGEMENT_RENAME_SCREEN_PREFAB, UILayer.POPUP)?.Init(() => { });

    public void Init(Action onCastleRenamed)
    {
        this.onCastleRenamed = onCastleRenamed;
        var constants = Gamedata.Constants;
        // The field starts with the present name. Its pattern and length limits come from the
        // game's constants, so they are changed there and not here.
        SetUpField(
            Castles.CastleName, constants.GetCastleNameRegexExpression(), constants.GetCastleNameMinLength(), constants.GetCastleNameMaxLength());
    }

    protected override void Rename() => CallServer<Castle>(
        done => ManagerRequests.Run(() => Castles.NameCastle(NewName), "Error naming castle", Castles.UpdateCastle, done),
        _ => OnCastleRenamed(),
        _ => Close());

    private void OnCastleRenamed()
    {
        onCastleRenamed?.Invoke();
        Close();
    }
}
