/*
 * Sets up the siege scene behind the window of one of the player's rooms and puts the first
 * defender found in its slots on the stage. Init prepares lights, camera and background before it
 * shows the hero. Later castle events compare the first defender with the one on show and load a
 * model only if they differ. Closing the window saves pending edits, and its destruction clears
 * the background.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A room of the player's castle, guarded by its first defender.</summary>
public sealed class CastleOverviewDefenseRoomWindowController : CastleOverviewRoomWindowController
{
    private const string RENDER_GLOBALS = "characterSiege";

    [Stored] private CharacterModelWidget Character = null!;

    /// <summary>Where the defender stands on the screen.</summary>
    [Stored] private UIRect CharacterReference = null!;

    /// <summary>
    /// The hero last asked for, or null for none. RedrawAfterUpdate compares against it.
    /// </summary>
    private string? mercenaryId;

    private static CharacterLayoutController? Stage => ServiceLocator.Get<CharacterLayoutController>();

    [SampleScreen(Player = "Veteran")]
    public static void CastleRoom() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleManagement, "courtyard");

    [SampleScreen(Player = "AfterTutorial")]
    public static void EmptyCastleRoom() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleManagement, "keep");

    public override void Init(Config config)
    {
        // Must come first, because it stores the config from which Room, and so the search for a
        // defender, is read.
        base.Init(config);
        HubMode.SwitchMapOff();
        RenderGlobalsSelector.Instance?.SetActiveGlobals(RENDER_GLOBALS, setActiveScene: true);
        Stage?.EnableSiegeCamera();
        Stage?.LoadSiegeRoomBG(config.RoomData.ID);
        ShowFirstDefender();
    }

    public override void OnReturn()
    {
        Character.Actor?.CleanUpAllMoves();
        base.OnReturn();
    }

    public override void OnBackButton()
    {
        // The moves are cleaned up before the base class handles the button, and only then is the
        // castle screen opened.
        Character.Actor?.CleanUpAllMoves();
        base.OnBackButton();
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleManagement, closeAllWindows: false);
    }

    /// <summary>Sends what could not be saved at once.</summary>
    public override void Close(Action<WindowController>? onComplete)
    {
        // No callback is given, so closing does not wait for the result.
        ServiceLocator.Require<ICastleEditManager>().Save(null);
        base.Close(onComplete);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Both events lead to the same check, since either may bring a different first defender.
        Listen(GameEventsConstants.ON_CASTLE_UPDATED, RedrawAfterUpdate);
        Listen(GameEventsConstants.ON_LOCAL_CASTLE_UPDATED, RedrawAfterUpdate);
    }

    protected override void OnDestroy()
    {
        Stage?.ClearLastBGSprite();
        base.OnDestroy();
    }

    private void RedrawAfterUpdate()
    {
        // A change in a later slot, or of an affinity or talent, leaves the model alone and spares
        // a reload.
        if (FindFirstDefender() != mercenaryId)
            ShowFirstDefender();
    }

    private void ShowFirstDefender()
    {
        mercenaryId = FindFirstDefender();
        // Cleared even if nobody follows, so that an emptied room does not keep its last defender.
        Character.Clear();
        // The target is set at once for the empty stage and again by LoadedCallback, when the
        // model is there to aim at.
        SetCameraTarget();
        if (ServiceLocator.Require<MercenaryManager>().GetUserMercenaryById(mercenaryId) is { } defender)
            Character.Init(new() { MercenaryDataID = defender.GID, InCastle = true, LoadedCallback = SetCameraTarget });
    }

    private void SetCameraTarget() => Stage?.SetSiegeCameraTarget(Character.CharacterModel, CharacterReference);

    private string? FindFirstDefender()
    {
        var defenders = CastleRooms.GetCastle(isLocal: true)!.MercenaryIds;
        // Goes through the slots in the order of GetDefenderSlots and skips free ones. If the
        // first slot is free and the second holds "a", the result is "a"; with all free it is
        // null.
        return CastleRooms.GetDefenderSlots(Room).Select(slot => defenders.GetValueOrDefault(slot.ID)).FirstOrDefault(id => id != null);
    }
}
