/*
 * Shows the player's current party whenever the window is enabled, and offers two handlers: one
 * starts the test siege, the other opens party mode to change the team.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Confirms a test siege of the player's own castle.</summary>
public sealed class TestCastleConfirmWindowController : SarvikWindowController
{
    [Stored] private UICharacterPartyView _CharacterPartyView = null!;

    [Handler]
    public void GoToSiege() => BattleManager.StartTestSiegeBattle(null);

    [Handler]
    public void ChangeTeam() => PartyManagementMode.ShowPartyMode(new());

    protected override void OnEnable()
    {
        base.OnEnable();
        // Without a PartyManager the window still opens, but its party view isn't initialised.
        if (ServiceLocator.Get<PartyManager>() is { } parties)
            _CharacterPartyView.Init(parties.GetCurrentParty(includeEmpty: false), cardsInteractable: false, maxMercs: 3, maxSlots: 3, userTalismans: null);
    }
}
