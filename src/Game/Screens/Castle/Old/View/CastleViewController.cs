/*
 * Holds the castle on show and offers it to other screens as the ICastleConfigProvider. Init picks
 * the castle by mode and has the slots built, with this object as listener for both kinds.
 * OnCreate registers the service and subscribes to local edits; OnDestroy undoes both. In Manage
 * mode an edit updates the config, then the slots, then tells the subscribers.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>All slots of a castle at once: the player's own to fill, or those of an opponent.</summary>
public sealed partial class CastleViewController
    : UIComponentBase, ICastleConfigProvider, ICastleTalentSlotControllerListener, ICastleMercenarySlotControllerListener
{
    [Stored] private CastleSlotsController _slotsController = null!;

    private CastleConfig? _castle;
    private CastleViewMode.ViewMode _viewMode;

    public event Action? OnCastleConfigUpdated;

    /// <summary>
    /// The service is registered in OnCreate, before Init sets a castle, so a read in between
    /// throws.
    /// </summary>
    public CastleConfig Castle => _castle ?? throw new InvalidOperationException("The castle view shows no castle yet");

    private static ICastleEditManager Edits => ServiceLocator.Require<ICastleEditManager>();

    private static MercenaryManager Heroes => ServiceLocator.Require<MercenaryManager>();

    /// <summary>
    /// The heroes whose ids stand in the local castle, looked up anew at each read.
    /// </summary>
    private static List<UserMercenary> Defenders => Heroes.GetUserMercenariesById([.. Edits.LocalCastle.MercenaryIds.Values]);

    public void Init(CastleViewMode.ViewMode mode)
    {
        _viewMode = mode;
        // Manage shows the local castle with its unsaved edits. Any other mode shows the current
        // siege's opponent; with no siege, or an opponent without a castle, an empty castle keeps
        // the view working.
        _castle = mode == CastleViewMode.ViewMode.Manage
            ? new(Edits.LocalCastle, Defenders)
            : ServiceLocator.Require<SiegeManager>().Siege is { } siege ? new(siege.OpponentCastle ?? new(), siege.OpponentMercenaries) : new(new(), []);
        _slotsController.Init(_castle, mode, this, this);
        FtueManager.CheckAndStartSequence(Const.FTE_CASTLE_SIEGE_PREFIX, isPrefix: true);
    }

    /// <summary>Shows another opponent.</summary>
    public void RefreshCastle() => Init(_viewMode);

    /// <summary>
    /// Only redraws from the config as it stands; it doesn't fetch the edits, which
    /// OnLocalCastleUpdated does first.
    /// </summary>
    public void UpdateCastle() => _slotsController.UpdateSlots(Castle);

    protected override void OnCreate()
    {
        ServiceLocator.Register<ICastleConfigProvider>(this);
        Edits.OnLocalCastleUpdated += OnLocalCastleUpdated;
    }

    protected override void OnDestroy()
    {
        ServiceLocator.Unregister<ICastleConfigProvider>(this);
        Edits.OnLocalCastleUpdated -= OnLocalCastleUpdated;
    }

    private void OnLocalCastleUpdated()
    {
        // Edits of the player's own castle don't concern the opponent's.
        if (_viewMode != CastleViewMode.ViewMode.Manage || _castle == null)
            return;
        // Changes the same config and slot objects in place, so an open popup that holds one sees
        // the new state. The event comes last, so subscribers who read Castle find it up to date.
        _castle.UpdateCastle(Edits.LocalCastle, Defenders);
        UpdateCastle();
        OnCastleConfigUpdated?.Invoke();
    }
}
