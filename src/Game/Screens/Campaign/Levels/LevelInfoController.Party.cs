/*
 * Fills the party part of the level screen. Configure calls SetPreselectedMercenary for training
 * levels and ShowParty for all others, and ShowParty runs again whenever the party is updated.
 * Both leave their view untouched while the view or the level is missing.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// Who goes into the battle.
public sealed partial class LevelInfoController
{
    /// <summary>Shows the party that a training level gives.</summary>
    [Stored] private UICharacterPartyView? _PreselectedMercenaryParty = null;

    /// <summary>Shows the player's own party.</summary>
    [Stored] private UICharacterPartyView? _Party = null;
    [Stored] private Label? _TeamMightText = null;
    [Stored] private SceneObject? _StrongEnough = null;
    [Stored] private SceneObject? _TooWeak = null;

    [Handler]
    public void OnChangePartyButton()
    {
        // An opener that brings its own action takes over completely: no overlay is closed and the
        // party mode is not entered.
        if (OnPartyButtonClick is { } action)
        {
            action();
            return;
        }
        WindowsManager.CloseAllOnLayer(UILayer.OVERLAY);
        PartyManagementMode.ShowPartyMode(new());
    }

    public void SetPreselectedMercenary()
    {
        if (_PreselectedMercenaryParty == null || _config?.LevelData is not { OverrideMercs.Count: > 0 } level)
            return;
        // Ids without a row in the game data are dropped, but the slots are counted from the ids.
        // With three ids, one of them unknown, the view gets two heroes and three slots.
        _PreselectedMercenaryParty.Init(new UICharacterPartyView.Config
        {
            mercenaries =
            [
                .. level.OverrideMercs.Select(id => Gamedata.Mercenaries.FindByPK(id))
                    .OfType<Client.Gamedata.MercenaryData>()
                    .Select(data => UserMercenary.GetMercenaryFromMercenaryData(data, 1)),
            ],
            cardsInteractable = false,
            maxMercenaries = level.OverrideMercs.Count,
            maxSlots = level.OverrideMercs.Count,
            emptyCardPrefab = "AddMercenarySlot",
        });
    }

    private void ShowParty()
    {
        if (_Party == null || _config?.LevelData is not { } level)
            return;
        var provider = _config.PartyProvider ?? ServiceLocator.Require<PartyManager>();
        // The empty places are wanted for the view; the might below leaves them out through
        // OfType.
        var party = provider.GetCurrentParty(includeEmpty: true);
        _Party.Init(new UICharacterPartyView.Config
        {
            mercenaries = party,
            cardsInteractable = true,
            maxMercenaries = level.MaxMercs,
            maxSlots = level.MaxMercs,
        });
        int might = MightUtility.GetMight([.. party.OfType<UserMercenary>()]);
        _TeamMightText?.Text = LocalizeText(PARTY_MIGHT_LOC, might);
        // Equal might is enough: against a recommended 5000, a party of 5000 counts as strong
        // enough and one of 4999 as too weak.
        bool isStrongEnough = might >= MightUtility.CalculateRecommendedMight(level, forceCalc: false);
        _StrongEnough.SafeSetActive(isStrongEnough);
        _TooWeak.SafeSetActive(!isStrongEnough);
    }
}
