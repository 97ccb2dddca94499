/*
 * Holds the providers and click handlers that hero cards work with, and derives the card prefabs
 * from the status provider. A feature fills the slots through the setters, and the screens read
 * them back. A setter replaces what was there, so the last caller wins, and null empties the slot.
 * The slots are independent: one that a feature doesn't set keeps its earlier value until a reset
 * or clear.
 */
namespace Brask.Sarvik.Managers;

/// <summary>
/// Hero cards serve the campaign, the tower and the coliseum. The feature on screen says here whose party and status
/// they show and who handles their clicks. Without a handler, a screen does its own default.
/// </summary>
public sealed class CharacterCardContextProvider
{
    public IPartyProvider? PartyProvider { get; private set; }
    public IPartyManagementProvider? PartyManagementProvider { get; private set; }
    public IMercenaryStatusProvider? MercenaryStatusProvider { get; private set; }
    public IPartyViewFlowHandler? PartyViewFlow { get; private set; }
    public ISingleCharacterSelectionHandler? SingleCharacterSelection { get; private set; }
    public ICharacterCollectionSelectionHandler? CharacterCollectionSelection { get; private set; }
    public ICharacterManagementSelectionHandler? CharacterManagementSelection { get; private set; }

    /// <summary>
    /// Goes by the provider's concrete type at each read, so a new provider counts at once. Null,
    /// for no provider or another type, selects the ordinary cards; another feature with its own
    /// status card needs a case here.
    /// </summary>
    private string? StatusCardTemplate => MercenaryStatusProvider switch
    {
        PODManager => Const.CHARACTER_POD_CARD_PREFAB,
        ColiseumManager => Const.CHARACTER_COLISEUM_CARD_PREFAB,
        _ => null,
    };

    public void SetPartyProvider(IPartyProvider? provider) => PartyProvider = provider;

    public void SetPartyManagementProvider(IPartyManagementProvider? provider) => PartyManagementProvider = provider;

    public void SetMercenaryStatusProvider(IMercenaryStatusProvider? provider) => MercenaryStatusProvider = provider;

    public void SetPartyViewFlowHandler(IPartyViewFlowHandler? handler) => PartyViewFlow = handler;

    public void SetSingleCharacterSelectionHandler(ISingleCharacterSelectionHandler? handler) => SingleCharacterSelection = handler;

    public void SetCharacterCollectionSelectionHandler(ICharacterCollectionSelectionHandler? handler) => CharacterCollectionSelection = handler;

    public void SetCharacteManagementSelectionHandler(ICharacterManagementSelectionHandler? handler) => CharacterManagementSelection = handler;

    public string GetCharacterCardTemplate() => StatusCardTemplate ?? Const.CHARACTER_CARD_PREFAB;

    /// <summary>
    /// With a status template, this gives the same prefab as GetCharacterCardTemplate; only
    /// ordinary cards have a separate name variant.
    /// </summary>
    public string GetCharacterCardNameTemplate() => StatusCardTemplate ?? Const.CHARACTER_CARD_NAME_PREFAB;

    /// <summary>
    /// Both status features share one empty card, so it only matters whether a status template
    /// exists.
    /// </summary>
    public string GetEmptyCharacterCardTemplate() => StatusCardTemplate != null ? Const.CHARACTER_COLPOD_CARD_EMPTY_PREFAB_FILE : Const.CHARACTER_CARD_EMPTY_PREFAB_FILE;

    public void ResetContext()
    {
        PartyProvider = null;
        PartyManagementProvider = null;
        MercenaryStatusProvider = null;
        ClearCharacterCardFlow();
    }

    /// <summary>Removes the click handlers and keeps the providers.</summary>
    public void ClearCharacterCardFlow() =>
        (PartyViewFlow, SingleCharacterSelection, CharacterCollectionSelection, CharacterManagementSelection) = (null, null, null, null);
}
