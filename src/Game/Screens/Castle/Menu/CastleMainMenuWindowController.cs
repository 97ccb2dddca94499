/*
 * Shows the castle's name whenever the window opens, and leads to the rename popup or back to the
 * hub. The popup gets ShowCastleName as its callback, so the label takes on a new name while this
 * window stays open.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The gate of the castle: its name, and the ways to its rooms and to those of others.</summary>
public sealed class CastleMainMenuWindowController : SarvikWindowController
{
    [Stored] private Label _CastleNameText = null!;
    [Stored] private ButtonBaseController _ClanWarsButton = null!;

    [SampleScreen(Player = "Veteran")]
    public static void CastleMenu() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleMenu);

    public override void OnOpen()
    {
        base.OnOpen();
        ShowCastleName();
        // Changes only the look, so that a tap can still reach ClickedOnClanWars and bring up its
        // callout.
        _ClanWarsButton.LooksDisabled = true;
        FtueManager.CheckAndStartSequence(Const.FTE_CASTLE_SIEGE_PREFIX, isPrefix: true);
    }

    public override void OnBackButton()
    {
        base.OnBackButton();
        HubMode.ShowHubMode(new());
    }

    [Handler]
    public void ClickedOnRenameCastle() =>
        WindowsManager.Open<CastleRenameWindowController>(Const.CASTLE_MANAGEMENT_RENAME_SCREEN_PREFAB, UILayer.POPUP)?.Init(ShowCastleName);

    [Handler]
    public void ClickedOnClanWars() => GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_COMING_SOON"));

    private void ShowCastleName() => _CastleNameText.Text = ServiceLocator.Require<ICastleManager>().CastleName;
}
